#include "engine/Keychain.h"
#include <qt6keychain/keychain.h>
#include <QCoreApplication>
#include <QHash>
#include <QSet>
#include "engine/Clock.h"
#include "engine/Files.h"

namespace {

QHash<QString, QString> secrets;
QSet<QString> fetching;

QString KeyOf(const QString& name) { return Files::Path(name); }

// The job frees itself when it is done. Jobs run in the order in which they were started.
template <class Job>
Job* NewJob(const QString& name) {
  auto* job = new Job(QCoreApplication::applicationName());
  job->setInsecureFallback(false);
  job->setKey(KeyOf(name));
  QObject::connect(job, &Job::finished, [job] {
    Keychain::isThere = job->error() == QKeychain::NoError || job->error() == QKeychain::EntryNotFound;
    if (!Keychain::isThere)
      qWarning() << "The keychain failed on" << job->key() << ":" << job->errorString();
  });
  return job;
}

}  // namespace

void Keychain::Fetch(const QString& name) {
  if (Clock::IsSimulated()) return;
  auto* job = NewJob<QKeychain::ReadPasswordJob>(name);
  fetching << job->key();
  QObject::connect(job, &QKeychain::Job::finished, [job, key = job->key()] {
    fetching.remove(key);
    // What was set or removed in the meantime is newer.
    if (job->error() == QKeychain::NoError && !secrets.contains(key)) secrets[key] = job->textData();
  });
  job->start();
}

bool Keychain::IsFetching(const QString& name) { return fetching.contains(KeyOf(name)); }

QString Keychain::Get(const QString& name) { return secrets.value(KeyOf(name)); }

// Each new sign-in sets the same again, also after a lost link, and the system may ask the user for its keyring each time.
void Keychain::Set(const QString& name, const QString& secret) {
  const auto known = secrets.constFind(KeyOf(name));
  if (known != secrets.cend() && *known == secret) return;
  secrets[KeyOf(name)] = secret;
  if (Clock::IsSimulated()) return;
  auto* job = NewJob<QKeychain::WritePasswordJob>(name);
  job->setTextData(secret);
  job->start();
}

void Keychain::Remove(const QString& name) {
  secrets[KeyOf(name)] = QString();
  if (!Clock::IsSimulated()) NewJob<QKeychain::DeletePasswordJob>(name)->start();
}
