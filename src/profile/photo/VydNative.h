#pragma once
#include "remoting/objects/Value.h"
#include "shell/photo/PlayerPhotoChooser.h"

// Album and camera for code that has no screen of its own. The answer is the photo as a JPEG in Base64, or empty if there is
// none. A new request replaces one that waits, which is then never answered.
class VydNative : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(VydNative);
  FIELD(PlayerPhotoChooser*, chooser) = nullptr;

public:
  ~VydNative() override;

  Remoting::Value<QString> OpenAlbum() { return Ask(&PlayerPhotoChooser::ChoicePhoto); }

  // What the phone's own code reports.
  void OnAlbumSelected(const QString& base64);
  void OnError(const QString& message);

  // Nothing in the app calls this.
  Remoting::Value<QString> OpenCamera() { return Ask(&PlayerPhotoChooser::OpenCamera); }

protected:
  void Wake() override;

private:
  Remoting::Value<QString> Ask(void (PlayerPhotoChooser::*open)());

  std::optional<Remoting::Value<QString>> _AlbumResource;
};
