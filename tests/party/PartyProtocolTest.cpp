/*
 * Compares the party wire format and the lookup helpers around it with numbers and names written
 * out by hand. The fixture holds one protocol; its helpers either serialize a value with it or ask
 * its member table for a name. One test sends a call and an event through a standalone agent to a
 * service made up on the spot. The others feed enum numbers and hand-made games into static
 * helpers and compare titles, scores and averages.
 */
#include "diagnostics/uncalled/GameTypeNames.h"
#include "diagnostics/uncalled/PartyData.h"
#include "party/PartyStand.h"
#include "party/protocol/BlockHelper.h"
#include "party/protocol/GameRecordExtension.h"
#include "shell/GameTypeList.h"
#include "support/AppTest.h"

namespace {

using namespace Data;
using Kind = Remoting::MemberInfo::Kind;

class PartyProtocolTest : public AppTest {
protected:
  // Takes the first byte of the serialized value, which holds the number of its type. The default
  // argument lets a test ask for a type without building a value.
  template <class T>
  int TypeId(const T& value = {}) {
    return protocol->serializer.Serialize(value).front();
  }
  template <class T>
  T ThereAndBack(const T& value) {
    return protocol->serializer.Deserialize<T>(protocol->serializer.Serialize(value));
  }
  // Gives the declaring interface and the member, as in "IVerify.FBLogin", or an empty string when
  // GetMember finds nothing. So the tables below can state a gap in the numbering as "".
  std::string Member(Kind kind, int id) {
    const Remoting::MemberInfo* member = protocol->members.GetMember(kind, id);
    return member ? std::string(member->declaredIn().name) + "." + std::string(member->name) : "";
  }

