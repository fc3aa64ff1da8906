#pragma once
#include <QHash>
#include "server/WebServer.h"

namespace Rig {

// Offers a folder of downloadable content. A file is named by its path in that folder; "Android/" in front may be left out.
class ContentServer {
public:
  bool Serve(const QString& folder, const QHostAddress& address = QHostAddress::LocalHost, quint16 port = 0);
  void Stop() { web.Close(); }
  QString Url() const { return url; }  // ends in "/"; stays the same when the next folder is served
  QString Error() const { return web.Error(); }
  bool HasInFlight() const { return web.HasInFlight(); }

  // The next request for this file gets a status ("404"), a login page ("html"), half of it ("cut"), or half and then
  // silence ("stall"). False for any other word.
  bool Answer(const QString& file, const QString& fault);
  QStringList TakeRequests() { return std::exchange(requests, {}); }  // the paths, without "/" in front and query

private:
  WebAnswer Page(const WebRequest& request);
  WebAnswer File(const QString& name) const;

  QString root;
  QString url;
  QHash<QString, QStringList> faults;
  QStringList requests;
  WebServer web{std::bind_front(&ContentServer::Page, this)};
};

}  // namespace Rig
