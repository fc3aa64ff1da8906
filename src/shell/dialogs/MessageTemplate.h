#pragma once
#include <QQmlComponent>
#include "engine/Script.h"
#include "shell/dialogs/MessageRequest.h"

// Gives one kind of box a look of its own for as long as this lives. The view is made anew for each box; its root fills its
// parent, takes all presses and has a `required property MessageRequest request`.
//   MessageTemplate { kind: Messages.Volume; view: Component { VolumePanel {} } }
class MessageTemplate : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(Messages::MessageKind, kind) = MessageKind::Warning;
  FIELD(QQmlComponent*, view) = nullptr;

protected:
  void Wake() override;
};
