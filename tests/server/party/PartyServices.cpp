/*
 * Runs two network services on their own ports, one for games and one for logins, and lets a test
 * decide what they answer. Requests from both pass through Take, which notes each readable method
 * call and then either gives the request to the client's normal handling or spends one answer that
 * Answer has queued. New game connections go to the engine and new login connections become
 * sessions; both work on the same accounts. Open starts both servers or neither, and Update drives
 * the engine, the sessions and the open servers together.
 */
#include "server/party/PartyServices.h"
#include "board/input/KeyMapMGR.h"
#include "party/protocol/PartyProtocol.h"
#include "remoting/objects/Reply.h"
#include "remoting/objects/SoulProvider.h"

namespace Rig {
namespace {

using namespace Remoting;

// Beyond this many the oldest call is dropped, so a long run in which nobody takes the calls
// doesn't grow the list without end.
constexpr qsizetype mostNotedCalls = 10'000;

const QStringList answeredYesOrNo = {"IVerify.Login", "IVerify.FBLogin", "IProfileHandler.UploadRecord"};
// The index is the value sent: "AccountExist" stands at 2 and becomes ACCOUNT_CREATE_INFO(2), so
// the order has to follow that enum.
const QStringList outcomes = {"Success", "Failed", "AccountExist", "EmailNotValid"};

// Turns a failed read into an empty optional, so that one type after another can be tried on the
// same bytes.
template <class T>
std::optional<T> ReadAs(const Serializer& serializer, const QByteArray& bytes) {
  try {
    return serializer.Deserialize<T>(bytes);
  } catch (const std::exception&) {
    return {};
  }
}

QString Words(const Data::GameSetting& setting) {
  // Setting values 0, 1 and 2 pick a word; for another number value() gives an empty string
  // instead of failing.
  const QStringList rules = {"open", "double", "master"};
  return QString("%1 in=%2 out=%3 bull=%4")
      .arg(GameTypeExtends::Name(setting.GameType), rules.value(int(setting.InType)), rules.value(int(setting.OutType)),
           setting.Bull == BULL::TYPE5050 ? "5050" : "2550");
}

// Empty for what says nothing to a reader, such as an id.
QString Words(const Serializer& serializer, const QByteArray& argument) {
  // Nothing here tells which type the bytes hold, so the first type that can be read wins. Another
  // order could change the words noted for a call.
  if (const auto text = ReadAs<QString>(serializer, argument)) return *text;
  if (const auto setting = ReadAs<Data::GameSetting>(serializer, argument)) return Words(*setting);
  if (const auto profile = ReadAs<Data::Profile>(serializer, argument)) return profile->NickName;
  if (const auto game = ReadAs<Data::GameRecord>(serializer, argument)) return GameTypeExtends::Name(game->Type);
  if (const auto form = ReadAs<Data::RegisterRequest>(serializer, argument); form && form->Profile) return form->Profile->Mail;
  if (const auto dart = ReadAs<LOCATION>(serializer, argument); dart && KeyMapMGR::Find(*dart))
    return KeyMapMGR::Find(*dart)->name;
  return {};
}

QString NameOf(const MemberInfo& method) {
  return QString::fromStdString(std::string(method.declaredIn().name) + '.' + std::string(method.name));
}

bool HasMethod(const MemberMap& members, const QString& name) {
  // Ids count up from 1, and the first one without an interface ends the search.
  for (int id = 1; const InterfaceInfo* type = members.GetInterface(id); ++id)
    for (const MemberInfo& member : type->members)
      if (member.kind == MemberInfo::Kind::Method && NameOf(member) == name) return true;
  return false;
}

}  // namespace

// What a prepared answer works with: reply answers in the service's place, handle passes the
// unchanged request on to normal handling.
struct PartyServices::Call {
  Reply reply;
  std::function<void()> handle;
};

// The callback reads onStored when it runs, so a function assigned after construction is used.
// Accounts must stay declared before engine, which is built from them.
PartyServices::PartyServices(Records& records)
    : protocol(Data::PartyProtocol()),
      accounts(std::make_shared<PartyAccounts>(records, [this] { onStored(); })),
      engine(accounts) {}

PartyServices::~PartyServices() {
  Close();
  sessions.Shutdown();
}

QJsonObject PartyServices::Settings(const QHostAddress& address) {
  return {{"GameIPAddress", address.toString()}, {"ProfileIP", address.toString()}};
}

QString PartyServices::Open(const QHostAddress& address) {
  if (game) return {};
  try {
    game.emplace(protocol, address, gamePort);
    login.emplace(protocol, address, loginPort);
  } catch (const std::runtime_error& failure) {
    // If the login server fails, the game server already exists. Dropping both keeps the rule that
    // HangUp and Update rely on: when game is set, so is login.
    Close();
    return failure.what();
  }
  game->ConnectedEvent.Add([this](const auto& client) { engine.AssignBinder(client); });
  login->ConnectedEvent.Add([this](const auto& client) { sessions.PushUser(NewLoginSession(client, *accounts)); });
  game->intercept = login->intercept = std::bind_front(&PartyServices::Take, this);
  return {};
}

void PartyServices::Close() {
  game.reset();
  login.reset();
}

void PartyServices::HangUp() {
  if (!game) return;
  game->CloseAll();
  login->CloseAll();
}

void PartyServices::Update() {
  engine.Update();
  sessions.Update();
  if (!game) return;
  game->Update();
  login->Update();
}

bool PartyServices::Answer(const QString& method, const QString& answer) {
  const auto giving = [](auto value) {
    // The value is captured by copy, because it is serialised when a call comes, after Answer has
    // returned.
    return [value](const Call& call) { call.reply.WithData([&](const Serializer& wire) { return wire.Serialize(value); }); };
  };
  if (!HasMethod(protocol->members, method)) return false;
  auto& next = prepared[method];
  if (answer == "never")
    next << [](const Call&) {};
  else if (answer == "late")
    next << [this](const Call& call) { late.push_back(call.handle); };
  else if (answer == "error")
    next << [](const Call& call) { call.reply.WithError("The service has failed."); };
  else if (answeredYesOrNo.contains(method) && (answer == "true" || answer == "false"))
    next << giving(answer == "true");
  else if (method == "IRegister.Register" && outcomes.contains(answer))
    next << giving(Data::ACCOUNT_CREATE_INFO(outcomes.indexOf(answer)));
  else if (method == "IRegister.Register" && answer.front().isDigit())
    next << giving(Data::ACCOUNT_CREATE_INFO(answer.toInt()));
  else
    return false;
  return true;
}

void PartyServices::Release() {
  // The list is emptied before the handlers run. They go straight to OnRequest and not through
  // Take, so a released call isn't held a second time.
  for (const auto& handle : std::exchange(late, {})) handle();
}

void PartyServices::Take(const std::shared_ptr<SoulProvider>& client, const RequestPackage& request) {
  const bool isCall = request.Code == ClientToServerOpCode::CallMethod;
  const auto call = isCall ? ReadAs<PackageCallMethod>(protocol->serializer, request.Data) : std::nullopt;
  const MemberInfo* method = call ? protocol->members.GetMember(MemberInfo::Kind::Method, call->MethodId) : nullptr;
  // What isn't a readable call of a known method is handled as usual and not noted.
  if (!method) return client->OnRequest(request);

  const QString name = NameOf(*method);
  // Noting comes before the choice of an answer, so calls that are left unanswered are listed too.
  // A call without parameters gives empty bytes here.
  calls << (name + ' ' + Words(protocol->serializer, call->MethodParams.value(0))).trimmed();
  if (calls.size() > mostNotedCalls) calls.removeFirst();
  if (prepared.value(name).isEmpty()) return client->OnRequest(request);
  // The answer leaves the queue as it is used, which makes it count once. The captured pointer and
  // request keep a late call usable until Release.
  prepared[name].takeFirst()({Reply(client, call->MethodId, call->ReturnId), [client, request] { client->OnRequest(request); }});
}

}  // namespace Rig
