#include <QDir>
#include "engine/Content.h"
#include "game/framework/GameMGR.h"
#include "pilot/GameSetting.h"
#include "players/StoreCatalogue.h"
#include "server/ContentServer.h"
#include "shell/content/AssetBundleMGR.h"

namespace {

constexpr double longestCheck = 300;

std::unique_ptr<Rig::ContentServer> server;

// It goes with the app, so that each start meets a new one.
Rig::ContentServer& Server() {
  if (!server) {
    server = std::make_unique<Rig::ContentServer>();
    QObject::connect(AssetBundleMGR::Inst(), &QObject::destroyed, [] { server.reset(); });
  }
  return *server;
}

void Serve(const QString& given) {
  const QString folder = QDir(given).exists() ? given : Content::Path("styles/" + given);
  if (!QDir(folder).exists()) Pilot::Fail("there is no folder " + given);
  if (!Server().Serve(folder)) Pilot::Fail(Server().Error());
  AssetBundleMGR::Inst()->SetUrlRoot({});  // so that the same address is news again
  AssetBundleMGR::Inst()->SetUrlRoot(Server().Url());
}

bool IsCheckOver() { return AssetBundleMGR::Inst()->isUpdateFinished && !StoreCatalogue::Inst()->IsFetching(); }

const PilotLine content("content", [](Pilot& pilot, const PilotWords& words) {
  const QString first = words.Word(0);
  if (first == "off") {
    Server().Stop();
  } else if (first == "done") {
    if (!pilot.WaitFor(IsCheckOver, longestCheck)) Pilot::Fail("the check doesn't end");
  } else if (first == "answer") {
    if (!Server().Answer(PilotWords::Unquoted(words.Word(1)), words.Word(2))) Pilot::Fail("there is no answer " + words.Word(2));
  } else if (first == "got") {
    for (const QString& name : Server().TakeRequests()) pilot.Print(name);
  } else {
    Serve(PilotWords::Unquoted(first));
  }
});

template <void (UserInfo::*Choose)(const QString&)>
void ChooseStyles(const GameSetting::Values& values) {
  GameMGR& manager = *GameMGR::Inst();
  for (int seat = 0; seat < manager.GetGamePlayerCount(); ++seat)
    std::invoke(Choose, manager.getPlayer(seat)->userInfo, values.Of(seat));
}

const GameSetting effect("effect", ChooseStyles<&UserInfo::SetInGameEffect>);
const GameSetting background("background", ChooseStyles<&UserInfo::SetInGameBackground>);
const GameSetting animation("animation", ChooseStyles<&UserInfo::SetInGameAnimation>);

}  // namespace
