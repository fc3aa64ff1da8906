/*
 * Turns key presses into darts on the thrower's record and moves play on from player to player and
 * round to round. DoHit asks TakesKeys and the game before it accepts a key, while OnHit checks
 * only how the game and the turn stand; both end in Apply. Each dart notes the game's state before
 * it is added, so that a back key can restore it. DoNextPlayer and DoNextRound hand over to each
 * other until somebody can throw or the game shows its winner. All of them share turn, hitIndex
 * and the records, which CloneData keeps alike for partners in 2v2.
 */
#include "board/input/GMToolController.h"
#include "board/input/KeyMapMGR.h"
#include "game/framework/GameBase.h"
#include "game/framework/GameEvents.h"
#include "game/framework/GameMGR.h"
#include "game/framework/RoomLink.h"
#include "game/framework/replay/GameHistoryMGR.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/GlobalGameSetting.h"

namespace {

constexpr int onlineRoundLimit = 15;
constexpr int usualDartsPerTurn = 3;

GameBase::Key KindOf(const KeyMap& key) {
  // All that is neither back nor OK counts as a dart, a miss too, so callers must sort out other
  // keys with IsGameKey first.
  return key.isBack() ? GameBase::Key::Back : key.isOK() ? GameBase::Key::OK : GameBase::Key::Dart;
}

bool IsGameKey(const KeyMap* key) { return key && (key->isSegment() || key->isMiss() || key->isBack() || key->isOK()); }

}  // namespace

int GameMGR::MAX_HIT() const { return GetCurGame() ? GetCurGame()->MaxHit : usualDartsPerTurn; }

int GameMGR::roundLimit() const {
  // Online, neither the game's own limit nor the setting counts. Elsewhere 0 means no limit, and a
  // negative setting becomes 0, too.
  if (isOnlineMode()) return onlineRoundLimit;
  const GameBase* game = GetCurGame();
  return game && game->CustomMaxRounds >= 1 ? game->CustomMaxRounds : std::max(0, GlobalGameSetting::Get().roundLimit);
}

bool GameMGR::CanBack2PrePlayer() const { return !isOnlineMode() && GameTypeExtends::Allows(gameType).backToPreviousTurn; }

bool GameMGR::EnableDoHit() const { return GetCurGame() && (GetCurGame()->IsListening() || !GetCurGame()->isReadyNextPlayer()); }

bool GameMGR::TakesKeys() const {
  if (!GetCurGame() || !GetCurGame()->IsListening()) return false;
  return !isOnlineMode() || (RoomLink::Get().AreAllReady() && IsMainUsersTurn());
}

bool GameMGR::DoHit(const QString& keyCode) {
  const KeyMap* key = KeyMapMGR::GetKeyMapObjByKeyCode(keyCode);
  if (!IsGameKey(key)) return false;
  GameBase* game = GetCurGame();
  // TakesKeys is false without a game, so it must be asked before game is used.
  if (!TakesKeys() || !game->Takes(KindOf(*key))) {
    GMToolController::ShowLog("GameMGR.DoHit() refuses " + key->name);
    if (game && KindOf(*key) == GameBase::Key::Dart) game->RefuseDart();
    return false;
  }
  // Read before HideNotices, as the OK below must know whether the start show was still up when
  // the key came.
  const bool wasStarting = game->Screen()->isStartShown;
  game->HideNotices();
  if (key->isOK()) {
    if (!wasStarting) game->DoPassKey();  // an impatient OK only ends the start show
    return false;
  }
  // Sent before Apply, which can pass the turn and moves hitIndex on: the room gets both as they
  // were when the dart was thrown.
  if (isOnlineMode()) RoomLink::Get().DartThrown(curGameUID(), hitIndex, game->passSecondsForNextPlayer(), keyCode);
  Apply(*key, keyCode);
  return true;
}

bool GameMGR::OnHit(const QString& keyCode) {
  const KeyMap* key = KeyMapMGR::GetKeyMapObjByKeyCode(keyCode);
  GameBase* game = GetCurGame();
  if (!IsGameKey(key) || key->isOK() || !game || result >= Result::Ranked || game->HasWinner()) return false;
  // A full turn takes no more darts, and an empty one has none to take back. So a back from here
  // never reaches OnBackToPrePlayer in Apply.
  if (key->isBack() ? game->DartsThrown() == 0 : game->IsTurnOver()) return false;
  game->HideNotices();
  Apply(*key, keyCode);
  return true;
}

