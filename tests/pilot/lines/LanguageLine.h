#pragma once
#include <QString>

int LanguageNamed(const QString& tag);  // fails for one that the app doesn't speak
