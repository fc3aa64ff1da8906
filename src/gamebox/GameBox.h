#pragma once
#include <QByteArray>
#include <QString>
#include <optional>

// The encoder of the Dadu Dod's frames: 51 39, a length, and bodies of a sub-command and four data bytes. The board hands them
// on. Players count from 1 to 4 and slots from 1 to 7. Every operation answers with what it has sent, in hexadecimal; with
// nothing when it has pooled; or with a text that begins with "error:", and then it has done neither.
namespace GameBox {

enum class Send { Now, Pooled };

constexpr int playerCount = 4;
constexpr int slotCount = 7;

QString OffAll(Send send);
QString SetDouble(Send send, bool doubleIn, bool doubleOut, bool masterOut);
QString SetBull5050(Send send, bool show);
QString SetShootIndex(Send send, int index);  // the dart that comes next, 1 to 3; anything else: all are thrown

QString SetPlayer(Send send, int index, bool showSign, bool showNumber);
QString SetPlayerSignOff(Send send, int index);
QString SetPlayerScore(Send send, int index, int score);
QString SetPlayerContext(Send send, int index, const QString& context);
QString SetPlayerShoot(Send send, int playerIndex, int scoreTypeIndex, int shootIndex);  // 0 to 3 marks, 4: closed

QString SetScoreType(Send send, int index, QChar left, QChar right);
QString SetSuggestOutType(Send send, int index, QChar left, QChar right);
QString SetScoreTypeOff(Send send, int index);

// The segments of a character; none when the table lacks it.
std::optional<quint8> MapAlphaNumberValue(QChar character);
std::optional<quint8> MapSuggestOutTable(QChar character);

// These two send nothing.
QByteArray ScoreTypeBody(int slot, quint8 left, quint8 right);
QByteArrayList PlainFrames(const QByteArrayList& bodies);  // three bodies to a frame

// Begin, pool and end in one go: there is one pool.
void BeginPool();
void AddToPool(const QByteArray& body);
QString EndPool();

// Nothing in the app calls this.
QString SetPlayerOffEx(int index);  // sign, number and score

}  // namespace GameBox
