#pragma once
#include "engine/Script.h"
#include "engine/media/Album.h"
#include "engine/media/Camera.h"
#include "ui/photo/UIPhotoEditorContriller.h"

// Leads a picture from the album or the camera into the editor, which announces the photo.
class PlayerPhotoChooser : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(Album*, album) = nullptr;
  FIELD(UIPhotoEditorContriller*, editor) = nullptr;
  STATE(PlayerPhotoChooser, bool, isCameraOpen);
  STATE(PlayerPhotoChooser, bool, isFromCamera);  // the picture in the editor

public:
  Q_INVOKABLE void Ask();  // album or camera? A phone without a camera doesn't ask
  Q_INVOKABLE void ChoicePhoto();
  Q_INVOKABLE void OpenCamera() { isCameraOpen = true; }
  Q_INVOKABLE void ClickHeadIconCamera(Camera* camera, int quarterTurns);
  Q_INVOKABLE void ClickBack();  // closes what lies on top

signals:
  void cancelled();  // all is closed, and there is no photo

protected:
  void Wake() override;

private:
  void OnPicked(const QImage& picture);
  void OnRefused(PictureFault fault);
  void OnGivenUp();
};
