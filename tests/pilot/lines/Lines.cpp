#include <QCoreApplication>
#include <QDir>
#include <QJsonArray>
#include <QJsonDocument>
#include <QKeySequence>
#include "engine/Clock.h"
#include "engine/Scenes.h"
#include "pilot/Items.h"
#include "pilot/PilotLine.h"
#include "pilot/PilotScreen.h"
#include "pilot/PilotServer.h"
#include "shell/SceneChanger.h"

namespace {

QString YesOrNo(bool yes) { return yes ? "yes" : "no"; }

QString Written(const QJsonValue& value) {
  if (value.isString()) return value.toString();
  return QJsonDocument(QJsonArray{value}).toJson(QJsonDocument::Compact).mid(1).chopped(1);
}

// "players.0.score"
QJsonValue Member(QJsonValue value, const QString& path) {
  for (const QString& step : path.split('.'))
    value = value.isArray() ? value.toArray().at(step.toInt()) : value.toObject().value(step);
  if (value.isUndefined()) Pilot::Fail("the state has no " + path);
  return value;
}

void Expect(const PilotWords& words, const QString& found) {
  const QString wanted = PilotWords::Unquoted(words.whole.mid(words.Word(0).size()).trimmed());
  if (Items::InOneLine(found) != wanted) Pilot::Fail(QString(R"(%1 is "%2", not "%3")").arg(words[0], found, wanted));
}

void Key(Pilot& pilot, const PilotWords& words) {
  const QKeySequence keys(words.Word(0));
  if (keys.count() != 1 || keys[0].key() == Qt::Key_unknown) Pilot::Fail("there is no key " + words[0]);
  pilot.Key(keys[0].key());
}

// The second half goes to whatever is in that place by then.
void DoubleTap(Pilot& pilot, const PilotWords& words) {
  constexpr double between = 0.2;
  pilot.Arrange();
  const QQuickItem* item = pilot.Find(words.Word(0));
  if (!item) Pilot::Fail("there is no " + words[0]);
  const QPointF at = item->mapToScene(item->boundingRect().center());
  const qint64 first = Clock::Micros();
  pilot.Tap(words[0]);
  pilot.WaitFor(SceneChanger::IsIdle);
  pilot.Wait(between);
  pilot.Screen().TouchAgain(at, first);
  pilot.Frame();
}

void Tree(Pilot& pilot, const PilotWords& words) {
  QQuickItem* item = words.isEmpty() ? Scenes::Get().Root() : pilot.Find(words[0]);
  if (!item) Pilot::Fail("there is no " + words[0]);
  pilot.Print(Items::Tree(item));
}

void Shot(Pilot& pilot, const PilotWords& words) {
  const QString file = PilotWords::Unquoted(words.whole);
  QDir().mkpath(QFileInfo(file).path());
  if (!pilot.Shot().save(file)) Pilot::Fail(file + " can't be written");
}

void Size(Pilot& pilot, const PilotWords& words) {
  constexpr int largest = 8192;
  const QStringList sides = words.Word(0).split('x');
  const QSize size(sides[0].toInt(), sides.value(1).toInt());
  if (size.isEmpty() || std::max(size.width(), size.height()) > largest) Pilot::Fail(words[0] + " is no size like 1920x1080");
  pilot.Resize(size);
}

void Scene(Pilot& pilot, const PilotWords& words) {
  for (const QString& scene : Scenes::Get().Loaded())
    if (scene != Pilot::residentScene) Scenes::Get().Unload(scene);
  if (!Scenes::Get().LoadNow(words.Word(0))) Pilot::Fail("the scene " + words[0] + " can't be loaded");
  pilot.Frame();
}

using Words = const PilotWords&;
const PilotLine lines[] = {
    {"wait", [](Pilot& pilot, Words words) { pilot.Wait(words.Number(0)); }},
    {"until", [](Pilot& pilot, Words words) { pilot.WaitUntil(words.Word(0), words.size() > 1 ? words.Number(1) : 30); }},
    {"tap", [](Pilot& pilot, Words words) { pilot.Tap(words.Word(0)); }},
    {"double-tap", DoubleTap},
    {"drag", [](Pilot& pilot, Words words) { pilot.Drag(words.Word(0), words.Word(1)); }},
    {"type", [](Pilot& pilot, Words words) { pilot.Type(words.whole == "$code" ? PilotServer::LastCode() : words.whole); }},
    {"key", Key},
    {"text", [](Pilot& pilot, Words words) { pilot.Print(pilot.Text(words.Word(0))); }},
    {"shown", [](Pilot& pilot, Words words) { pilot.Print(YesOrNo(pilot.IsShown(words.Word(0)))); }},
    {"tree", Tree},
    {"state", [](Pilot& pilot, Words) { pilot.Print(Written(pilot.State())); }},
    {"shot", Shot},
    {"size", Size},
    {"scene", Scene},
    {"expect", [](Pilot& pilot, Words words) { Expect(words, pilot.Text(words.Word(0))); }},
    {"expect-shown", [](Pilot& pilot, Words words) { Expect(words, YesOrNo(pilot.IsShown(words.Word(0)))); }},
    {"expect-state", [](Pilot& pilot, Words words) { Expect(words, Written(Member(pilot.State(), words.Word(0)))); }},
};

}  // namespace
