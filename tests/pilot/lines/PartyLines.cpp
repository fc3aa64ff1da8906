#include <QJsonArray>
#include <QScopedValueRollback>
#include "board/input/KeyMapMGR.h"
#include "board/input/KeyboardController.h"
#include "lobby/party/OnlineLobbyHandler.h"
#include "net/Whereabouts.h"
#include "party/protocol/AwardHandler.h"
#include "party/protocol/Client.h"
#include "party/protocol/GameRecordExtension.h"
#include "party/protocol/OnlinePresets.h"
#include "party/protocol/PartySlots.h"
#include "party/views/PartyGame.h"
#include "party/views/PartyInput.h"
#include "pilot/GameSetting.h"
#include "pilot/PilotParty.h"
#include "server/party/PartyPeer.h"
#include "shell/GlobalData.h"
#include "shell/GlobalGameSetting.h"
#include "shell/SceneChanger.h"

namespace {

using Values = GameSetting::Values;

void SetStartScore(LocalPlayerInfomation& seat, GAME_TYPE type, int points) {
  const int handicap = GameTypeHelper::IsZeroOne(type) && points > 0 ? GameTypeExtends::ZeroOneScore(type) - points : points;
  seat.SetHandicap(type, handicap);
  if (seat.Handicap(type) != handicap) Pilot::Fail(QString("no handicap of this game gives a start at %1").arg(points));
}

void SetUpSeats(GAME_TYPE type, GamePath::Settings& settings) {
  const auto take = [&](const char* name, const char* usual) {
    return Values{(settings.contains(name) ? settings.take(name) : usual).split(',')};
  };
  const QStringList rules = {"open", "double", "master"};
  const Values in = take("in", "open"), out = take("out", "open"), points = take("points", "0"), names = take("names", "");
  for (int seat = 0; seat < GlobalData::Get().PlayerCount(); ++seat) {
    LocalPlayerInfomation& slot = *PartySlots::FindLocalPlayerInfomation(seat);
    slot.RoundInType = ROUND_IN_TYPE(in.ChoiceOf(seat, rules));
    slot.RoundOutType = ROUND_OUT_TYPE(out.ChoiceOf(seat, rules));
    SetStartScore(slot, type, points.NumberOf(seat));

    const bool isNamed = !names.Of(seat).isEmpty();
    PartySlots::SetLocalPartyPlayerInformation(seat, nullptr);
    if (!isNamed) continue;
    Data::Profile profile = PartySlots::GetDummyPartyPlayerProfile(seat);
    profile.NickName = names.Of(seat);
    slot.SetProfile(profile);
    PartySlots::SetLocalPartyPlayerInformation(seat, &slot);
  }
}

void Await(const std::function<bool()>& test, const char* failure) {
  if (!Pilot::Get().WaitFor(test, 60)) Pilot::Fail(failure);
}

// This phone invites the peer, and settles the order before either of them tosses.
void MeetPeer(const QString& name, GAME_TYPE type, ROUND_OUT_TYPE out, BULL bull) {
  Rig::PartyPeer& peer = PilotParty::ChoosePeer(name);
  peer.RegainLink();
  const QScopedValueRollback accepts(peer.answer, Rig::PartyPeer::Answer::Agree);
  OnlinePreset{type, out}.Choose(bull);
  SceneChanger::ToOnlineConnect();
  Await(
      [&] {
        return SceneChanger::IsIdle() && OnlineLobbyHandler::Inst() && OnlineLobbyHandler::Inst()->List()->FindItem(peer.Id());
      },
      "the peer isn't seen in the lobby");
  Pilot::Get().Wait(1);  // he has to see this phone's game, too
  OnlineLobbyHandler::Inst()->Select(peer.Id().toString());
  OnlineLobbyHandler::Inst()->SendInviteToPlayer();

  const Client& own = *Client::Instance();
  const Rig::Supplied<Data::IPriority> priority(*own.User->Agent);
  Await([&] { return bool(priority); }, "no party is formed");
  priority->ChangeOrder({own.PlayerId(), peer.Id()});
  Pilot::Get().Wait(0.2);
  priority->PlayGame();
}

// What isn't given is as in a local game.
const GamePath party("party", [](Pilot& pilot, GAME_TYPE type, GamePath::Settings settings) {
  if (!GameTypeHelper::HasPartyRule(type)) Pilot::Fail("the party engine has no such game");
  if (settings.contains("online") && !PilotParty::IsInUse()) {
    PilotParty::SwitchOn();  // which starts the app anew
    Await([] { return SceneChanger::IsIdle() && !Whereabouts::IsStartingUp(); }, "the app doesn't start");
  }
  const auto choice = [&](const char* name, const QStringList& choices, int usual) {
    return settings.contains(name) ? Values{{settings.take(name)}}.ChoiceOf(0, choices) : usual;
  };
  GlobalValues& data = GlobalData::Get();
  data.ScoreBoardMode = GlobalData::Score_Board_Mode(choice("entry", {"board", "hand"}, 0));
  GlobalGameSetting::Get().singleBull = BULL(choice("bull", {"2550", "5050"}, 1));
  GlobalData::SetSwitchRoundMode(GlobalData::Swtich_Round_Mode(choice("prompt", {"0", "2", "4", "6", "8", "10"}, 0)));
  const QString peer = settings.take("online");
  const bool keepsIntro = settings.take("intro") == "on";
  data.ClearIMatchGameListAndQueue();
  const auto onlineOut = ROUND_OUT_TYPE(peer.isEmpty() ? 0 : choice("out", {"open", "double", "master"}, 0));
  if (peer.isEmpty()) {
    data.ChoosePartyGame(type, PLAYER_TYPE(choice("players", {"1", "2", "3", "4"}, 1)));
    SetUpSeats(type, settings);
  }
  if (!settings.isEmpty()) Pilot::Fail("this party game has no setting " + settings.firstKey());

  peer.isEmpty() ? SceneChanger::ToQuickStart() : MeetPeer(peer, type, onlineOut, GlobalGameSetting::Get().singleBull);
  Await([] { return SceneChanger::IsIdle() && PartyInput::Inst() && PartyInput::Inst()->canThrow; }, "the game didn't start");
  pilot.Frame();
  if (!keepsIntro) PartyGame::Inst()->HideNotices();
  pilot.Frame();
});

const PilotLine keypad("keypad", [](Pilot& pilot, const PilotWords& codes) {
  for (const QString& code : codes) {
    KeyboardController::Inst()->_ToReceive(code);
    pilot.Wait(1);
  }
});

QJsonObject StateOf(const GamePlayerInfomation& slot) {
  const auto rounded = [](double average) { return std::round(average * 100) / 100; };
  const bool isKnockedOut =
      GameTypeHelper::IsBullHunter(slot.Game->Type) && std::ranges::count(*slot.Game->Records, 0, &Data::Record::Score) > 0;
  return {{"name", slot.Profile().NickName},
          {"score", slot.Score},
          {"ppd", rounded(Data::GameRecordExtension::PPD(*slot.Game))},
          {"mpr", GameTypeHelper::IsCricket(slot.Game->Type) ? rounded(PartyDarts::Average(slot)) : 0},
          {"state", isKnockedOut ? "OUT" : "ALIVE"}};
}

const PilotState state([](QJsonObject& json) {
  const GamePlayerInfomation* thrower = AwardHandler::FindCurrentPlayer();
  if (!thrower) return;
  AwardHandler& records = *AwardHandler::Inst();
  QJsonArray players, darts, ranking;
  for (const GamePlayerInfomation& slot : records.Slots()) players << StateOf(slot);
  for (const Data::Record& dart : records.TurnDarts()) darts << KeyMapMGR::Find(dart.Location)->name;
  for (const Data::Rank& rank : records.Ranks())
    if (const auto* slot = AwardHandler::FindGamePlayerInfomation(rank.Id)) ranking << slot->Profile().NickName;
  json["path"] = "party";
  json["game"] = GameTypeExtends::Name(AwardHandler::GetGameType());
  json["round"] = records.Round();
  json["limit"] = records.MaxRounds();
  json["thrower"] = thrower->Index;
  json["darts"] = darts;
  json["players"] = players;
  if (!ranking.isEmpty()) json["ranking"] = ranking;
});

const PilotState signedIn([](QJsonObject& json) {
  QJsonArray names;
  for (int index = 0; const LocalPlayerInfomation* slot = PartySlots::FindLocalPlayerInfomation(index); ++index)
    names << (slot->IsValid() ? slot->Profile().NickName : "");
  json["slots"] = names;
});

const PilotWayOut runningGame([] { return PartyGame::Inst() != nullptr; });

}  // namespace
