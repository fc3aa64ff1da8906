/*
 * Declares two remote interfaces through member lists, the values that travel in their calls and
 * events, and plain objects that implement them. A table hands out seats, so a call can return an
 * object as well as a value. The objects keep their state in public fields, which a test can set
 * or read directly and compare with what arrives through the interface.
 */
#pragma once
#include "remoting/objects/Interface.h"
#include "remoting/objects/Protocol.h"
#include "remoting/wire/RemoteFields.h"

// A small protocol with every kind of member, and objects that serve it.
namespace Rig {

using Remoting::Value;

enum class Ring { Single, Double, Triple };

struct Dart {
  int Muit = 0;
  int Group = 0;
  REMOTE_VALUE_FIELDS(Muit, Group)
  bool operator==(const Dart&) const = default;
};

// The default comparison goes field by field, darts included, so an echoed turn can be compared
// with the one sent.
struct Turn {
  QString Name;
  QList<Dart> Darts;
  Ring Best = Ring::Single;
  QUuid Id;
  std::optional<Dart> Aim;
  REMOTE_FIELDS(Name, Darts, Best, Id, Aim)
  bool operator==(const Turn&) const = default;
};

#define SEAT_MEMBERS(PROPERTY, EVENT, METHOD) \
  PROPERTY(int, Number)                       \
  METHOD(Value<int>, Twice, ())
REMOTE_INTERFACE(ISeat, SEAT_MEMBERS);

// The three parameters are macros applied to the members, so one list can be expanded in several
// ways. A method gives its parameters twice, first with their types and then as bare names.
#define TABLE_MEMBERS(PROPERTY, EVENT, METHOD)                                                     \
  PROPERTY(int, Score)                                                                             \
  PROPERTY(QString, Title)                                                                         \
  PROPERTY(std::optional<Turn>, LastTurn)                                                          \
  EVENT(BustEvent)                                                                                 \
  EVENT(ScoreEvent, int)                                                                           \
  EVENT(TurnEvent, QUuid, Turn)                                                                    \
  METHOD(void, Hit, (int points), points)                                                          \
  METHOD(Value<int>, Add, (int first, int second), first, second)                                  \
  METHOD(Value<Turn>, Echo, (const Turn& turn), turn)                                              \
  METHOD(Value<bool>, Login, (const QString& account, const QString& password), account, password) \
  METHOD(Value<int>, Later, ())                                                                    \
  METHOD(Value<int>, Fail, ())                                                                     \
  METHOD(Value<std::shared_ptr<ISeat>>, TakeSeat, (int number), number)
REMOTE_INTERFACE(ITable, TABLE_MEMBERS);

Remoting::ProtocolPtr TestProtocol(const QByteArray& verificationCode = "0123456789abcdef");

struct Seat : ISeat {
  explicit Seat(int at) : number(at) {}
  int Number() const override { return number; }
  Value<int> Twice() override { return 2 * number; }

  int number;
};

struct Table : ITable {
  int Score() const override { return score; }
  QString Title() const override { return title; }
  std::optional<Turn> LastTurn() const override { return lastTurn; }
  // The score is lowered first, so the event carries the new one: a hit of 60 at 501 raises 441.
  void Hit(int points) override { ScoreEvent.Raise(score -= points); }
  // The sum is made in 64 bits because an int overflow would be undefined; the cast then wraps, so
  // 2147483647 + 1 gives -2147483648.
  Value<int> Add(int first, int second) override { return int(qint64(first) + second); }
  Value<Turn> Echo(const Turn& turn) override { return turn; }
  Value<bool> Login(const QString& account, const QString& password) override { return account == "ann" && password == "bull"; }
  // The result isn't filled in here: a default-made value stays in later, and the caller gets a
  // copy of it.
  Value<int> Later() override { return later.emplace_back(); }
  Value<int> Fail() override { throw std::runtime_error("no darts left"); }
  Value<std::shared_ptr<ISeat>> TakeSeat(int number) override;  // none for 0

  int score = 501;
  QString title;
  std::optional<Turn> lastTurn;
  std::vector<Value<int>> later;
  std::weak_ptr<ISeat> lastSeat;
};

}  // namespace Rig
