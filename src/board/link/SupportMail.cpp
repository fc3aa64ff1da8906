/*
 * Builds a mailto address from topic, head and log and hands it to the system. The whole address
 * must stay below a fixed length, so the log gets what the other parts leave over. If the address
 * can't be opened, the body goes to the clipboard.
 */
#include "board/link/SupportMail.h"
#include <QClipboard>
#include <QGuiApplication>
#include "engine/Device.h"
#include "shell/Deployment.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

constexpr qsizetype longestAddress = 100'000;  // Linux hands no program an argument of 128 KB

QString Address() { return Deployment::Text("supportAddress").trimmed(); }

QByteArray MyEscapeURL(const QString& text) { return QUrl::toPercentEncoding(text); }

// The newest whole lines that take less than this room when they are escaped.
QString NewestLines(const QString& log, qsizetype room) {
  const QStringList lines = log.split('\n', Qt::SkipEmptyParts);
  // Walks back from the newest line. With room for 100 and escaped sizes of 40, 40 and 30 from the
  // end, 60 and then 20 remain, and the third line no longer fits.
  qsizetype first = lines.size();
  while (first > 0 && (room -= MyEscapeURL(lines[first - 1] + SupportMail::lineEnd).size()) > 0) --first;
  return lines.mid(first).join(SupportMail::lineEnd);
}

}  // namespace

bool SupportMail::HasAddress() { return !Address().isEmpty(); }

MessageBox::IRequest SupportMail::Open(const QString& topic, const QString& head, const QString& log) {
  const QString support = Address(), subject = "Vyd problem - " + topic;
  const QByteArray start = "mailto:" + QUrl::toPercentEncoding(support, "@") + "?subject=" + MyEscapeURL(subject) + "&body=";
  const QString foot = lineEnd + dashes + lineEnd;
  // Sizes are taken after escaping, which makes text longer: a line end grows from 2 bytes to 6.
  const qsizetype room = longestAddress - start.size() - MyEscapeURL(head + foot).size();
  const QString body = head + NewestLines(log, room) + foot;

  qInfo().noquote() << QString("mailto:%1?subject=%2&body=%3").arg(support, subject, body);
  if (Device::OpenUrl(QUrl::fromEncoded(start + MyEscapeURL(body)))) return {};
  QGuiApplication::clipboard()->setText(body);
  return MessageBox::ShowWarning(LocalizationHelper::Text(Texts::noMailApp),
                                 LocalizationHelper::Text(Texts::reportOnClipboard, {support}));
}
