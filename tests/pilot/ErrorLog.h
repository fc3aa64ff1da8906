#pragma once
#include <QStringList>

// Collects what counts as an error of the app: qCritical, and every warning of QML.
namespace ErrorLog {
void Install();
void BeVerbose(bool verbose);  // whether qDebug and qInfo are printed, too
QStringList Errors();
QStringList TakeErrors();
QStringList Lines();  // all that was logged, the newest few thousand
void Clear();
}  // namespace ErrorLog
