/*
 * Drives the effects around a game without playing one: the text over a hit, the lamp's ring of
 * light, info banners, colour fades and coins. The fixtures load one check scene, call the effect
 * handlers directly, let the pilot pass time and then read what is shown. Much of what is checked
 * is timing, so the waits within a test add up, and an extra wait moves every later check of that
 * test. Styles are bundles that a test packs and installs before it selects them.
 */
#include "board/input/KeyMapMGR.h"
#include "engine/Content.h"
#include "engine/Files.h"
#include "engine/Scenes.h"
#include "engine/media/VideoPlayer.h"
#include "game/presentation/effects/DemoDeviceMGR.h"
#include "game/presentation/effects/GoldFXController.h"
#include "game/presentation/effects/InfoEffectController.h"
#include "game/presentation/effects/InfoUIColorEffect.h"
#include "game/presentation/effects/ShowTipsHandler.h"
#include "shell/GameTypeList.h"
#include "support/AppTest.h"
#include "support/Bundles.h"
#include "ui/effects/EffectLayer.h"

namespace {

// The result is dereferenced unchecked, so the name must be one that the key map knows.
const KeyMap& Dart(const char* name) { return *KeyMapMGR::GetKeyMapObjByKeyCode(KeyMapMGR::KeyCodeOfName(name)); }

class GameEffects : public AppTest {
protected:
  GameEffects() {
    StartResidents();
    Load("Checks/Effects");
  }
};

class HitEffects : public GameEffects {
protected:
  QString TextOf(const char* dart) {
    ShowTipsHandler::TestHitEffects(Dart(dart));
    return TextAfter(0.1);
  }
  // A hidden text gives an empty string, so comparing with "" checks that the effect has gone.
  QString TextAfter(double seconds) {
    pilot.Wait(seconds);
    return pilot.IsShown("hitText") ? pilot.Text("hitText") : QString();
  }

  static void AddStyle(const QString& name, const QByteArray& json, const QMap<QString, QByteArray>& files = {}) {
    Bundles::Install("effect/" + name + ".assetbundle", Bundles::Pack(json, files));
  }
};

class LightRing : public GameEffects {
protected:
  LightRing() {
    // The upright size comes first, since the ring is out of use on a wide screen.
    pilot.Resize({1080, 1920});
    DemoDeviceMGR::StartGame();
  }

  QString FlashAfter(double seconds) {
    pilot.Wait(seconds);
    return pilot.Find("lamp")->property("hit").toString();
  }
  QVariant OfRim(const char* property) { return pilot.Find("lamp")->property("rim").value<QObject*>()->property(property); }
};

}  // namespace

TEST_F(HitEffects, NameTheDart) {
  const std::pair<const char*, const char*> cases[] = {{"S7", "7"},      {"D16", "D16"},   {"T19", "T19"},   {"T20", "T20"},
                                                       {"SB", "S-BULL"}, {"DB", "D-BULL"}, {"MISS", "Miss"}, {"BACK", ""}};
  for (const auto& [dart, text] : cases) EXPECT_EQ(TextOf(dart), text);
}

TEST_F(HitEffects, EachStaysItsFullTimeAndNoLongerThanItsTurn) {
  TextOf("S7");
  Play("wait 1.5");
  TextOf("S8");
  EXPECT_EQ(TextAfter(2.8), "8");
  EXPECT_EQ(TextAfter(0.2), "");
  TextOf("S9");
  ShowTipsHandler::SetStyle("Default", GAME_TYPE::ZEROONE_501);
  EXPECT_EQ(TextAfter(0.1), "");
}

TEST_F(HitEffects, FollowTheThrowersStyle) {
  AddStyle("effect_universe",
           R"({"segment": [{"text": "A{hit}"}], "triple": [{"text": "B{hit}"}, {"picture": "{number}.png"}]})");
  ShowTipsHandler::SetStyle("Universe", GAME_TYPE::ZEROONE_501);
  EXPECT_EQ(TextOf("D3"), "AD3");
  EXPECT_EQ(TextOf("T20"), "BT20");
  EXPECT_EQ(TextOf("MISS"), "");
}

