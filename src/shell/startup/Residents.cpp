/*
 * Goes through the names in DARTS_FOLDERS and makes each Resident.qml that exists, stretched over
 * this item.
 */
#include "shell/startup/Residents.h"
#include <QQmlComponent>
#include <QQmlProperty>
#include "engine/Scenes.h"

void Residents::Wake() {
  for (QString folder : QString(DARTS_FOLDERS).split(' ')) {
    // The lookup and the address use a capital: "shell" becomes "Shell/Resident".
    folder[0] = folder[0].toUpper();
    if (Scenes::Exists(folder + "/Resident")) Add(folder);
  }
}

void Residents::Add(const QString& module) {
  QQmlComponent source(qmlEngine(this), QUrl("qrc:/Darts/" + module + "/Resident.qml"));
  if (QQuickItem* resident = Scenes::Get().Make(&source, Item()))
    QQmlProperty::write(resident, "anchors.fill", QVariant::fromValue(Item()));
}