bool GameMGR::OnHitForParallel(qint64 uid, int hitIndex, double passSeconds, const QString& keyCode) {
  const KeyMap* key = KeyMapMGR::GetKeyMapObjByKeyCode(keyCode);
  GameRecord* record = RecordOf(getPlayerIndexByUid(uid));
  if (!IsGameKey(key) || key->isOK() || !GetCurGame() || !record || !record->GetLastRound()) return false;
  GMToolController::ShowLog("GameMGR.OnHit() --> " + key->name);
  // The dart goes to the record of this uid, whoever's turn it is. The parameter hides the member
  // hitIndex, which stays as it is.
  GetCurGame()->OnHitForParallel(uid, hitIndex, passSeconds, AddDart(*record, keyCode));
  return true;
}

void GameMGR::Apply(const KeyMap& key, const QString& keyCode) {
  GMToolController::ShowLog("GameMGR.OnHit() --> " + key.name);
  GameBase& game = *GetCurGame();
  const int dartsBefore = game.DartsThrown();
  // With no dart in the turn, back leads to the player before. No dart is added for it, and no
  // averages are stored here.
  if (key.isBack() && dartsBefore == 0) return game.OnBackToPrePlayer();

  // Kept because OnHit may pass the turn: the averages below belong to the one who threw, not to
  // the next player.
  const int thrower = turn.player;
  GameRecord& record = *curGameRecord();
  HitData& hit = AddDart(record, keyCode);
  if (hit.isBack) {
    // The dart taken back carries the state noted before it was thrown. That is restored first, so
    // that OnHit and OnBack work on it.
    game.RestoreFromUndo(*record.GetLastRound()->GetLastInVaildHitData());
    game.OnHit(hit);
    UpdateHitIndex();
    game.OnBack(dartsBefore, hit);
    emit GameEvents::Get().DartTakenBack();
  } else {
    game.OnHit(hit);  // it may pass the turn
    UpdateHitIndex();
  }
  CloneAndStoreAverages(thrower);
}

HitData& GameMGR::AddDart(GameRecord& record, const QString& keyCode) {
  HitPtr hit = GetCurGame()->MakeHitData();
  hit->keyCode = hit->thrownKeyCode = keyCode;
  // Must come before AddHit, so that the note is made while the record is still without this dart.
  GetCurGame()->NoteForUndo(*hit);
  record.AddHit(hit);
  return *hit;
}

// Stays at the last dart of a full turn: with MAX_HIT() 3, the counts 0, 1, 2 and 3 give 0, 1, 2
// and 2.
void GameMGR::UpdateHitIndex() { hitIndex = std::min(GetCurGame()->DartsThrown(), MAX_HIT() - 1); }

void GameMGR::CloneAndStoreAverages(int thrower) {
  // First, as the partner's averages are read from the rounds that this copies. Partners differ in
  // the lowest bit of their index: 0 sits with 1, 2 with 3.
  CloneData();
  StoreAverages(thrower);
  if (is2v2()) StoreAverages(thrower ^ 1);
}

// Partners have the same rounds after CloneData, so an average over them would mix both. This copy
// keeps only the rounds in which the player at index threw.
std::shared_ptr<GameRecord> GameMGR::ThrownBy(int index) const {
  const GameRecord* team = RecordOf(index);
  const auto own = std::make_shared<GameRecord>(*team);
  own->own.reset();
  own->roundDatas.clear();
  for (int round = 0; round < team->GetRoundCount(); ++round)
    if (ThrowerOf(SideOf(index), round) == index) own->AddRound(team->roundDatas[round]);
  return own;
}

void GameMGR::StoreAverages(int index) const {
  const GameAllows::Average stored = GameTypeExtends::Allows(gameType).storedAverage;
  UserInfo& user = *orderPlayers[index]->userInfo;
  // A robot sits in a guest's seat: its darts are not the guest's.
  if (stored == GameAllows::Average::None || user.isAI || GameHistoryMGR::isRePlay()) return;
  const auto own = is2v2() ? ThrownBy(index) : nullptr;
  const GameRecord* record = own ? own.get() : RecordOf(index);
  const GamePlayer::Before& before = orderPlayers[index]->before;
  const bool hasDarts = record->TotalVaildHits() > 0;
  // Without darts there is usually nothing to save. But if the only dart was taken back, its
  // average is already stored, and the one from before the game must replace it.
  if (!hasDarts && user.PPD == before.PPD && user.MPR == before.MPR) return;
  if (stored == GameAllows::Average::PPD)
    user.PPD = hasDarts ? record->PPD() : before.PPD;
  else
    user.MPR = hasDarts ? record->MPR() : before.MPR;
  UserFile::Inst()->SaveUserInfo(user);
}

void GameMGR::DoBounceOut() {
  if (isOnlineMode()) return void(DoHit(KeyCode::miss));
  GameBase* game = GetCurGame();
  if (!TakesKeys() || !game->Takes(GameBase::Key::BounceOut)) return;

  // With no dart in the board that could have fallen out, it is one that the board never noticed.
  const HitData* last = game->CurrentRound().LastValidHit();
  // When the turn is over no miss can be added, so then even a last dart that missed goes on to
  // OnBounceOut.
  if (!last || (last->ThrownRow().isMiss() && !game->IsTurnOver())) return void(DoHit(KeyCode::miss));

  const int thrower = turn.player;
  game->OnBounceOut();
  CloneAndStoreAverages(thrower);
}

