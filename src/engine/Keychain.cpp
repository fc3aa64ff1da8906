#include "engine/Keychain.h"
#include <qt6keychain/keychain.h>
#include <QCoreApplication>
#include <QHash>
#include "engine/Clock.h"

namespace {

QHash<QString, QString> secrets;

// The job frees itself when it is done. Jobs run in the order in which they were started.
template <class Job>
Job* NewJob(const QString& name) {
  auto* job = new Job(QCoreApplication::applicationName());
  job->setInsecureFallback(false);
  job->setKey(name);
  QObject::connect(job, &Job::finished, [job] {
    if (job->error() != QKeychain::NoError && job->error() != QKeychain::EntryNotFound)
      qWarning() << "The keychain failed on" << job->key() << ":" << job->errorString();
  });
  return job;
}

}  // namespace

void Keychain::Fetch(const QString& name) {
  if (Clock::IsSimulated()) return;
  auto* job = NewJob<QKeychain::ReadPasswordJob>(name);
  QObject::connect(job, &QKeychain::Job::finished, [job, name] {
    // What was set or removed in the meantime is newer.
    if (job->error() == QKeychain::NoError && !secrets.contains(name)) secrets[name] = job->textData();
  });
  job->start();
}

QString Keychain::Get(const QString& name) { return secrets.value(name); }

void Keychain::Set(const QString& name, const QString& secret) {
  secrets[name] = secret;
  if (Clock::IsSimulated()) return;
  auto* job = NewJob<QKeychain::WritePasswordJob>(name);
  job->setTextData(secret);
  job->start();
}

void Keychain::Remove(const QString& name) {
  secrets[name] = QString();
  if (!Clock::IsSimulated()) NewJob<QKeychain::DeletePasswordJob>(name)->start();
}
