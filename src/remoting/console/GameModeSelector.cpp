#include "remoting/console/GameModeSelector.h"

namespace Remoting {

void GameModeSelector::AddFactoty(const QString& name, std::shared_ptr<IUserFactoty> factory) {
  modes.push_back({name, std::move(factory)});
  view.WriteLine("Added " + name + " factory.");
}

std::shared_ptr<UserProvider> GameModeSelector::CreateUserProvider(const QString& name) {
  if (provider) throw std::logic_error("has user proivder!");
  if (std::ranges::count(modes, name, &Mode::name) > 1)
    throw std::logic_error("Several factories are named " + name.toStdString() + ".");
  const auto mode = std::ranges::find(modes, name, &Mode::name);
  if (mode == modes.end()) {
    view.WriteLine("Game mode " + name + " not found.");
    return nullptr;
  }
  view.WriteLine("CreateInstnace game console factory : " + name + ".");
  provider = std::make_shared<UserProvider>(mode->factory, view, command);
  created.Raise(provider);
  return provider;
}

void GameModeSelector::OnGameConsole(const Owner& owner, const Handler& handler) {
  if (provider)
    handler(provider);
  else
    created.Add(owner, handler);
}

}  // namespace Remoting
