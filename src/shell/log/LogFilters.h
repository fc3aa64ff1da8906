/*
 * Finds recurring log lines by the text they contain and drops those whose switch is off.
 */
#pragma once
#include <QString>
#include <algorithm>

// Which of the lines that come all the time a log keeps.
struct LogFilters {
  // One value for each of the five fields; a sixth field would keep its default here unless a
  // value is added.
  static LogFilters All(bool areShown) { return {areShown, areShown, areShown, areShown, areShown}; }

  bool Drops(const QString& message) const {
    const std::pair<bool, QStringView> filters[] = {
        {is_Show_Check_Network, u"Check Network"},
        {is_Show_KeepAlive, u"keepAlive"},
        {is_Show_Timeout_Partner_Action, u"TimeOutOf"},
        {is_Show_Update_Partner_Action, u"Update Partner"},
        {is_Show_Will_Change_To_Next_Player, u"next player after"},
    };
    // One hidden match is enough to drop a line, even if it also contains a text whose switch is
    // on. The search heeds upper and lower case.
    return std::ranges::any_of(filters, [&](const auto& filter) { return !filter.first && message.contains(filter.second); });
  }

  bool is_Show_KeepAlive = true;
  bool is_Show_Update_Partner_Action = true;
  bool is_Show_Timeout_Partner_Action = true;
  bool is_Show_Check_Network = true;
  bool is_Show_Will_Change_To_Next_Player = true;
};
