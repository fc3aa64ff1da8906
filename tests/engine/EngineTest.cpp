#include <QElapsedTimer>
#include <thread>
#include "engine/Clock.h"
#include "scenes/Probe.h"
#include "support/AppTest.h"

namespace {

class Engine : public AppTest {
protected:
  void SetUp() override {
    Probe::log.clear();
    scene = Scenes::Get().LoadNow("Checks/Life");
  }
  void TearDown() override {
    pilot.Close();
    EXPECT_EQ(Probe::alive, 0);
  }
  static Probe* Get(const QString& name) {
    const auto probes = Scenes::FindScripts<Probe>();
    const auto found = std::ranges::find(probes, name, &Probe::name);
    return found == probes.end() ? nullptr : *found;
  }
  Ref<QQuickItem> scene;
};

TEST_F(Engine, AllWakeBeforeAnyStarts) {
  EXPECT_EQ(Probe::log.filter("wakes").size(), 6);
  EXPECT_EQ(Probe::log.filter("starts").size(), 0);
  pilot.Frame();
  EXPECT_EQ(Probe::log.filter("starts").size(), 5);
  EXPECT_FALSE(Probe::log.contains("hidden starts"));
  pilot.Find("hidden")->setVisible(true);
  pilot.Frame();
  EXPECT_TRUE(Probe::log.contains("hidden starts"));
}

TEST_F(Engine, MadeFromTemplate) {
  pilot.Frame();
  auto* a = Get("a");
  auto* item = Scenes::Get().Make(a->source, scene);
  ASSERT_TRUE(item);
  auto* made = item->findChild<Probe*>();
  EXPECT_TRUE(Probe::log.contains("made wakes"));
  made->name = "set";
  pilot.Frame();
  EXPECT_TRUE(Probe::log.contains("set starts"));
}

TEST_F(Engine, RefReadsNoneAtOnce) {
  pilot.Frame();
  Ref<Probe> b = Get("b"), row = nullptr;
  Ref<QQuickItem> child = pilot.Find("child"), rowItem = pilot.Find("row1");
  EXPECT_TRUE(b && child && rowItem);
  row = rowItem->findChild<Probe*>();
  EXPECT_TRUE(row);
  Scenes::Get().Unload("Checks/Life");
  EXPECT_FALSE(b || child || row || rowItem || scene);
  EXPECT_EQ(Probe::alive, 6);
  pilot.Frame();
  EXPECT_EQ(Probe::alive, 0);
}

// All lie in the same place, and nobody hears them go.
struct Silent : QObject {
  ~Silent() override { disconnect(this, nullptr, this, nullptr); }
  static void* operator new(size_t) {
    alignas(QObject) static char place[sizeof(QObject)];
    return place;
  }
  static void operator delete(void*) {}
};

TEST_F(Engine, AnObjectInTheOldPlaceOfADestroyedOneLives) {
  Destroy(new Silent);
  pilot.Frame();
  const std::unique_ptr<QObject> next(new Silent);
  EXPECT_TRUE(Ref<QObject>(next.get()));
}

Steps CountTo(Probe* p, int n) {
  for (int i = 1; i <= n; ++i) {
    p->count = i;
    co_await Seconds{1};
  }
}

TEST_F(Engine, StepsRunToTheFirstWaitInsideTheStart) {
  pilot.Frame();
  auto* b = Get("b");
  b->StartSteps("Count", CountTo(b, 5));
  EXPECT_EQ(b->count, 1);
  pilot.Wait(1);
  EXPECT_EQ(b->count, 2);
  EXPECT_EQ(pilot.Find("counter")->property("text").toString(), "2");
  b->StartSteps("Count", CountTo(b, 9));
  pilot.Wait(0.5);
  b->StopSteps("Count");
  pilot.Wait(5);
  EXPECT_EQ(b->count, 1);
}

struct Guest {
  QStringList& log;
  QString text;
  Guest(QStringList& l, QString t) : log(l), text(t) {}
  ~Guest() { log << text + " ends"; }
};

Steps Itself(Probe* p, int how, QString text) {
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
  for (int how = 0; how < 4; ++how) {
    Probe::log.clear();
    scene = Scenes::Get().LoadNow("Checks/Life");
    pilot.Frame();
    auto* b = Get("b");
    b->StartSteps("Itself", Itself(b, how, "a text long enough for the heap"));
    pilot.Wait(1);
    EXPECT_TRUE(Probe::log.contains("b goes on")) << how;
    EXPECT_FALSE(Probe::log.contains("b must not run")) << how;
    EXPECT_EQ(Probe::log.filter("heap ends").size(), 1) << how;
  }
}

Steps Inner(Probe* p, QString text, bool fails) {
  co_await Seconds{0.2};
  p->Write(text);
  if (fails) throw std::runtime_error("inner");
}
Steps Outer(Probe* p) {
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
  pilot.Frame();
  auto* b = Get("b");
  b->StartSteps("Outer", Outer(b));
  pilot.Wait(1);
  EXPECT_TRUE(Probe::log.contains("b inner with a rather long text"));
  EXPECT_TRUE(Probe::log.contains("b caught inner"));
  b->count = 7;
  pilot.Frame();
  EXPECT_EQ(Probe::log.last(), "b end of frame");
  EXPECT_TRUE(TakeError("Outer failed: outer"));
  b->StartSteps("Outer", Outer(b));
  pilot.Wait(0.1);
  b->StopSteps("Outer");
}

TEST_F(Engine, DelayedAndRepeatingCalls) {
  pilot.Frame();
  auto* b = Get("b");
  QString text = "captured text that lives on the heap";
  b->CallLater("later", 0.5, [=] { b->Write(text); });
  b->CallLater("never", 0.5, [=] { b->Write("never"); });
  b->CancelCall("never");
  b->CallEvery("tick", 0.1, [=] { b->count = b->count + 1; });
  b->CallEvery("bad", 0.3, [=] {
    b->Write("bad");
    throw std::runtime_error("bad call");
  });
  pilot.Wait(1.01);
  EXPECT_TRUE(Probe::log.contains("b " + text));
  EXPECT_FALSE(Probe::log.contains("b never"));
  EXPECT_EQ(b->count, 10);
  EXPECT_EQ(Probe::log.count("b bad"), 3);
  EXPECT_TRUE(TakeError("bad call"));
}

TEST_F(Engine, ScenesBesideEachOther) {
  pilot.Frame();
  auto* b = Get("b");
  b->StartSteps("load", Scenes::Get().Load("Checks/Input"));
  pilot.Frame();
  EXPECT_EQ(Scenes::Get().Loaded(), QStringList({"Checks/Life", "Checks/Input"}));
  Scenes::Get().Unload("Checks/Life");
  EXPECT_EQ(Scenes::Get().Loaded(), QStringList({"Checks/Input"}));
  EXPECT_TRUE(Scenes::Exists("Checks/Life"));
  EXPECT_FALSE(Scenes::Exists("Checks/Nowhere"));
  EXPECT_FALSE(Scenes::Get().LoadNow("Checks/Nowhere"));
  EXPECT_TRUE(TakeError("Checks/Nowhere"));
}

TEST_F(Engine, KeptScripts) {
  pilot.Frame();
  auto* b = Get("b");
  auto* text = pilot.Find("counter");
  Scenes::Get().Keep(b->Item());
  Scenes::Get().Keep(text);
  b->CallEvery("tick", 0.1, [=] { b->count = b->count + 1; });
  Scenes::Get().Unload("Checks/Life");
  pilot.Wait(1.01);
  EXPECT_EQ(b->count, 10);
  EXPECT_EQ(text->property("text").toString(), "10") << "bindings of a kept item";
  Destroy(b->Item());
  Destroy(text);
}

TEST_F(Engine, KeptOwnFile) {
  pilot.Frame();
  auto* k = Get("kept");
  Scenes::Get().Keep(k->Item());
  Scenes::Get().Unload("Checks/Life");
  pilot.Frame();
  k->count = 10;
  pilot.Frame();
  EXPECT_EQ(pilot.Find("keptCounter")->property("text").toString(), "10") << "bindings of a kept item with its own file";
  Destroy(k->Item());
}

TEST_F(Engine, PostedWorkInOrder) {
  pilot.Frame();
  std::thread([] {
    for (int i = 0; i < 100; ++i) App::Get().Post([i] { Probe::log << QString::number(i); });
  }).join();
  Probe::log.clear();
  pilot.Frame();
  EXPECT_EQ(Probe::log.size(), 100);
  EXPECT_EQ(Probe::log.first(), "0");
}

TEST_F(Engine, AnimationsFollowTheClock) {
  pilot.Wait(3);
  auto* mover = pilot.Find("mover");
  QMetaObject::invokeMethod(scene, "move");
  pilot.Wait(0.5);
  EXPECT_NEAR(mover->x(), 50, 2);
  pilot.Wait(5);
  EXPECT_EQ(mover->x(), 100);
  QMetaObject::invokeMethod(scene, "move");
  pilot.Wait(0.25);
  EXPECT_NEAR(mover->x(), 25, 2);
}

TEST_F(Engine, FrameOrder) {
  pilot.Frame();
  auto* b = Get("b");
  b->StartSteps("due", [](Probe* p) -> Steps {
    co_await NextFrame();
    p->Write("due");
    co_await EndOfFrame();
    p->Write("end");
  }(b));
  b->EveryFrame([=] { b->Write("frame"); });
  App::Get().Post([=] { b->Write("posted"); });
  Scenes::Get().Make(Get("a")->source, scene);
  Probe::log.clear();
  pilot.Frame();
  EXPECT_EQ(Probe::log.join(", "), "b posted, made starts, b frame, b due, b end");
  b->EveryFrame({});
}

TEST_F(Engine, StepsSurviveKeepingButNotHiding) {
  pilot.Frame();
  auto* b = Get("b");
  b->StartSteps("Count", CountTo(b, 5));
  Scenes::Get().Keep(b->Item());
  pilot.Wait(1);
  EXPECT_EQ(b->count, 2);
  b->Item()->setVisible(false);
  b->StartSteps("Count", CountTo(b, 5));
  pilot.Wait(1);
  EXPECT_EQ(b->count, 1) << "steps started while hidden";
  Destroy(b->Item());
}

Steps MakeOne(Probe* p, QQuickItem* scene) {
  co_await NextFrame();
  Scenes::Get().Make(p->source, scene);
}

TEST_F(Engine, MadeByAStepStartsInTheSameFrame) {
  pilot.Frame();
  auto* a = Get("a");
  a->StartSteps("make", MakeOne(a, scene));
  pilot.Frame();
  EXPECT_TRUE(Probe::log.contains("made starts"));
}

TEST_F(Engine, EveryScriptHasItsItemBeforeAnyWakes) {
  EXPECT_EQ(Get("a")->othersWithoutItem, 0);
  EXPECT_EQ(Get("kept")->othersWithoutItem, 0);
}

TEST_F(Engine, ScriptsAndItemsAreFoundHiddenOrRepeated) {
  EXPECT_EQ(Scenes::FindScripts<Probe>().size(), 6);
  EXPECT_EQ(Scenes::FindScript<Probe>(Scenes::FindItem("row1"))->name, "row1");
  Scenes::FindItem("kept")->setVisible(false);
  EXPECT_TRUE(Scenes::FindItem("kept/keptCounter", scene));
  EXPECT_FALSE(Scenes::FindItem("child/keptCounter"));
  Destroy(Scenes::FindItem("row1")->parentItem());
  EXPECT_EQ(Scenes::FindScripts<Probe>().size(), 4);
  EXPECT_FALSE(Scenes::FindItem("row1"));
}

TEST_F(Engine, ADestroyedScriptGetsNothingMore) {
  pilot.Frame();
  Probe *a = Get("a"), *b = Get("b");
  a->CallLater("destroy", 1, [b] { Destroy(b->Item()); });
  b->CallLater("same frame", 1, [b] { b->Write("called"); });
  auto answer = b->Bound([b] { b->Write("answered"); });
  a->CallLater("late", 1, [=] {
    answer();
    b->CallLater("after", 0, [b] { b->Write("called"); });
  });
  Probe::log.clear();
  pilot.Wait(2);
  EXPECT_EQ(Probe::log, QStringList());
}

TEST_F(Engine, AScriptFreedByAStartCostsNoOtherItsStart) {
  for (Probe* probe : Scenes::FindScripts<Probe>())
    probe->onStart = [probe] {
      if (Probe::log.contains("a starts") && probe->name != "a") delete Get("a");
    };
  pilot.Frame();
  EXPECT_EQ(Probe::log.filter("starts").size(), 5);
}

TEST_F(Engine, AHiddenScriptGetsNoFramesButItsCalls) {
  auto* b = Get("b");
  b->EveryFrame([b] { b->count = b->count + 1; });
  b->CallLater("later", 0.5, [b] { b->Write("called"); });
  pilot.Frame();
  EXPECT_TRUE(App::Get().WantsFrames());
  scene->setVisible(false);
  pilot.Wait(1);
  EXPECT_EQ(b->count, 1);
  EXPECT_EQ(Probe::log.last(), "b called");
  EXPECT_FALSE(App::Get().WantsFrames() || App::Get().IsFrameRequested() || App::Get().NextDue());
}

TEST_F(Engine, NoWaitEndsInTheFrameThatBeganIt) {
  auto* b = Get("b");
  b->onStart = [b] { b->CallLater("next", 0, [b] { b->count = 1; }); };
  pilot.Frame();
  EXPECT_TRUE(b->IsRunning("next"));
  pilot.Frame();
  EXPECT_EQ(b->count, 1);
}

TEST_F(Engine, LeavingOutIdleFramesMovesNoCall) {
  auto timesOfCalls = [&](auto wait) {
    QList<qint64> times;
    Get("b")->CallEvery("tick", 2.345, [&times, start = Clock::Micros()] { times << Clock::Micros() - start; });
    wait();
    Get("b")->CancelCall("tick");
    return times;
  };
  const auto frameByFrame = timesOfCalls([&] {
    for (int i = 0; i < 600; ++i) pilot.Frame();
  });
  EXPECT_EQ(frameByFrame.size(), 4);
  EXPECT_EQ(timesOfCalls([&] { pilot.Wait(10); }), frameByFrame);
}

TEST_F(Engine, AnAnimationStartedAfterALongRestRunsWhole) {
  Get("b")->CallLater("move", 5.5, [this] { QMetaObject::invokeMethod(scene, "move"); });
  pilot.Wait(6);
  EXPECT_NEAR(pilot.Find("mover")->x(), 50, 4);
}

TEST_F(Engine, AHoldSlowsTimeDownToRealTime) {
  const RealTimeHold hold;
  QElapsedTimer real;
  real.start();
  pilot.Wait(0.2);
  EXPECT_GE(real.elapsed(), 200);
}

TEST_F(Engine, QuittingIsToldWhileTheScenesLive) {
  App::Get().Quit();
  EXPECT_TRUE(App::Get().IsQuitAsked());
  QObject::connect(&App::Get(), &App::Quitting, Get("b"), [] { Get("b")->Write("saves"); });
  pilot.Close();
  EXPECT_EQ(Probe::log.last(), "b saves");
}

// The window may be hidden while the game goes on, and turned before it shows a frame again.
TEST_F(Engine, ALayoutForgetsWhatIsGoneBeforeTheNextFrame) {
  QQmlComponent component(&Scenes::Get().engine);
  component.setData(R"(import QtQuick
    import QtQuick.Layouts
    Item { property var names: ["a", "b"]
      RowLayout { spacing: 0; width: parent.width; height: 20
        Repeater { model: names; Item { objectName: modelData; Layout.fillWidth: true } } } })",
                    QUrl());
  auto* item = Scenes::Get().Make(&component, scene, {{"width", 120}});
  ASSERT_TRUE(item) << component.errorString();
  pilot.Frame();
  EXPECT_EQ(pilot.Find("b")->width(), 60);
  item->setProperty("names", QStringList{"c", "d", "e"});
  QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
  EXPECT_EQ(pilot.Find("e")->width(), 40);
  item->setWidth(240);
  EXPECT_EQ(pilot.Find("e")->width(), 80);
}

}  // namespace
