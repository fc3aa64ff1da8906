#pragma once
#include <QString>
#include <optional>

// The sounds and films that are made when the project is built, named like "sounds/HitSingleClip.wav".
class Content {
public:
  static QString Path(const QString& file);
  static std::optional<double> Length(const QString& file);  // in seconds; none when there is no such file
};
