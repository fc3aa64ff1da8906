#include <gtest/gtest.h>
#include <QGuiApplication>
#include <QQmlComponent>
#include <QQmlProperty>
#include <thread>
#include "scenes/Probe.h"
#include "pilot/Pilot.h"

extern Pilot* pilot;

class Engine : public testing::Test {
protected:
  void SetUp() override {
    Probe::log.clear();
    scene = Scenes::Get().LoadNow("Checks/Life");
  }
  void TearDown() override {
    for (auto& name : Scenes::Get().Loaded()) Scenes::Get().Unload(name);
    pilot->Frame();
    pilot->Frame();  // a Repeater frees its items a frame later
    EXPECT_EQ(Probe::alive, 0);
  }
  Probe* Get(const QString& name) {
    for (auto* p : scene->window()->contentItem()->findChildren<Probe*>())
      if (p->name == name) return p;
    return nullptr;
  }
  Ref<QQuickItem> scene;
};

TEST_F(Engine, AllWakeBeforeAnyStarts) {
  EXPECT_EQ(Probe::log.filter("wakes").size(), 6) << Probe::log.join(",").toStdString();
  EXPECT_EQ(Probe::log.filter("starts").size(), 0);
  pilot->Frame();
  EXPECT_EQ(Probe::log.filter("starts").size(), 5) << Probe::log.join(",").toStdString();
  EXPECT_FALSE(Probe::log.contains("hidden starts"));
  pilot->Find("hidden")->setVisible(true);
  pilot->Frame();
  EXPECT_TRUE(Probe::log.contains("hidden starts"));
}

TEST_F(Engine, MadeFromTemplate) {
  pilot->Frame();
  auto* a = Get("a");
  auto* item = Scenes::Get().Make(a->source, scene);
  ASSERT_TRUE(item);
  auto* made = item->findChild<Probe*>();
  EXPECT_TRUE(Probe::log.contains("made wakes"));
  made->name = "set";
  pilot->Frame();
  EXPECT_TRUE(Probe::log.contains("set starts"));
}

TEST_F(Engine, RefReadsNoneAtOnce) {
  pilot->Frame();
  Ref<Probe> b = Get("b"), row = nullptr;
  Ref<QQuickItem> child = pilot->Find("child"), rowItem = pilot->Find("row1");
  EXPECT_TRUE(b && child && rowItem);
  row = rowItem->findChild<Probe*>();
  EXPECT_TRUE(row);
  Scenes::Get().Unload("Checks/Life");
  EXPECT_FALSE(b || child || row || rowItem || scene);
  EXPECT_EQ(Probe::alive, 6);
  pilot->Frame();
  EXPECT_EQ(Probe::alive, 0);
}

static Steps CountTo(Probe* p, int n) {
  for (int i = 1; i <= n; ++i) {
    p->count = i;
    co_await Seconds{1};
  }
}

TEST_F(Engine, StepsRunToTheFirstWaitInsideTheStart) {
  pilot->Frame();
  auto* b = Get("b");
  b->StartSteps("Count", CountTo(b, 5));
  EXPECT_EQ(b->count, 1);
  pilot->Wait(1);
  EXPECT_EQ(b->count, 2);
  EXPECT_EQ(pilot->Find("counter")->property("text").toString(), "2");
  b->StartSteps("Count", CountTo(b, 9));
  pilot->Wait(0.5);
  b->StopSteps("Count");
  pilot->Wait(5);
  EXPECT_EQ(b->count, 1);
}

struct Guest {
  QStringList& log;
  QString text;
  Guest(QStringList& l, QString t) : log(l), text(t) {}
  ~Guest() { log << text + " ends"; }
};

static Steps Itself(Probe* p, int how, QString text) {
  Guest guest(Probe::log, text);
  co_await Seconds{0.1};
  if (how == 0) p->StopSteps("Itself");
  if (how == 1) p->Item()->setVisible(false);
  if (how == 2) Destroy(p->Item());
  if (how == 3) Scenes::Get().Unload("Checks/Life");
  p->Write("goes on");
  co_await NextFrame();
  p->Write("must not run");
}

TEST_F(Engine, AStepEndsItsOwn) {
  TearDown();
  for (int how = 0; how < 4; ++how) {
    SetUp();
    pilot->Frame();
    auto* b = Get("b");
    b->StartSteps("Itself", Itself(b, how, "a text long enough for the heap"));
    pilot->Wait(1);
    EXPECT_TRUE(Probe::log.contains("b goes on")) << how;
    EXPECT_FALSE(Probe::log.contains("b must not run")) << how;
    EXPECT_EQ(Probe::log.filter("heap ends").size(), 1) << how;
    TearDown();
  }
  SetUp();
}

