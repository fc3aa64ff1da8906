/*
 * Plays the party service from the players' side, from signing in through the lobby and
 * invitations to the final ranks. What a client may do at any moment shows in the interfaces it
 * holds, so most checks compare that set, then call one of its objects and wait for the next set.
 * Calls take effect only as the stand runs, which Until, Await and Answer see to. The suite runs
 * both in-process and over TCP; the last test leaves the stand out and relies on the app's own
 * ticks.
 */
#include "party/PartyStand.h"
#include "party/engine/DummyAccountProvider.h"
#include "party/engine/GameCore.h"
#include "shell/GameTypeList.h"
#include "support/AppTest.h"

namespace {

using namespace Data;
using GAME_TYPE::BULLHUNTER_2550, GAME_TYPE::BULLHUNTER_5050, GAME_TYPE::COUNTUP_STANDARD, GAME_TYPE::CRICKET_STCRICKET,
    GAME_TYPE::ZEROONE_301;
using Rig::PartyClient;
using enum LOCATION;

const GameSetting forTwo{2, ZEROONE_301};

class PartyLobbyTest : public AppTest, public testing::WithParamInterface<Rig::Way> {
protected:
  // The names must match exactly, repeats included: an object too many fails like a missing one.
  // Holds gives its names sorted, so the expected ones are sorted too.
  void ExpectHolds(const PartyClient& client, QStringList names) {
    names.sort();
    EXPECT_NO_THROW(stand.Until([&] { return client.Holds() == names; }))
        << client.Holds().join(' ') << "\nin place of " << names.join(' ');
  }
  // Takes the oldest failure off the list, so successive calls check the failures in the order
  // they came.
  QString NextFailure(PartyClient& client) {
    stand.Until([&] { return !client.failures.isEmpty(); });
    return client.failures.takeFirst();
  }
  // Removes the invitation it waited for, so a later Invite between the same two cannot pass on an
  // old one.
  void Invite(PartyClient& from, PartyClient& to) {
    from.Get<ILobby>()->Invite(to.id);
    stand.Until([&] { return to.invitations.removeOne(from.id); });
  }