void GameMGR::DoPassTurn() {
  if (isOnlineMode()) return void(DoHit(KeyCode::ok));
  GameBase* game = GetCurGame();
  if (!TakesKeys() || !game->Takes(GameBase::Key::OK)) return;
  game->HideNotices();
  if (game->IsTurnOver())
    game->HandOver();  // a finger doesn't bounce: it needs no rest after the last OK
  else
    game->DoPassKey();
}

void GameMGR::EndRoundData(qint64 uid, EndRoundType endType) {
  GameRecord* record = RecordOf(getPlayerIndexByUid(uid));
  if (!record || !record->GetLastRound()) return;
  // Fills the round up with darts that have no key: after one dart of three, two are added. AddHit
  // must count them as valid, or this would not end.
  while (record->GetLastRound()->VaildHitCount() < MAX_HIT()) {
    HitData& filler = AddDart(*record, {});
    filler.isTimeOut = endType == EndRoundType::TIMEOUT;
    filler.isMiss = endType == EndRoundType::OVER;
  }
}

void GameMGR::OpenFirstRound() { OnNextRound(0, IsParallel() ? getPlayerIndexByUid(UserMGR::Inst()->mainUser()->uid) : 0); }

void GameMGR::DoNextPlayer(int newIndex) {
  // Looks from the side of newIndex onwards only; sides before it have had their turn in this
  // round. In 2v2 the round decides which partner throws.
  for (int side = SideOf(newIndex); side < SideCount(); ++side) {
    const int index = ThrowerOf(side, turn.round);
    if (!orderPlayers[index]->IsOut()) return OnNextPlayer(index);
  }
  DoNextRound();
}

void GameMGR::OnNextPlayer(int newIndex) {
  GMToolController::ShowLog(QString("GameMGR.OnNextPlayer(%1)").arg(newIndex));
  // The turn moves first, then hitIndex is counted anew for it, and the game and its listeners
  // hear of it last.
  turn.player = newIndex;
  UpdateHitIndex();
  if (auto* router = GMToolController::Inst()) router->DropHeldMiss();
  GetCurGame()->OnNextPlayer(newIndex);
  emit GameEvents::Get().TurnStarted();
}

void GameMGR::DoNextRound(int firstIndex) {
  // Before the new round is added, since it copies the last round and finds the thrower by
  // turn.round.
  CloneData();
  // With everybody out, DoNextPlayer would find no one and come back here, without end if there is
  // no round limit.
  if (std::ranges::all_of(orderPlayers, &GamePlayer::IsOut)) return GetCurGame()->DoShowWiner();
  OnNextRound(turn.round + 1, firstIndex);
}

void GameMGR::OnNextRound(int newIndex, int firstIndex) {
  GameBase& game = *GetCurGame();
  // Players who are out get a round, too, so that a round's number finds the same round in each
  // record.
  for (int index = 0; index < GetGamePlayerCount(); ++index)
    RecordOf(index)->AddRound({.PlayerState = orderPlayers[index]->State});
  turn.round = newIndex;
  // Rounds count from 0: with a limit of 15, rounds 0 to 14 are played. The round added above then
  // stays empty at the end of the records.
  if (roundLimit() > 0 && newIndex >= roundLimit()) return game.DoShowWiner();
  game.OnNextRound(newIndex);
  DoNextPlayer(firstIndex);
}

void GameMGR::ReturnTo(Turn earlier) {
  for (int index = 0; index < GetGamePlayerCount(); ++index) {
    GameRecord& record = *RecordOf(index);
    record.roundDatas.resize(earlier.round + 1);
    RoundData& round = record.roundDatas.back();
    // Sides after the earlier player have yet to throw in that round, so they lose its darts and
    // keep only their state. Going back to side 1 in round 4 leaves five rounds each, and empties
    // the last for side 2.
    if (SideOf(index) > SideOf(earlier.player)) round = {.PlayerState = round.PlayerState};
  }
  turn.round = earlier.round;
  OnNextPlayer(earlier.player);
}

void GameMGR::CloneData() {
  if (!is2v2()) return;
  for (int team = 0; team < SideCount(); ++team) {
    const int thrower = ThrowerOf(team, turn.round);
    GameRecord& origin = *RecordOf(thrower);
    GameRecord& partner = *RecordOf(thrower ^ 1);
    if (!origin.GetLastRound()) return;
    partner.CurScore = origin.CurScore;
    GetCurGame()->CloneGameRoundData(*partner.GetLastRound(), *origin.GetLastRound());
  }
}