static Steps Inner(Probe* p, QString text, bool fails) {
  co_await Seconds{0.2};
  p->Write(text);
  if (fails) throw std::runtime_error("inner");
}
static Steps Outer(Probe* p) {
  co_await Inner(p, QString("inner %1").arg("with a rather long text"), false);
  try {
    co_await Inner(p, "second", true);
  } catch (const std::exception& e) {
    p->Write(QString("caught ") + e.what());
  }
  co_await Until([p] { return p->count == 7; });
  p->Write("condition");
  co_await EndOfFrame();
  p->Write("end of frame");
  throw std::runtime_error("outer");
}

TEST_F(Engine, NestedStepsAndConditions) {
  pilot->Frame();
  auto* b = Get("b");
  b->StartSteps("Outer", Outer(b));
  pilot->Wait(1);
  EXPECT_TRUE(Probe::log.contains("b inner with a rather long text"));
  EXPECT_TRUE(Probe::log.contains("b caught inner"));
  b->count = 7;
  pilot->Frame();
  EXPECT_EQ(Probe::log.last(), "b end of frame");
  b->StartSteps("Outer", Outer(b));
  pilot->Wait(0.1);
  b->StopSteps("Outer");
}

TEST_F(Engine, DelayedAndRepeatingCalls) {
  pilot->Frame();
  auto* b = Get("b");
  QString text = "captured text that lives on the heap";
  b->CallLater("later", 0.5, [=] { b->Write(text); });
  b->CallLater("never", 0.5, [=] { b->Write("never"); });
  b->CancelCall("never");
  b->CallEvery("tick", 0.1, [=] { b->count = b->count + 1; });
  b->CallEvery("bad", 0.3, [=] { b->Write("bad"); throw std::runtime_error("bad call"); });
  pilot->Wait(1.01);
  EXPECT_TRUE(Probe::log.contains("b " + text));
  EXPECT_FALSE(Probe::log.contains("b never"));
  EXPECT_EQ(b->count, 10);
  EXPECT_EQ(Probe::log.count("b bad"), 3);
}

TEST_F(Engine, ScenesBesideEachOther) {
  pilot->Frame();
  auto* b = Get("b");
  b->StartSteps("load", Scenes::Get().Load("Checks/Input"));
  pilot->Frame();
  EXPECT_EQ(Scenes::Get().Loaded(), QStringList({"Checks/Input", "Checks/Life"}));
  Scenes::Get().Unload("Checks/Life");
  EXPECT_EQ(Scenes::Get().Loaded(), QStringList({"Checks/Input"}));
  Scenes::Get().LoadNow("Checks/Nowhere");
}

TEST_F(Engine, KeptScripts) {
  pilot->Frame();
  auto* b = Get("b");
  auto* text = pilot->Find("counter");
  Scenes::Get().Keep(b->Item());
  Scenes::Get().Keep(text);
  b->CallEvery("tick", 0.1, [=] { b->count = b->count + 1; });
  Scenes::Get().Unload("Checks/Life");
  pilot->Wait(1.01);
  EXPECT_EQ(b->count, 10);
  EXPECT_EQ(text->property("text").toString(), "10") << "bindings of a kept item";
  Destroy(b->Item());
  Destroy(text);
}

TEST_F(Engine, KeptOwnFile) {
  pilot->Frame();
  auto* k = Get("kept");
  Scenes::Get().Keep(k->Item());
  Scenes::Get().Unload("Checks/Life");
  pilot->Frame();
  k->count = 10;
  pilot->Frame();
  EXPECT_EQ(pilot->Find("keptCounter")->property("text").toString(), "10") << "bindings of a kept item with its own file";
  Destroy(k->Item());
}

TEST_F(Engine, PostedWorkInOrder) {
  pilot->Frame();
  std::thread([] { for (int i = 0; i < 100; ++i) App::Get().Post([i] { Probe::log << QString::number(i); }); }).join();
  Probe::log.clear();
  pilot->Frame();
  EXPECT_EQ(Probe::log.size(), 100);
  EXPECT_EQ(Probe::log.first(), "0");
}

TEST_F(Engine, AnimationsFollowTheClock) {
  pilot->Wait(3);
  auto* mover = pilot->Find("mover");
  QMetaObject::invokeMethod(scene, "move");
  pilot->Wait(0.5);
  EXPECT_NEAR(mover->x(), 50, 2);
  pilot->Wait(5);
  EXPECT_EQ(mover->x(), 100);
  QMetaObject::invokeMethod(scene, "move");
  pilot->Wait(0.25);
  EXPECT_NEAR(mover->x(), 25, 2);
}