TEST_F(HitEffects, AClipRunsOnlyWhileItsEffectIsShown) {
  const QByteArray film = *Files::Read(Content::Path("films/LowTon.mp4"));
  AddStyle("effect_film", R"({"segment": [{"clip": "{number}.mp4"}]})", {{"3.mp4", film}});
  ShowTipsHandler::SetStyle("Film", GAME_TYPE::ZEROONE_501);
  // The player is looked up anew at each call, because it exists just while the clip runs; a kept
  // pointer would dangle after the 4 seconds.
  const auto player = [&] { return Scenes::FindScript<VideoPlayer>(pilot.Find("lamp")); };
  TextOf("D3");
  ASSERT_TRUE(player());
  // Comparing inside EXPECT_TRUE keeps a failure from printing the bytes of the whole film.
  EXPECT_TRUE(Files::Read(player()->Source()) == film);
  pilot.Wait(4);
  EXPECT_FALSE(player());
}

TEST_F(HitEffects, AnUnknownOrDamagedStyleGivesTheDefault) {
  AddStyle("effect_broken", R"({"segment": [{"text": "A", "size": 1e9}]})");
  AddStyle("effect_empty", "{}");
  // In turn: a size out of bounds, a style without entries, one that isn't installed, a name with
  // a path in it, and no name. The default writes "D3"; the broken style would have written "A".
  for (const char* name : {"Broken", "Empty", "Japan", "x/../effect_broken", ""}) {
    ShowTipsHandler::SetStyle(name, GAME_TYPE::ZEROONE_501);
    EXPECT_EQ(TextOf("D3"), "D3") << name;
  }
}

TEST_F(HitEffects, ALayerOpensNoFileOutsideItsStyle) {
  const auto sourceOf = [](const QString& name) {
    return EffectLayer({{"picture", name}}, AssetBundleMGR::EffectOf("Default"), nullptr).Source(0);
  };
  Files::Write("private.png", Bundles::Png(Qt::red));
  // This name must work, or the empty results below would prove nothing.
  EXPECT_FALSE(sourceOf("ring.png").isEmpty());
  for (const QString& name : QStringList{"../private.png", Files::Path("private.png"), "http://example.org/a.png", "..", ""})
    EXPECT_EQ(sourceOf(name), QUrl());
}

TEST(EffectLayer, MovesInStraightLinesBetweenItsKeys) {
  // Keys are pairs of seconds and value and may come unsorted. Size goes from 1 at 1 s to 3 at 2
  // s, so 1.5 s gives 2; before the first key and after the last the nearest value holds. A plain
  // number is constant, a missing opacity is 1, and the last key sets the length.
  const EffectLayer layer({{"size", QJsonArray{QJsonArray{2, 3}, QJsonArray{1, 1}}}, {"y", 0.25}}, {}, nullptr);
  for (const auto& [seconds, size] : {std::pair{0.0, 1.0}, {1.5, 2.0}, {9.0, 3.0}})
    EXPECT_EQ(layer.At(EffectLayer::Size, seconds), size);
  EXPECT_EQ(layer.At(EffectLayer::Y, 1), 0.25);
  EXPECT_EQ(layer.At(EffectLayer::Opacity, 1), 1);
  EXPECT_EQ(layer.Length(), 2);
}

TEST_F(LightRing, FlashesTheFieldThatWasHit) {
  // The flash comes with a delay: nothing at 0.05 s, lit at 0.95 s, gone at 1.25 s. Taking a dart
  // back flashes the field of the dart passed as second argument, and a bull lights the inner
  // light instead of a field.
  DemoDeviceMGR::Hit(Dart("T20"));
  EXPECT_EQ(FlashAfter(0.05), "");
  EXPECT_EQ(FlashAfter(0.9), "T20");
  EXPECT_TRUE(pilot.IsShown("outerLight"));
  EXPECT_EQ(FlashAfter(0.3), "");
  DemoDeviceMGR::Hit(Dart("BACK"), &Dart("S5"));
  EXPECT_EQ(FlashAfter(0.5), "5");
  DemoDeviceMGR::Hit(Dart("SB"));
  EXPECT_EQ(FlashAfter(0.5), "");
  EXPECT_EQ(Play("shown innerLight ; shown outerLight ; wait 2 ; shown innerLight"), "yes\nno\nno");
}

TEST_F(LightRing, RemindsAThrowerAfterTenSecondsWithoutADart) {
  DemoDeviceMGR::NextPlayer(3);
  // The 3 passed to NextPlayer is added to the ten seconds: no reminder at 12.9 s, but one at 13.2
  // s.
  EXPECT_EQ(Play("wait 1 ; shown nextPlayerLight ; wait 11.9 ; shown timeOutLight ; wait 0.3 ; shown timeOutLight"),
            "yes\nno\nyes");
  DemoDeviceMGR::ResetHitTimeOut(3);
  EXPECT_EQ(Play("wait 9.9 ; shown timeOutLight"), "no");
  DemoDeviceMGR::Rank();
  EXPECT_EQ(Play("wait 20 ; shown timeOutLight"), "no");
}

