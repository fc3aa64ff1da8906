/*
 * Offers the photo chooser as a request with a later answer. Ask stores the request and opens the
 * chooser; a chosen photo or a cancellation ends in OnAlbumSelected, which answers it. Wake reads
 * the chooser, so it must be set by then.
 */
#include "profile/photo/VydNative.h"
#include "remoting/console/CommandHandler.h"

constexpr auto albumCommand = "OpenAlbum";

VydNative::~VydNative() {
  // The registered command captures this object and must not outlive it.
  if (auto* registry = Remoting::CommandHandler::Inst()) registry->command.Unregister(albumCommand);
}

void VydNative::Wake() {
  connect(chooser->editor, &UIPhotoEditorContriller::photoSelected, this,
          [this](const QImage& photo) { OnAlbumSelected(QString::fromLatin1(Pictures::EncodeJpeg(photo).toBase64())); });
  connect(chooser, &PlayerPhotoChooser::cancelled, this, [this] { OnError("NoFileSelected"); });
  if (auto* registry = Remoting::CommandHandler::Inst())
    registry->command.Register(albumCommand, [this] {
      OpenAlbum().OnValue([](const QString& photo) { qInfo("album path is %d characters of a picture", int(photo.size())); });
    });
}

Remoting::Value<QString> VydNative::Ask(void (PlayerPhotoChooser::*open)()) {
  // Stored before the chooser opens, so that even an immediate answer finds it.
  const Remoting::Value<QString> answer = _AlbumResource.emplace();
  (chooser->*open)();
  return answer;
}

void VydNative::OnAlbumSelected(const QString& base64) {
  // The slot is emptied before answering: a second answer finds nothing, and a request started by
  // the answer isn't lost.
  if (const auto request = std::exchange(_AlbumResource, {})) request->SetValue(base64);
}

void VydNative::OnError(const QString& message) {
  qInfo().noquote() << "Album plugin error :" << message;
  OnAlbumSelected({});
}
