/*
 * Serves files from a folder over HTTP and can spoil chosen answers on purpose. Answer queues
 * faults per file, and Page spends one on each request for that file, in the order given, before
 * it serves the file normally again.
 */
#include "server/ContentServer.h"
#include <QDir>

namespace Rig {

// Android/a/b becomes a/b, so a fault queued under either name meets requests for both.
static QString WithoutPlatform(const QString& name) { return name.startsWith("Android/") ? name.section('/', 1) : name; }

bool ContentServer::Serve(const QString& folder, const QHostAddress& address, quint16 port) {
  root = folder;
  // A restart without a given port tries the old one first, so that addresses handed out earlier
  // can go on working.
  const bool isWhereItWas = port == 0 && !url.isEmpty() && web.Listen(address, QUrl(url).port());
  if (!isWhereItWas && !web.Listen(address, port)) return false;
  QUrl place("http:///");
  place.setHost(address.toString());
  place.setPort(web.Port());
  url = place.toString();
  return true;
}

bool ContentServer::Answer(const QString& file, const QString& fault) {
  // Words turn into 0, so they must be in the list; numbers from 100 up are taken as HTTP
  // statuses.
  if (fault.toInt() < 100 && !QStringList{"html", "cut", "stall", "unannounced"}.contains(fault)) return false;
  faults[WithoutPlatform(file)] << fault;
  return true;
}

WebAnswer ContentServer::File(const QString& name) const {
  QFile file(root + '/' + name);
  if (name.split('/').contains("..") || !QFileInfo(file).isFile() || !file.open(QFile::ReadOnly)) return WebAnswer::Status(404);
  return {.body = file.readAll()};
}

WebAnswer ContentServer::Page(const WebRequest& request) {
  const QString name = request.url.path().mid(1);
  requests << name;
  QStringList& waiting = faults[WithoutPlatform(name)];
  const QString fault = waiting.isEmpty() ? QString() : waiting.takeFirst();
  if (fault.toInt()) return WebAnswer::Status(fault.toInt());
  if (fault == "html") return WebAnswer::Html("<html><body>Please sign in to use this network.</body></html>");
  WebAnswer answer = File(name);
  using enum WebAnswer::Ending;
  if (!fault.isEmpty()) answer.ending = fault == "cut" ? Cut : fault == "stall" ? Stall : Unannounced;
  return answer;
}

}  // namespace Rig
