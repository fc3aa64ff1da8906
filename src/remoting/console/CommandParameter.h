#pragma once
#include <QStringList>
#include <QVariant>
#include <optional>

namespace Remoting {

// A parameter or the result of a command. An enumeration's members have names here if it is a Q_ENUM.
struct CommandParameter {
  QMetaType Param;
  QString Description;

  QString TypeName() const;
  bool IsSecret() const;
  QStringList EnumMembers() const;  // ordered by value
  QString InitialText() const;
  std::optional<QVariant> Conversion(const QString& text) const;  // none only for a word that an enumeration lacks
};

}  // namespace Remoting
