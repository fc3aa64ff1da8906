#pragma once
#include "engine/Script.h"
#include "engine/media/Pictures.h"
#include "ui/photo/Framing.h"

// The photo editor: a picture is moved, zoomed and turned in a square, and that square is the photo.
class UIPhotoEditorContriller : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(QColor, ground);                         // where the picture doesn't reach, or is transparent
  STATE(UIPhotoEditorContriller, QUrl, source);  // empty while nothing is edited
  STATE(UIPhotoEditorContriller, QSizeF, extent);
  STATE(UIPhotoEditorContriller, QPointF, shift);
  STATE(UIPhotoEditorContriller, double, zoom);
  STATE(UIPhotoEditorContriller, int, quarters);  // counts on past a whole turn, so that the picture never spins back
  STATE(UIPhotoEditorContriller, int, level);     // the zoom on the slider

public:
  void Handle(const QImage& picture);  // it starts upright, and fills the square
  void Re();                           // ends the editing

  Q_INVOKABLE void Pan(double right, double down);  // in sides of the square
  Q_INVOKABLE void Pinch(double furtherApart);      // in units of the screen
  Q_INVOKABLE void Wheel(double notches);
  Q_INVOKABLE void SetLevel(int step);
  Q_INVOKABLE void Rotate();
  Q_INVOKABLE void SetPhoto();

signals:
  void photoSelected(const QImage& photo);

private:
  void ZoomTo(double wanted);
  void Show(const Framing& wanted);

  HeldPicture held;
};
