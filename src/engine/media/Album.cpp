#include "engine/media/Album.h"
#include <QFile>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickWindow>
#include "engine/Clock.h"
#include "engine/media/Pictures.h"

// The dialog's module is loaded with its first use.
void Album::Open() {
  if (Clock::IsSimulated()) return simulatedChoice.isEmpty() ? void() : Read(simulatedChoice);
  if (!dialog) {
    QQmlComponent component(qmlEngine(this));
    component.setData("import QtQuick.Dialogs\nFileDialog { nameFilters: ['JPEG, PNG (*.jpg *.jpeg *.png *.JPG *.PNG)'] }", {});
    dialog = component.createWithInitialProperties({{"parentWindow", QVariant::fromValue<QWindow*>(Item()->window())}});
    if (!dialog) return qCritical("The album can't be opened: %s", qPrintable(component.errorString()));
    dialog->setParent(this);
    connect(dialog, SIGNAL(accepted()), this, SLOT(OnAccepted()));
    connect(dialog, SIGNAL(rejected()), this, SLOT(OnRejected()));
  }
  isOpen = true;
  QMetaObject::invokeMethod(dialog, "open");
}

void Album::Close() {
  if (isOpen) QMetaObject::invokeMethod(dialog, "close");
  isOpen = false;
}

void Album::OnAccepted() {
  isOpen = false;
  Read(dialog->property("selectedFile").toUrl().toLocalFile());
}

void Album::Read(const QString& path) {
  QFile file(path);
  emit picked(file.open(QIODevice::ReadOnly) ? Pictures::Decode(file.read(PictureLimits().bytes + 1)) : QImage());
}
