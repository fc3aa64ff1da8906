/*
 * Collects entries into a current page, closes it when it grows past pageSize and keeps the newest
 * pagesKept closed ones. Closed pages count from 0, and the index after them, LivePage, stands for
 * the page still being filled. Append only stores; Refresh and the paging methods bring text to
 * the view through ShowText.
 */
#include "shell/log/LogPages.h"
#include "engine/Files.h"

namespace {
// On the twelve-hour clock, without AM or PM: Qt has no format for that.
QString TimeText(QTime time, const QString& afterHour) {
  // Hour 0 gives 11 % 12 + 1 = 12, and hour 13 gives 24 % 12 + 1 = 1.
  return QString::asprintf("%02d", (time.hour() + 11) % 12 + 1) + time.toString(afterHour);
}
}  // namespace

void LogPages::Append(const QString& message, const QString& ending, QTime time) {
  if (filters.Drops(message)) return;

  const QString entry = " [ " + TimeText(time, ":mm:ss zzz") + " ]\n" + message + ending;
  currentPage += entry;
  if (isLockLog || currentPage.size() <= pageSize) return;

  // The entry that crosses the limit ends one page and opens the next.
  currentPage.squeeze();
  closedPages << std::exchange(currentPage, entry);
  if (closedPages.size() <= pagesKept) return;
  closedPages.removeFirst();
  // All indexes fall by one with the oldest page, so this keeps the same page on view, unless that
  // was the one removed.
  pageOnView = std::max(0, pageOnView - 1);
}

void LogPages::Refresh() {
  if (isLockLog) return;
  if (bAlwayShowLastMsg)
    ShowPage(LivePage(), true);
  else
    ShowText();
}

void LogPages::SetOnView(bool isShown) {
  isOnView = isShown;
  ShowPage(pageOnView, bAlwayShowLastMsg);
}

void LogPages::ShowPage(int page, bool scrollToEnd) {
  pageOnView = page;
  ShowText();
  emit scrollAsked(scrollToEnd);
}

void LogPages::ShowText() {
  if (!isOnView) return;
  // LivePage lies just past the closed pages, so the lookup falls back to the current page.
  pageText = closedPages.value(pageOnView, currentPage);
  pageInfo = QString("%1 / %2").arg(pageOnView + FirstPageNumber()).arg(LivePage() + FirstPageNumber());
}

void LogPages::DoDebugLogPage_Pre() {
  if (pageOnView > 0) ShowPage(pageOnView - 1, true);
}

void LogPages::DoDebugLogPage_Next() {
  if (pageOnView < LivePage()) ShowPage(pageOnView + 1, false);
}

void LogPages::DoDebugLogPage_End() {
  bAlwayShowLastMsg = !bAlwayShowLastMsg;
  Refresh();
}

bool LogPages::DoDebugLogSave() {
  const QDateTime now = QDateTime::currentDateTime();
  const QString name = now.toString("yyyy_MM_dd_") + TimeText(now.time(), "_mm_ss") + FileNameEnding();
  const QString text = QChar(QChar::ByteOrderMark) + (closedPages + QStringList(currentPage)).join('\n');
  // A failed write returns before anything is cleared.
  if (!Files::Write("Log/" + name + ".txt", text.toUtf8())) return false;

  closedPages.clear();
  currentPage.clear();
  ShowPage(0, false);
  return true;
}
