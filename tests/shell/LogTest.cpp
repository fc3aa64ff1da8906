/*
 * Checks the in-app log: lines are gathered into pages, shown in a panel and saved to a file.
 * Lines may come from other threads and reach the log with a later frame, and the text is laid out
 * only once the panel is open.
 */
#include <QRegularExpression>
#include <thread>
#include "engine/Files.h"
#include "shell/log/LogMGR.h"
#include "support/AppTest.h"

class AppLogTest : public AppTest {
protected:
  AppLogTest() {
    StartResidents();
    pilot.Frame();
    log = LogMGR::Inst();
  }

  // One line of pageSize characters fills a page, so each call closes one.
  void ClosePages(int count) {
    for (int page = 0; page < count; ++page) log->HandleLog(QString(LogMGR::pageSize, 'x'), {}, QtInfoMsg);
  }

  LogMGR* log = nullptr;
};

TEST_F(AppLogTest, TakesLinesFromAnyThreadAndLaysOutNothingWhileClosed) {
  QStringList passedOn;
  QObject listener;
  QObject::connect(log, &LogMGR::LineLogged, &listener, [&](const QString& line) { passedOn << line; });
  log->filters.is_Show_KeepAlive = false;
  std::thread([] {
    qInfo("from a worker");
    LogMGR::Log("keepAlive sent");
  }).join();
  pilot.Frame();
  log->HandleLog("broken", "one\ntwo\nthree", QtCriticalMsg);
  // The filter affects only the panel, so the listener still hears of the keepAlive line.
  EXPECT_EQ(passedOn, QStringList({"from a worker", "keepAlive sent", "broken"}));
  EXPECT_EQ(log->pageText.value(), "");

  log->DebugOpenClose();
  const QString time = R"( \[ (0[1-9]|1[0-2]):\d\d:\d\d \d{3} \]\n)";
  // Each line of the trace ends in a tab, and its last one, "three", isn't shown.
  EXPECT_TRUE(
      pilot.Text("Text_Debug_XX").contains(QRegularExpression(time + "from a worker\n" + time + "broken\none\t\ntwo\t\n$")))
      << pilot.Text("Text_Debug_XX");
}

TEST_F(AppLogTest, TurnsPagesAndFollowsOnRequest) {
  ClosePages(3);
  log->DebugOpenClose();
  // Three closed pages and the open one make 4. Turning past either end stays on that page.
  Play(R"(wait 0.1 ; tap nextPage ; expect pageInfo "4 / 4" ; tap previousPage ; expect pageInfo "3 / 4")");
  Play("tap followLog ; tap firstPage ; tap previousPage");
  // Page 1 stays in view while the total grows to 5, until following jumps to the newest.
  ClosePages(1);
  Play(R"(expect pageInfo "1 / 5" ; tap followLog ; expect pageInfo "5 / 5" ; tap closeLog ; expect-shown Canvas_debug no)");
}

TEST_F(AppLogTest, KeepsOnlyTheNewestPages) {
  ClosePages(LogMGR::pagesKept + 20);
  log->DebugOpenClose();
  // The pages kept and the one still open.
  EXPECT_EQ(log->pageInfo.value(), "501 / 501");
}

TEST_F(AppLogTest, OnlyASaveThatWorkedEmptiesTheLog) {
  ClosePages(1);
  log->HandleLog("the end", {}, QtInfoMsg);
  // With a file of that name in the way the folder can't be made, so the save fails and the lines
  // must last until the next one.
  Files::Write("Log", "a file in the folder's place");
  EXPECT_FALSE(log->DoDebugLogSave());

  Files::Remove("Log");
  ASSERT_TRUE(log->DoDebugLogSave());
  const QString name = Files::List("Log").value(0);
  EXPECT_TRUE(name.contains(QRegularExpression(R"(^\d{4}(_\d\d){5}__local__-?\d+\.txt$)"))) << name;
  const QByteArray saved = Files::Read("Log/" + name).value();
  // The file begins with the UTF-8 byte order mark.
  EXPECT_TRUE(saved.startsWith("\xEF\xBB\xBF [ ") && saved.endsWith("the end\n"));
  log->DebugOpenClose();
  EXPECT_EQ(log->pageInfo.value() + log->pageText.value(), "1 / 1");
}
