/*
 * Turns the manager's signals and traffic counters into the texts of the update strip. The start
 * signal sets off a refresh every 0.2 seconds, which updates the byte count and hides the strip
 * during a game; the end signal stops it. Speed is measured over longer spans, from the total at
 * the last measurement.
 */
#include "shell/content/UpdateProgress.h"
#include "engine/Clock.h"
#include "shell/ShellServices.h"
#include "shell/content/AssetBundleMGR.h"

namespace {

constexpr double refreshSeconds = 0.2;
constexpr qint64 kilobyte = 1 << 10, megabyte = 1 << 20;

QString Megabytes(qint64 bytes) { return QString::number(double(bytes) / megabyte, 'f', 1); }

}  // namespace

QString UpdateProgress::BytesText(qint64 received, qint64 announced) {
  // The larger figure picks the unit for both: 512000 of 3145728 bytes reads "0.5 / 3.0 MB".
  const bool isSmall = std::max(received, announced) < megabyte;
  const auto figure = [&](qint64 count) {
    // Kilobytes are rounded up, so a single byte shows as 1 and not as 0.
    return isSmall ? QString::number((count + kilobyte - 1) / kilobyte) : Megabytes(count);
  };
  return figure(received) + (announced > 0 ? " / " + figure(announced) : QString()) + (isSmall ? " KB" : " MB");
}

QString UpdateProgress::SpeedText(qint64 bytesPerSecond) {
  return bytesPerSecond < megabyte ? QString::number(bytesPerSecond / kilobyte) + " KB/s" : Megabytes(bytesPerSecond) + " MB/s";
}

void UpdateProgress::Wake() {
  const AssetBundleMGR* manager = AssetBundleMGR::Inst();
  connect(manager, &AssetBundleMGR::OnUpdateFileStart, this, &UpdateProgress::Begin);
  connect(manager, &AssetBundleMGR::OnUpdateFileFinished, this, &UpdateProgress::End);
  connect(manager, &AssetBundleMGR::OnUpdateFile, this, [this](const QString& name, float fValue) {
    share = fValue;
    percent = QString::number(int(fValue * 100)) + " %";
    fileName = name;
    // Otherwise the count of the file before would stand beside the new name.
    bytes = QString();
  });
}

void UpdateProgress::Begin() {
  measuredAt = Clock::Now();
  // Traffic from before this start mustn't count towards the speed.
  measuredBytes = AssetBundleMGR::Inst()->Traffic().total;
  speed = QString();
  CallEvery("Refresh", refreshSeconds, [this] { Refresh(); });
  Refresh();
}

void UpdateProgress::Refresh() {
  isShown = !Service<ShellGame>::Get().IsPlaying();
  const auto [received, announced, total] = AssetBundleMGR::Inst()->Traffic();
  if (isShown && received > 0) bytes = BytesText(received, announced);

  const double seconds = Clock::Now() - measuredAt;
  // The start of the span is left alone here, so it grows over several refreshes until it has
  // lasted a second.
  if (seconds < 1) return;
  // With 3145728 bytes in 1.2 seconds the rate is 2621440, shown as "2.5 MB/s". Below one kilobyte
  // a second the last text stays.
  if (const qint64 rate = (total - measuredBytes) / seconds; isShown && rate >= kilobyte) speed = SpeedText(rate);
  measuredAt = Clock::Now();
  measuredBytes = total;
}

void UpdateProgress::End() {
  CancelCall("Refresh");
  isShown = false;
}
