/*
 * Downloads one file over HTTP on its own thread, checks it and then swaps it in for the old one.
 * The constructor starts the thread, where Transfer fetches piece by piece, tests what it has kept
 * and commits the file; a request without a path leaves its body in memory instead. Steps hand
 * back an error text, and the first that isn't empty ends the run. Progress can be read at any
 * time through atomics, but error and body are plain members, to be read only after isDone is set.
 */
#include "shell/content/ContentRequest.h"
#include <QCryptographicHash>
#include <QDateTime>
#include <QDir>
#include <QEventLoop>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QSaveFile>
#include "engine/App.h"
#include "engine/media/Pictures.h"
#include "shell/Deployment.h"
#include "ui/effects/AssetBundle.h"

namespace {

constexpr int silenceMilliseconds = 30'000;
constexpr qint64 megabyte = 1 << 20;

qint64 LimitOf(bool isList) {
  return megabyte * (isList ? Deployment::Number("contentListMegabytes", 4) : Deployment::Number("contentFileMegabytes", 512));
}

}  // namespace

// What runs on the thread. Each step gives what went wrong, or nothing.
class ContentRequest::Transfer {
public:
  explicit Transfer(ContentRequest& owner) : request(owner), target(owner.target), file(target.path) {}

  QString Run() {
    // The checks come before Replace, so a failure in one of them leaves the old file as it was:
    // QSaveFile writes to a temporary file and discards it unless it is committed.
    if (const QString failure = Fetch(); !failure.isEmpty()) return failure;
    if (target.isBundle && !AssetBundle::IsSound(request.body, request.received)) return "it is no readable bundle";
    // Where the server announces no length, a line that breaks looks like the end.
    if (target.isPicture && !Pictures::IsWhole(request.body)) return "it is no whole picture";
    if (!target.sha256.isEmpty() && sum.result().toHex() != target.sha256.toLower()) return "it doesn't fit its SHA-256";
    return IsList() ? QString() : Replace();
  }

private:
  bool IsList() const { return target.path.isEmpty(); }
  // The body may end up longer than this by part of a piece, since Take compares the size before
  // it appends.
  qint64 KeptBytes() const { return target.isPicture ? PictureLimits().bytes : AssetBundle::headSize + AssetBundle::largestText; }
  // This reads errno, so it has to follow the failing call before another call changes it.
  static QString DiskError() { return "it can't be written: " + qt_error_string(errno); }

  QString Fetch() {
    if (!IsList() && !(QDir().mkpath(QFileInfo(target.path).path()) && file.open(QFile::WriteOnly))) return DiskError();
    QNetworkRequest asking(request.url);
    asking.setRawHeader("Accept-Encoding", "identity");  // or Qt unpacks the body, and hides its length
    // The limit is on silence, not on the whole transfer: a slow file gets through as long as
    // bytes keep coming.
    asking.setTransferTimeout(silenceMilliseconds);
    QNetworkAccessManager network;
    QNetworkReply& reply = *network.get(asking);
    // This bounds what Qt holds in memory when the network is faster than the disk.
    reply.setReadBufferSize(4 * megabyte);

    QString failure;
    QEventLoop loop;
    QObject::connect(&reply, &QNetworkReply::finished, &loop, &QEventLoop::quit);
    QObject::connect(&reply, &QNetworkReply::readyRead, &loop, [&] {
      if (failure.isEmpty()) failure = Take(reply);
      if (!failure.isEmpty()) loop.quit();
    });
    // If the destructor ran before this thread got going, its quit is lost, but the interruption
    // request still shows here.
    if (!QThread::currentThread()->isInterruptionRequested()) loop.exec();
    if (!failure.isEmpty()) return failure;
    // Neither an end nor a failure stopped the loop, so it was the destructor's quit.
    if (!reply.isFinished()) return "it was given up";
    if (reply.error() != QNetworkReply::NoError) return reply.errorString();
    // Bytes may still be unread when the reply finishes, and an answer without a body has its
    // status checked here for the first time.
    return Take(reply);
  }

  QString Take(QNetworkReply& reply) {
    const int status = reply.attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    if (status != 200) return QString("status %1").arg(status);
    // The login page of a hotel's network comes with status 200.
    if (reply.rawHeader("Content-Type").toLower().contains("text/html")) return "the answer is a web page";

    const QByteArray piece = reply.readAll();
    request.announced = reply.header(QNetworkRequest::ContentLengthHeader).toLongLong();
    request.received += piece.size();
    // A file announced as too large fails at its first piece. Without an announced length, which
    // reads as 0, the count of received bytes stops it.
    if (std::max<qint64>(request.announced, request.received) > request.limit) return "it is too large";
    if (IsList() || request.body.size() < KeptBytes()) request.body += piece;
    if (target.isBundle && AssetBundle::IsForeign(request.body)) return "it was made for another engine";
    // The sum takes the piece and not the body, because the body stops growing at KeptBytes.
    if (!target.sha256.isEmpty()) sum.addData(piece);
    return IsList() || file.write(piece) == piece.size() ? QString() : DiskError();
  }

  QString Replace() {
    if (!file.flush()) return DiskError();  // this Qt's commit overlooks a failure of its own last flush
    if (target.keepsBackup && QFileInfo::exists(target.path)) {
      const QString backup = target.path + ".bak";
      // QFile::copy doesn't overwrite, so the older backup has to go first. The copy must be made
      // before the commit, which replaces the file.
      QFile::remove(backup);
      if (!QFile::copy(target.path, backup)) return "its backup can't be made";
    }
    return file.commit() ? QString() : DiskError();
  }

  ContentRequest& request;
  const Target& target;
  QSaveFile file;
  QCryptographicHash sum{QCryptographicHash::Sha256};
};

QUrl ContentRequest::Address(const QString& root, const QString& fileName) {
  QUrl url(root);
  const QString folder = url.path();
  // Roots with and without a slash at the end give the same address. In decoded mode a percent
  // sign in a file name is taken as itself, not as the start of an escape.
  url.setPath((folder.endsWith('/') ? folder : folder + '/') + fileName, QUrl::DecodedMode);
  return url;
}

QUrl ContentRequest::AntiCacheURL(QUrl url) {
  // The time makes the address differ from one second to the next, so a cache finds no match. A
  // query that the address already had is replaced.
  url.setQuery("p=" + QUrl::toPercentEncoding(QDateTime::currentDateTime().toString("M/d/yyyy HH:mm:ss")));
  return url;
}

ContentRequest::ContentRequest(const QUrl& address, Target file)
    : url(address), target(std::move(file)), limit(LimitOf(target.path.isEmpty())), thread(QThread::create([this] {
        // The error is written before isDone, so whoever sees isDone as true also sees the final
        // error and body.
        error = Transfer(*this).Run();
        isDone = true;
        App::Get().Post([] {});  // a frame, in which the waiting steps go on
      })) {
  thread->start(QThread::LowPriority);
}

ContentRequest::~ContentRequest() {
  thread->requestInterruption();  // a thread that has yet to start forgets its quit
  thread->quit();
  // The thread works on this object's members by reference, so they must outlive it.
  thread->wait();
}

Steps ContentRequest::Done() {
  // The condition reads this object, so the request must live as long as someone waits here.
  co_await Until([this] { return isDone.load(); });
}