TEST_F(Engine, FrameOrder) {
  pilot->Frame();
  auto* b = Get("b");
  b->StartSteps("due", [](Probe* p) -> Steps { co_await NextFrame(); p->Write("due"); co_await EndOfFrame(); p->Write("end"); }(b));
  b->EveryFrame([=] { b->Write("frame"); });
  App::Get().Post([=] { b->Write("posted"); });
  Scenes::Get().Make(Get("a")->source, scene);
  Probe::log.clear();
  pilot->Frame();
  EXPECT_EQ(Probe::log.join(", "), "b posted, made starts, b frame, b due, b end");
  b->EveryFrame({});
}

TEST_F(Engine, DISABLED_CapturingLambda) {
  pilot->Frame();
  auto* b = Get("b");
  QString text = "a text long enough for the heap";
  b->StartSteps("lambda", [b, text]() -> Steps { co_await NextFrame(); b->Write(text); }());
  pilot->Frame();
}

TEST_F(Engine, StepsSurviveKeepingAndPopupsHide) {
  pilot->Frame();
  auto* b = Get("b");
  b->StartSteps("Count", CountTo(b, 5));
  Scenes::Get().Keep(b->Item());
  pilot->Wait(1);
  EXPECT_EQ(b->count, 2);
  b->Item()->setVisible(false);
  b->StartSteps("Count", CountTo(b, 5));
  pilot->Wait(1);
  EXPECT_EQ(b->count, 1) << "steps started while hidden";
  Destroy(b->Item());
}

static Steps MakeOne(Probe* p, QQuickItem* scene) {
  co_await NextFrame();
  Scenes::Get().Make(p->source, scene);
}

TEST_F(Engine, MadeByAStepStartsInTheSameFrame) {
  pilot->Frame();
  auto* a = Get("a");
  a->StartSteps("make", MakeOne(a, scene));
  pilot->Frame();
  EXPECT_TRUE(Probe::log.contains("made starts"));
}

TEST_F(Engine, RepeaterItems) {
  pilot->Frame();
  QQuickItem* row = pilot->Find("row1");
  std::printf("row1: QObject parent %s, found by findChildren %d\n", row->parent() ? row->parent()->metaObject()->className() : "none", int(scene->findChildren<QQuickItem*>("row1").size()));
  Destroy(row->parentItem());
  for (int i = 0; i < 3; ++i) {
    std::printf("alive %d\n", Probe::alive);
    pilot->Frame();
  }
}

class Input : public Engine {
protected:
  void SetUp() override {
    scene = Scenes::Get().LoadNow("Checks/Input");
    pilot->Frame();
  }
  QString Pressed() { return scene->property("pressed").toString(); }
};

TEST_F(Input, Taps) {
  pilot->Tap("ok");
  pilot->Tap("\"OK\"");
  EXPECT_EQ(Pressed(), "ok ok ");
  EXPECT_ANY_THROW(pilot->Tap("off"));
  pilot->Tap("under");
  pilot->Find("cover")->setVisible(true);
  EXPECT_ANY_THROW(pilot->Tap("under"));
  EXPECT_EQ(Pressed(), "ok ok under ");
  pilot->Find("cover")->setVisible(false);
  pilot->Find("plain")->setVisible(true);
  pilot->Tap("under");  // a plain rectangle lets presses through, for a finger too
  pilot->Tap("tapper");
  EXPECT_TRUE(Pressed().endsWith("tap "));
}

TEST_F(Input, DragTypeKeys) {
  pilot->Drag("slider", "end");
  EXPECT_EQ(pilot->Find("slider")->property("value").toDouble(), 100);
  pilot->Drag("\"line 4\"", "\"line 0\"");
  EXPECT_GT(pilot->Find("flick")->property("contentY").toDouble(), 50);
  pilot->Tap("field");
  pilot->Type("Jörg 10");
  EXPECT_EQ(pilot->Find("field")->property("text").toString(), "Jörg 10");
  pilot->Key(Qt::Key_Escape);
  EXPECT_EQ(Pressed(), "back ") << "a Shortcut";
  pilot->Tap("ask");
  pilot->Wait(1);
  std::printf("dialog by name %d\n", pilot->Find("dialog") != nullptr);
  pilot->Key(Qt::Key_Escape);
  pilot->Wait(1);
  pilot->Tap("ask");
  pilot->Wait(1);
  EXPECT_ANY_THROW(pilot->Tap("ok")) << "the dialog covers it";  // and this press closes it
  pilot->Key(Qt::Key_Escape);
  pilot->Wait(1);
  pilot->Tap("ok");
}

TEST_F(Input, AFailingHandlerIsLogged) {
  pilot->Tap("bad");
  EXPECT_EQ(Pressed(), "after ");
  pilot->Tap("ok");
  EXPECT_TRUE(Pressed().endsWith("ok "));
}