  Rig::PartyStand stand{GetParam()};
};

TEST_P(PartyLobbyTest, PartiesPlayEachGameToThePlacings) {
  struct Kind {
    GAME_TYPE type;
    QString game, player;
    QList<LOCATION> darts;  // each player's, round and round
  };
  // Every player throws the same darts. For 301 they add up to exactly 180 + 1 + 60 + 60 = 301 in
  // two turns. In cricket six triples close 20 to 15, and after a miss the double and single bull
  // make the last three marks with the ninth dart.
  const Kind kinds[]{
      {ZEROONE_301,
       "IZeroOne",
       "IZeroOnePlayer",
       {NUMBER_20_TRIPLE, NUMBER_20_TRIPLE, NUMBER_20_TRIPLE, NUMBER_1_ONE_INSIDE, NUMBER_20_TRIPLE, NUMBER_20_TRIPLE}},
      {CRICKET_STCRICKET,
       "ICricket",
       "",
       {NUMBER_20_TRIPLE, NUMBER_19_TRIPLE, NUMBER_18_TRIPLE, NUMBER_17_TRIPLE, NUMBER_16_TRIPLE, NUMBER_15_TRIPLE, MISS,
        NUMBER_25_DOUBLE, NUMBER_25_ONE}},
      {COUNTUP_STANDARD, "ICountUp", "ICountUpPlayer", {NUMBER_1_ONE_INSIDE}},
      {BULLHUNTER_2550, "IBullHunter", "IBullHunterPlayer", {NUMBER_25_ONE, NUMBER_25_DOUBLE, NUMBER_25_ONE, MISS}},
  };
  for (const Kind& kind : kinds) {
    for (int count = 1; count <= 4; ++count) {
      SCOPED_TRACE(kind.game + QString::number(count));
      auto party = stand.Gather({count, kind.type});
      // What a member holds while someone else throws: one IPlayer for each member, and one game
      // object per player where the game has such an interface, which cricket has not.
      QStringList waiting = QStringList{"IPartyStatus", "IPartyView", kind.game} + QStringList(count, "IPlayer");
      if (!kind.player.isEmpty()) waiting += QStringList(count, kind.player);
      for (PartyClient* member : party) {
        ExpectHolds(*member, waiting + QStringList{"IPriority"});
        EXPECT_EQ(member->Get<IPartyStatus>()->Status(), PARTY_STATUS::PRIORITY);
        EXPECT_EQ(member->Get<IPartyStatus>()->MainPlayerId(), member->id);
      }

      // The throwing order is turned round so that it differs from the default. The list of
      // clients is turned with it, so that party[turn % count] is the one to throw. The last
      // member now sets the order and starts the game.
      QList<QUuid> order = party[0]->Get<IPriority>()->DefaultOrder();
      std::ranges::reverse(order);
      std::ranges::reverse(party);
      party[0]->Get<IPriority>()->ChangeOrder(order);
      party[0]->Get<IPriority>()->PlayGame();

      QList<LOCATION> thrown;
      for (int turn = 0; !party[0]->Get<IRankInfomation>(); ++turn) {
        PartyClient& thrower = *party[turn % count];
        ExpectHolds(thrower, waiting + QStringList{"IPartyController", "IPartyArcher"});
        for (PartyClient* other : party)
          if (other != &thrower) ExpectHolds(*other, waiting);
        // A failed expectation inside ExpectHolds does not end the test, and without an archer the
        // throws below would go through a null pointer.
        ASSERT_FALSE(HasFailure());
        // With two players, turn 3 is the second player's second round: 3 / 2 * 3 = 3, so darts 3,
        // 4 and 5 are next. A list that runs out starts again.
        for (int dart = 0; dart < 3; ++dart)
          thrower.Get<IPartyArcher>()->Hit(thrown.emplace_back(kind.darts[(turn / count * 3 + dart) % kind.darts.size()]));
        stand.Until([&] { return thrower.Get<IPartyChanger>() || thrower.Get<IRankInfomation>(); });
        // The thrower may learn of the end before party[0], which the loop condition asks.
        if (thrower.Get<IRankInfomation>()) break;
        ExpectHolds(thrower, waiting + QStringList{"IPartyController", "IPartyChanger"});
        thrower.Get<IPartyChanger>()->Change();
        thrower.Get<IPartyChanger>()->Change();  // a double tap skips nobody
      }

      for (PartyClient* member : party) {
        ExpectHolds(*member, waiting + QStringList{"IRankInfomation"});
        // The ranks may arrive before the last dart does, so the count is waited for.
        stand.Until([&] { return std::ssize(member->darts) == thrown.size(); });
        EXPECT_TRUE(std::ranges::equal(member->darts, thrown, {}, &Record::Location));
        // Both questions go out before either is answered, and they must get the same ranks.
        const auto first = member->Get<IRankInfomation>()->GetRank(), second = member->Get<IRankInfomation>()->GetRank();
        const QList<Rank> ranks = stand.Answer(first);
        EXPECT_EQ(ranks, stand.Answer(second));
        ASSERT_EQ(ranks.size(), count);
        // All threw the same. In 301 and cricket the first to throw also finishes first and wins;
        // in the other games the tie goes by the default order, whose first player is last in the
        // reversed one.
        const bool tiesGoByThrowOrder = kind.type == ZEROONE_301 || kind.type == CRICKET_STCRICKET;
        EXPECT_EQ(ranks[0], (Rank{tiesGoByThrowOrder ? order.first() : order.last(), 1}));
        // Having asked for the ranks, this member loses everything, while those later in the loop
        // still hold theirs.
        ExpectHolds(*member, {});
      }
    }
  }
}

TEST_P(PartyLobbyTest, PlayersComeAndGo) {
  PartyClient& stranger = stand.Connect();
  ExpectHolds(stranger, {"IVerify"});
  PartyClient& ann = stand.Enter(forTwo);
  PartyClient& bob = stand.Enter(forTwo);
  PartyClient& cy = stand.Enter(forTwo);
  // Those already in the lobby are told of newcomers, but a newcomer sees only herself until she
  // calls QueryPlayer.
  ExpectHolds(ann, {"ILobby", "IPlayer", "IPlayer", "IPlayer"});
  ExpectHolds(cy, {"ILobby", "IPlayer"});
  cy.Get<ILobby>()->QueryPlayer();
  ExpectHolds(cy, {"ILobby", "IPlayer", "IPlayer", "IPlayer"});

  Invite(ann, bob);
  bob.Get<ILobby>()->Agree();
  ExpectHolds(ann,
              {"IPartyStatus", "IPartyView", "IPriority", "IZeroOne", "IZeroOnePlayer", "IZeroOnePlayer", "IPlayer", "IPlayer"});
  // Players who join a party vanish from the lobby of the others.
  ExpectHolds(cy, {"ILobby", "IPlayer"});
  cy.Get<ILobby>()->Left();
  ExpectHolds(cy, {});

  bob.agent->Disconnect();
  // Asks again on each pass until the service has noticed the lost connection.
  stand.Until([&] { return stand.Answer(ann.Get<IPartyStatus>()->GetLeavedPlayers()) == QList{bob.id}; });
}

TEST_P(PartyLobbyTest, InvitationsFailInWords) {
  PartyClient& ann = stand.Enter(forTwo);
  PartyClient& bob = stand.Enter(forTwo);
  PartyClient& cy = stand.Enter(forTwo);
  ann.Get<ILobby>()->Invite(QUuid::createUuid());
  EXPECT_EQ(NextFailure(ann), "Invite failed, player does not exist.");
  ann.Get<ILobby>()->Invite(ann.id);
  EXPECT_EQ(NextFailure(ann), "Invite failed, player is busy.");

  Invite(ann, bob);
  // An open invitation already makes bob busy for others.
  cy.Get<ILobby>()->Invite(bob.id);
  EXPECT_EQ(NextFailure(cy), "Invite failed, player is busy.");
  // Nobody has invited ann, so there is no party she could agree to.
  ann.Get<ILobby>()->Agree();
  EXPECT_EQ(NextFailure(ann), "Failed to join party, player does not exist.");
  bob.Get<ILobby>()->Deny();
  EXPECT_EQ(NextFailure(ann), "Invite failed. Please try again later.");

  Invite(cy, ann);
  // The invitation must go with the inviter. Otherwise ann would stay busy and bob's Invite would
  // wait in vain.
  cy.agent->Disconnect();
  ExpectHolds(ann, {"ILobby", "IPlayer", "IPlayer"});
  Invite(bob, ann);
}

TEST_P(PartyLobbyTest, AGuestTakesTheInvitersGameAndNonsenseIsIgnored) {
  // A player of the same game with the other bull type, who would show up below if settings were
  // mixed up.
  stand.Enter({2, BULLHUNTER_5050, BULL::TYPE2550});
  PartyClient& ann = stand.Enter({2, BULLHUNTER_5050, BULL::TYPE5050});
  PartyClient& bob = stand.Enter(forTwo);
  // Neither the undefined round-out value nor the party of five may keep bob from being invited.
  bob.Get<ILobby>()->SetSetting({2, ZEROONE_301, BULL::TYPE2550, ROUND_IN_TYPE::OPEN, ROUND_OUT_TYPE(7)});
  bob.Get<ILobby>()->SetSetting({5});
  Invite(ann, bob);
  bob.Get<ILobby>()->Agree();
  IPriority& priority = stand.Await<IPriority>(bob);
  EXPECT_EQ(bob.Get<IBullHunterPlayer>()->BullType(), BULL::TYPE5050);

  QList<QList<QUuid>> orders;
  priority.ChangedEvent.Add([&](const QList<QUuid>& ids) { orders.append(ids); });
  // A player missing, one named twice, an unknown id, and at last a proper order. The calls are
  // handled in turn, so if the first event carries the proper order, the three before it raised
  // none.
  for (const QList<QUuid>& ids : {QList{bob.id}, {bob.id, bob.id}, {bob.id, QUuid()}, {bob.id, ann.id}})
    priority.ChangeOrder(ids);
  stand.Until([&] { return !orders.isEmpty(); });
  EXPECT_EQ(orders, (QList<QList<QUuid>>{{bob.id, ann.id}}));
}

TEST_P(PartyLobbyTest, BackBringsTheArcherBack) {
  PartyClient& ann = *stand.Gather({1, CRICKET_STCRICKET})[0];
  ann.Get<IPriority>()->PlayGame();
  // GiveUp fills the turn up to three darts. The client still holds its archer when Hit follows,
  // so it is the service that has to refuse the extra dart.
  stand.Await<IPartyArcher>(ann).GiveUp();
  ann.Get<IPartyArcher>()->Hit(MISS);
  EXPECT_EQ(NextFailure(ann), "Activer not is shot.");
  stand.Await<IPartyChanger>(ann);
  EXPECT_EQ(ann.darts.size(), 3u);
  // Takes back one dart of the three and returns to throwing, so the changer has to go.
  ann.Get<IPartyController>()->Back();
  stand.Await<IPartyArcher>(ann);
  EXPECT_EQ(ann.darts.size(), 2u);
  EXPECT_FALSE(ann.Get<IPartyChanger>());
}

TEST_P(PartyLobbyTest, TheNewestSignInOfAnAccountWins) {
  // Gives "ann" the same id at every login, so that two connections can share an account, and
  // refuses all other names.
  struct OneAccount : Game::DummyAccountProvider {
    Remoting::Value<std::optional<Account>> Login(const QString& name, const QString&) override {
      return name == "ann" ? std::optional(Account{id, name}) : std::nullopt;
    }
    const QUuid id = QUuid::createUuid();
  };
  Rig::PartyStand service(GetParam(), std::make_unique<Game::Center>(std::make_shared<OneAccount>()));
  PartyClient& first = service.Connect();
  EXPECT_FALSE(service.Answer(service.Await<IVerify>(first).Login("bob", "")));
  first.Get<IVerify>()->FBLogin("token");
  service.Until([&] { return !first.failures.isEmpty(); });
  first.Get<IVerify>()->Login("ann", "");
  first.Get<IVerify>()->Login("ann", "");  // doesn't throw him out
  // The answer can come only after both logins were handled, so first is settled before the second
  // client arrives.
  service.Answer(service.Await<IPlayer>(first).GetPicture());

  // The same account from another connection takes everything from the first, and the lobby shows
  // ann only once.
  PartyClient& second = service.Enter(forTwo, {.NickName = "ann"});
  service.Until([&] { return first.Holds().isEmpty(); });
  EXPECT_EQ(second.Holds(), (QStringList{"ILobby", "IPlayer"}));
}

INSTANTIATE_TEST_SUITE_P(BothWays, PartyLobbyTest, testing::Values(Rig::Way::InProcess, Rig::Way::Tcp));

using PartyLobbyInTheAppTest = AppTest;

TEST_F(PartyLobbyInTheAppTest, TheCoreTicksByItself) {
  StartResidents();
  auto* core = Load("Checks/PartyCore")->findChild<GameCore*>();
  const auto agent = std::make_shared<Remoting::Standalone::Agent>(PartyProtocol());
  // Has to be added before Connect, which raises the event.
  agent->ConnectedEvent.Add([&](const auto& binder) { core->Game().AssignBinder(binder); });
  PartyClient client(agent);
  // Ties the client's updates to the core's tick, so both sides move only if the core ticks by
  // itself while Play waits.
  core->TickEvent.Add(agent, [&] { agent->Update(); });
  agent->Connect("", 0);
  Play("wait 0.1");
  ASSERT_TRUE(client.Get<IVerify>());
  client.Get<IVerify>()->Login("", "");
  Play("wait 0.1");
  client.Get<ILobby>()->SetProfile({.NickName = "Ann"});
  Play("wait 1");
  EXPECT_EQ(client.Get<IPlayer>()->Name(), "Ann");
}

}  // namespace