  const Remoting::ProtocolPtr protocol = PartyProtocol();
};

TEST_F(PartyProtocolTest, TheNumbersAreThoseOfTheServices) {
  EXPECT_EQ((QList{TypeId<Account>(), TypeId<BULL>(), TypeId<Dart>(), TypeId<GameSetting>(), TypeId<LOCATION>(),
                   TypeId<NATIONALITY>(), TypeId<Profile>(), TypeId<QList<Rank>>(), TypeId<Record>(), TypeId<ZEROONE_STATUS>()}),
            (QList{27, 32, 42, 50, 53, 55, 59, 62, 63, 68}));
  EXPECT_EQ(protocol->members.IdOf(IZeroOne::Info()), 12);
  EXPECT_EQ(protocol->members.IdOf(IVerify::Info()), 25);

  // Methods, events and properties are numbered apart: 1 is a different member in each of the
  // three. The picked numbers include gaps and the ends of the ranges.
  const std::map<Kind, std::map<int, const char*>> numbers{
      {Kind::Method,
       {{1, "IAccountProvider.Create"},
        {14, ""},
        {15, "IResourceEditor.SetPhoto"},
        {17, ""},
        {18, "IRankInfomation.GetRank"},
        {23, "IPartyChanger.Change"},
        {34, "ILobby.Deny"},
        {40, "IPartyArcher.Hit"},
        {44, "IVerify.FBLogin"},
        {45, ""}}},
      {Kind::Event,
       {{1, "IBullHunter.AddBullHunterRecordEvent"},
        {14, "IStreamable.StreamEvent"},
        {19, "IZeroOnePlayer.ScoreEvent"},
        {28, "IPartyView.ChangeOrderEvent"},
        {29, ""}}},
      {Kind::Property,
       {{1, "IBullHunterPlayer.Id"},
        {5, ""},
        {6, "IBullHunterPlayer.BullType"},
        {22, "ICricket.Groups"},
        {33, "IPlayer.Bull"},
        {44, "IPartyView.ActiverStatus"},
        {45, ""}}},
  };
  for (const auto& [kind, members] : numbers)
    for (const auto& [id, name] : members) EXPECT_EQ(Member(kind, id), name) << id;
}

TEST_F(PartyProtocolTest, RecordsGoThereAndBack) {
  // Both records share one id, so Location and Score alone tell them apart after the trip.
  Record miss(QUuid::createUuid()), one = miss;
  one.Location = LOCATION::NUMBER_1_ONE_INSIDE;
  one.Score = 1;
  EXPECT_EQ(miss.Location, LOCATION::MISS);
  const GameRecord game{
      .Type = GAME_TYPE::COUNTUP_CRICKET, .Records = QList{miss, one}, .IsWinner = true, .Rank = 1, .TON80 = 200};
  EXPECT_TRUE(ThereAndBack(game) == game);
  // The name has a letter outside ASCII. The photo is 300 zero bytes: its length doesn't fit in
  // one byte, and no zero may end it early. Animation stays unset and must come back null.
  const Profile profile{.NickName = "Änn",
                        .Nationality = NATIONALITY::YEMEN,
                        .Photo = QByteArray(300, 0),
                        .GlobalRanking = GameRankingScores{.ZeroOnePPD = 21.5}};
  EXPECT_TRUE(ThereAndBack(profile) == profile);
  EXPECT_TRUE(ThereAndBack(profile).Animation.isNull());
  EXPECT_FALSE(ThereAndBack(std::optional<Profile>()));
}

TEST_F(PartyProtocolTest, InterfacesThatTheEngineDoesNotServeWorkToo) {
  struct Service : IStreamable, IMatchView {
    void SetChannel(const QUuid&, const QUuid&) override {}
    void Send(const QByteArray& stream) override { StreamEvent.Raise(stream + "!"); }
    int Count() const override { return 7; }
    void Cancel() override {}
  };
  const auto agent = std::make_shared<Remoting::Standalone::Agent>(protocol);
  // Added before Connect, so that the binder finds a handler when the connection is made. The
  // handler owns the service, and one object is bound under both interfaces.
  agent->ConnectedEvent.Add([service = std::make_shared<Service>()](const std::shared_ptr<Remoting::ISoulBinder>& binder) {
    binder->Bind<IStreamable>(service);
    binder->Bind<IMatchView>(service);
  });
  const Rig::PartyClient client(agent);
  agent->Connect("", 0);
  EXPECT_EQ(client.Get<IMatchView>()->Count(), 7);
  QByteArray heard;
  client.Get<IStreamable>()->StreamEvent.Add([&](const QByteArray& frame) { heard = frame; });
  client.Get<IStreamable>()->Send("frame");
  agent->Update();
  agent->Update();
  EXPECT_EQ(heard, "frame!");
}

TEST_F(PartyProtocolTest, NationsAndLocationsHaveTheirMeaning) {
  EXPECT_EQ(Uncalled::NationDescriptionHelper::GetDescription(NATIONALITY(108)), "Tanzania");
  EXPECT_EQ(Uncalled::NationDescriptionHelper::GetDescription(NATIONALITY::SOUTH_AFRICA), "South-Africa");
  EXPECT_ANY_THROW(Uncalled::NationDescriptionHelper::GetDescription(NATIONALITY(122)));
  EXPECT_EQ(BlockHelper::ToGroup(LOCATION(-1)), 0);
  EXPECT_ANY_THROW(BlockHelper::ToScore(LOCATION::UNKNOW, BULL::TYPE2550));
  EXPECT_EQ(Uncalled::GetHitSignString(LOCATION::NUMBER_25_ONE), "S-B");
  EXPECT_TRUE(Uncalled::IsLocation(Dart::Build(20, 1), LOCATION::NUMBER_20_ONE_INSIDE));
  EXPECT_FALSE(Uncalled::IsLocation(Dart::Build(25, 2), LOCATION::NUMBER_25_ONE));
}

TEST_F(PartyProtocolTest, GamesHaveTitles) {
  EXPECT_EQ(Uncalled::GetGameNameByGameType(GAME_TYPE::PARTY_CASINO), "Casino");
  EXPECT_EQ(Uncalled::GetGameNameByGameType(GAME_TYPE::UNKNOW), "No Setting Type");
  // Each text is the round start name, a bar and the rule name. A number without titles gives two
  // empty strings, so only the bar is left, as with 18.
  const std::map<int, const char*> titles{{-1, "|"},
                                          {6, "01 Game|1501 Game"},
                                          {7, "Cricket Game|Standard Cricket"},
                                          {14, "CountUp Game|Cricket Count Up"},
                                          {16, "BullHunter Game|Bull Hunter 50/50"},
                                          {18, "|"},
                                          {19, "Practice Game|HalfIt"},
                                          {29, "Party Game|Casino"},
                                          {30, "|"},
                                          {34, "|"}};
  for (const auto& [number, both] : titles) {
    const GAME_TYPE type{number};
    EXPECT_EQ(Uncalled::GetRoundStartGameNameByGameType(type) + "|" + Uncalled::GetGameRuleByGameType(type), both);
  }
}

// Builds a game from pairs of score and round, with 2 marks for each dart.
GameRecord GameOf(const QList<std::pair<int, int>>& scoresAndRounds) {
  QList<Record> darts;
  for (const auto& [score, round] : scoresAndRounds) {
    darts.emplace_back().Score = score;
    darts.last().Round = round;
    darts.last().HitMark = 2;
  }
  return {.Records = darts};
}

TEST_F(PartyProtocolTest, FiguresOfGames) {
  using Figures = GameRecordExtension;
  const GameRecord none = GameOf({}), four = GameOf({{50, 0}, {25, 0}, {5, 0}, {20, 1}});
  EXPECT_EQ((QList<float>{Figures::PPD(none), Figures::MPR(none), Figures::BPR(QList<GameRecord>())}), QList<float>(3, 0));
  // The four darts make 100 points and 8 marks in two rounds: 100 / 4 = 25 a dart, and 8 / 2 = 4
  // marks a round.
  EXPECT_EQ((QList<float>{Figures::PPD(four), Figures::MPR(four), Figures::BPR(four)}), (QList<float>{25, 4, 1.5}));
  // Games are pooled, not averaged one by one: 100 points over 4 + 1 darts give 20, where the mean
  // of 25 and 0 would be 12.5.
  EXPECT_EQ(Figures::PPD(QList{four, GameOf({{0, 0}})}), 20);
  EXPECT_EQ(Figures::BPR(QList{four, none}), 1);

  // A round's last thrower: his third dart carries the next round.
  GameRecord last = GameOf({{1, 0}, {1, 0}, {1, 1}, {40, 1}, {20, 1}, {60, 2}});
  // The turns are 1 + 1 + 1 and 40 + 20 + 60 = 120; grouping by Round would join 1, 40 and 20 to
  // 61 instead. The list may run from either end, so it is tried reversed too.
  EXPECT_EQ(Figures::BestFinish(last), 120);
  std::ranges::reverse(*last.Records);
  EXPECT_EQ(Figures::BestFinish(last), 120);
  EXPECT_EQ(Figures::BestFinish(four), 20);
  EXPECT_EQ(Figures::BestFinish(none), 0);

  EXPECT_EQ(Figures::Checkout(four), 0);
  // The darts sum to 5 x 60 + 1 = 301, and the last turn to 60 + 60 + 1 = 121.
  GameRecord won = GameOf({{60, 0}, {60, 0}, {60, 0}, {60, 1}, {60, 1}, {1, 1}});
  EXPECT_EQ(Figures::Checkout(won), 121) << "alone, nobody wins";
  won.Type = GAME_TYPE::COUNTUP_STANDARD;
  won.IsWinner = true;
  EXPECT_EQ(Figures::Checkout(won), 0);
  // A 501 won with 301 points had a handicap of 200, so the sum needn't match the number of the
  // game.
  won.Type = GAME_TYPE::ZEROONE_501;
  EXPECT_EQ(Figures::Checkout(won), 121) << "with a handicap";
}

}  // namespace
