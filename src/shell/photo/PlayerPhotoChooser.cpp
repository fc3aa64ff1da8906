/*
 * Brings a picture from the album or the camera to the editor through OnPicked. Giving up,
 * cancelling and refusal all meet in OnGivenUp, which announces cancelled only if the camera is
 * closed; with the camera open, the user falls back to it.
 */
#include "shell/photo/PlayerPhotoChooser.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"
#include "ui/controls/Interaction.h"

void PlayerPhotoChooser::Wake() {
  connect(album, &Album::picked, this, &PlayerPhotoChooser::OnPicked);
  connect(album, &Album::refused, this, &PlayerPhotoChooser::OnRefused);
  connect(album, &Album::cancelled, this, &PlayerPhotoChooser::OnGivenUp);
}

void PlayerPhotoChooser::Ask() {
  using enum MessageBoxResult;
  // With no camera there is no choice to offer, so the album opens at once.
  if (Camera::Count() == 0) return ChoicePhoto();
  MessageBox::ShowEdit(LocalizationHelper::Text(Texts::yourPhoto), {USE, DELETE})
      ->OnResult(this, [this](MessageBoxResult answer) {
        answer == CAMERA ? OpenCamera() : answer == ALBUM ? ChoicePhoto() : OnGivenUp();
      });
}

void PlayerPhotoChooser::ChoicePhoto() {
  isFromCamera = false;
  album->Open();
}

void PlayerPhotoChooser::ClickHeadIconCamera(Camera* camera, int quarterTurns) {
  // The camera may have no picture yet; such a click does nothing.
  if (camera->Picture().isNull()) return;
  Interaction::Sound("shutter");
  isFromCamera = true;
  // Cut to a square first, then turned: 3 quarter turns are 270 degrees.
  OnPicked(Camera::MiddleSquare(camera->Picture()).transformed(QTransform().rotate(90 * quarterTurns)));
}

void PlayerPhotoChooser::OnPicked(const QImage& picture) {
  qInfo("A picture of %d x %d pixels is edited", picture.width(), picture.height());
  editor->Handle(picture);
  // The camera closes only once the editor has the picture.
  isCameraOpen = false;
}

void PlayerPhotoChooser::OnRefused(PictureFault fault) {
  const int why = fault == PictureFault::OtherFormat ? Texts::photoOtherFormat
                  : fault == PictureFault::TooLarge  ? Texts::photoTooLarge
                                                     : Texts::photoDamaged;
  MessageBox::ShowWarning(LocalizationHelper::Text(Texts::yourPhoto), LocalizationHelper::Text(why));
  OnGivenUp();
}

void PlayerPhotoChooser::ClickBack() {
  // With the album on top, only that closes and the camera stays. This is checked before Close,
  // which may change what the album reports.
  if (!album->isOpen && !album->isReading) isCameraOpen = false;
  album->Close();
  editor->Re();
  OnGivenUp();
}

void PlayerPhotoChooser::OnGivenUp() {
  if (!isCameraOpen) emit cancelled();
}
