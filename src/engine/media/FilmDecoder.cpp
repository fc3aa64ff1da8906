#include "engine/media/FilmDecoder.h"
#include <QCoreApplication>
#include <QFile>
#include <QLibrary>
#include <QThreadPool>
#include "engine/App.h"
#include "engine/Clock.h"
#include "engine/Platform.h"
#include "engine/media/Mixer.h"

constexpr size_t picturesAhead = 3;
constexpr int mostPassedOver = 3;  // in a row: a phone that is too slow for a film still shows some of it
constexpr double longestPicture = 1;

static QThreadPool& FilmThread() {
  static QThreadPool* pool = [] {
    auto* made = new QThreadPool(qApp);
    made->setObjectName("films");
    made->setMaxThreadCount(1);
    made->setExpiryTimeout(-1);
    qAddPostRoutine([] { FilmThread().waitForDone(); });
    return made;
  }();
  return *pool;
}

// The scaler writes whole blocks of pixels, also beyond the end of a line.
static QImage PaddedImage(QSize size) {
  constexpr int block = 64;
  const int bytesPerLine = (4 * size.width() + block - 1) / block * block;
  auto* bytes = static_cast<uchar*>(std::aligned_alloc(block, size_t(bytesPerLine) * (size.height() + 1)));
  return bytes ? QImage(bytes, size.width(), size.height(), bytesPerLine, QImage::Format_RGB32, std::free, bytes) : QImage();
}

QRectF FilmDecoder::PlaceOf(QSizeF film, QSizeF item) {
  const double filling = std::max(item.width() / film.width(), item.height() / film.height());
  QRectF place({}, film * std::min(filling, item.width() / film.height()));
  place.moveCenter(QRectF({}, item).center());
  return place;
}

void FilmDecoder::Work(std::function<void()> job) {
  if (Clock::IsSimulated()) return job();
  FilmThread().start([alive = shared_from_this(), job] { job(); });
}

void FilmDecoder::Open(const QString& path, std::function<void(Facts)> opened) {
  Work([=, this] {
    const auto facts = std::make_shared<const FilmReader::Facts>(Read(path));
    if (Clock::IsSimulated()) return opened(facts);
    App::Get().Post([=] { opened(facts); });
  });
}

FilmReader::Facts FilmDecoder::Read(const QString& path) {
  QLibrary plugIn(QCoreApplication::applicationDirPath() + "/libdarts-films");
  const auto newReader = reinterpret_cast<decltype(&NewFilmReader)>(plugIn.resolve("NewFilmReader"));
  if (!newReader) return {plugIn.errorString().toStdString()};
  reader.reset(newReader());
  FilmReader::Facts facts = reader->Open(QFile::encodeName(path).toStdString(), Clock::IsSimulated() ? 0 : Mixer::rate);
  if (!facts.failure.empty() || Clock::IsSimulated()) return facts;
  if (!DecodeNext()) return {"its first picture is damaged"};
  std::lock_guard guard(lock);
  KeepAhead();
  return facts;
}

void FilmDecoder::Close() {
  std::unique_lock guard(lock);
  isClosed = true;
  guard.unlock();
  Work([this] {
    reader.reset();
    ready.clear();
    if (!Clock::IsSimulated()) Platform::ReturnFreedMemory();
  });
}

void FilmDecoder::Rewind() {
  std::lock_guard guard(lock);
  mustRewind = true;
  ready.clear();
  lastTime.reset();
  due = 0;
}

void FilmDecoder::SetShownSize(QSize pixels) {
  std::lock_guard guard(lock);
  shownSize = pixels;
}

QImage FilmDecoder::TakePicture(double seconds) {
  if (Clock::IsSimulated()) return DecodeUpTo(seconds);
  std::lock_guard guard(lock);
  due = seconds;
  QImage picture;
  for (; !ready.empty() && ready.front().time <= due; ready.pop_front()) picture = ready.front().image;
  KeepAhead();
  return picture;
}

bool FilmDecoder::HasBrokenOff(double seconds) {
  std::lock_guard guard(lock);
  return lastTime && ready.empty() && seconds > *lastTime + longestPicture;
}

// With the lock held. A job is one picture, so that two films take turns.
void FilmDecoder::KeepAhead() {
  if (isDecoding || isClosed || lastTime || ready.size() >= picturesAhead) return;
  isDecoding = true;
  Work([this] { DecodeAhead(); });
}

void FilmDecoder::DecodeAhead() {
  DecodeNext();
  std::lock_guard guard(lock);
  isDecoding = false;
  KeepAhead();
}

bool FilmDecoder::DecodeNext() {
  std::unique_lock guard(lock);
  const bool rewinds = std::exchange(mustRewind, false);
  const double late = due - 0.1;
  guard.unlock();

  if (rewinds) reader->Rewind();
  const bool hasMore = reader->Next(decoded);
  passedOver = decoded.time < late && passedOver < mostPassedOver ? passedOver + 1 : 0;
  const QImage image = hasMore && passedOver == 0 ? Draw() : QImage();

  guard.lock();
  if (mustRewind) return true;
  if (!hasMore) lastTime = decoded.time;
  if (!image.isNull()) ready.push_back({decoded.time, image});
  return hasMore;
}

QImage FilmDecoder::DecodeUpTo(double seconds) {
  if (std::exchange(mustRewind, false)) {
    reader->Rewind();
    decoded = {-1};
  }
  bool isNew = false;
  while (decoded.time < seconds && reader->Next(decoded)) isNew = true;
  return isNew ? Draw() : QImage();
}

// Never larger than the film: what draws it enlarges it for less.
QImage FilmDecoder::Draw() {
  std::unique_lock guard(lock);
  const QSize whole(decoded.width, decoded.height);
  const QSize shown = shownSize.isEmpty() ? whole : PlaceOf(whole, shownSize).size().toSize();
  guard.unlock();
  QImage image = PaddedImage(shown.expandedTo({16, 16}).boundedTo(whole));
  if (!image.isNull()) reader->Draw(image.bits(), image.width(), image.height(), image.bytesPerLine());
  return image;
}