TEST_F(LightRing, RunsRoundAtOneSpeedAfterTheGame) {
  DemoDeviceMGR::Rank();
  // The second call must not start a second run beside the first, which would move the light
  // further than 15 in this time.
  DemoDeviceMGR::Rank();
  pilot.Wait(2.1);
  const QVariant firstColor = OfRim("flash");
  EXPECT_EQ(OfRim("chase").toInt(), 15);
  pilot.Wait(2);
  EXPECT_NE(OfRim("flash"), firstColor);
  DemoDeviceMGR::StartGame();
  EXPECT_EQ(OfRim("chase").toInt(), -1);
}

TEST_F(LightRing, StaysDarkOnAWideScreen) {
  pilot.Resize({1920, 1080});
  EXPECT_FALSE(Service<ShellLightRing>::Get().IsInUse());
  DemoDeviceMGR::Hit(Dart("T20"));
  EXPECT_EQ(FlashAfter(0.5), "");
  DemoDeviceMGR::Rank();
  EXPECT_EQ(OfRim("chase").toInt(), -1);
}

TEST_F(LightRing, GreetsAtTheAppsStart) {
  ASSERT_TRUE(Service<ShellLightRing>::Get().IsInUse());
  Service<ShellLightRing>::Get().PlayStartAPPEffect();
  EXPECT_EQ(Play("wait 2 ; shown StartAppEffect ; wait 2.1 ; shown StartAppEffect"), "yes\nno");
}

TEST_F(GameEffects, AnInfoEffectEndsOnceAndThenEndsTheTurn) {
  auto* effect = Scenes::FindScript<InfoEffectController>();
  QString calls;
  effect->staysShown = true;
  effect->HandleEndFunDelegate = {[&] {
                                    // The first callback empties the list it was called from, and
                                    // the second must still run. The controller therefore can't
                                    // walk the live list while calling. The final "ab!" also shows
                                    // that callbacks come before turnEnded, and that neither comes
                                    // twice.
                                    effect->HandleEndFunDelegate.clear();
                                    calls += 'a';
                                  },
                                  [&] { calls += 'b'; }};
  QObject::connect(effect, &InfoEffectController::turnEnded, [&] { calls += '!'; });
  effect->PlayAndEndThisRound(true);
  EXPECT_EQ(Play("wait 10 ; shown banner"), "yes");
  effect->staysShown = false;
  effect->Play();
  EXPECT_EQ(Play("wait 1.9 ; shown banner ; wait 0.2 ; shown banner"), "yes\nno");
  EXPECT_EQ(calls, "ab!");
}

TEST_F(GameEffects, AnInfoEffectsSoundWaitsAtEveryPlay) {
  auto* effect = Scenes::FindScript<InfoEffectController>();
  effect->isDelayPlaySound = true;
  for (int play = 0; play < 2; ++play) {
    effect->Play();
    pilot.Wait(0.9);
    EXPECT_TRUE(TakeSounds().isEmpty());
    pilot.Wait(3);
    // The delay has to start anew: an empty list at 0.9 s in the second round too shows that the
    // first play left nothing behind.
    EXPECT_EQ(TakeSounds(), QStringList{"HitFail"});
  }
}

TEST_F(GameEffects, AFadeLandsExactlyOnItsColour) {
  auto* fade = Scenes::FindScript<InfoUIColorEffect>();
  fade->toColor = Qt::red;
  fade->Play();
  pilot.Wait(0.25);
  // Halfway through a fade of half a second, green has dropped from 1 to about 0.5. The end must
  // be the exact colour, not the last step before it.
  EXPECT_NEAR(fade->color.value().greenF(), 0.5, 0.05);
  pilot.Wait(1);
  EXPECT_TRUE(fade->isEnd);
  EXPECT_EQ(fade->color.value(), QColor(Qt::red));
  fade->aniType = InfoUIColorEffect::ALPHA;
  fade->Play();
  EXPECT_EQ(fade->color.value(), QColor(255, 0, 0, 0));
}

TEST_F(GameEffects, CoinsShowTheirAmount) {
  EXPECT_EQ(Play("shown goldText"), "no");
  Scenes::FindScript<GoldFXController>()->Play(150);
  EXPECT_EQ(Play("wait 1 ; text goldText"), "150");
}
