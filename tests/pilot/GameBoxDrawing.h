#pragma once
#include <QByteArrayList>
#include <QString>
#include <array>

// What a Dadu Dod shows after the packets that the app has written to the board:
//
//   darts 2 DO 50/50          darts thrown in this turn; the lit ones of DI, DO, MO and 50/50
//   __ DT 05 __ PD 33 20      the row of seven slots; _ is dark, and - = # are one, two and three bars
//   *1 335 32.....            * marks the thrower; number, score, and the marks under each slot (X: closed)
//   _2 441 1......
//
// It has tables of its own, so that it checks the encoder instead of repeating it. A frame that it can't read throws.
class GameBoxDrawing {
public:
  static GameBoxDrawing Now();  // from all that the simulated board has been sent
  explicit GameBoxDrawing(const QByteArrayList& packets) { Receive(packets); }
  void Receive(const QByteArrayList& packets);

  static QByteArray FramesOf(const QByteArray& packet);  // empty for a packet that isn't meant for the accessory

  QString Lamps() const;
  QString Row() const;
  QString Player(int number) const;                      // from 1; empty while all of it is dark
  QString Text(const QString& separator = " | ") const;  // all of these, without dark players

private:
  using Data = std::array<quint8, 4>;
  void Take(const QByteArray& body);

  std::array<Data, 0x3C> elements = {};  // by sub-command
};
