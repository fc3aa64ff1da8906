/*
 * Sends one mail by SMTP in steps that wait without blocking the app. Send owns the connection and
 * runs Talk, which holds the whole conversation: Ask writes a line and judges the reply, and Await
 * waits for the socket with a time limit. A failure at any point is thrown by Fail and ends in
 * Send, which turns it into the status text. The members socket and reply belong to the one
 * conversation that is under way.
 */
#include "diagnostics/report/SmtpMail.h"
#include <QFileInfo>
#include "engine/Clock.h"
#include "engine/Files.h"
#include "shell/Deployment.h"

namespace {

// The usual port for handing in mail, where the talk begins unencrypted and STARTTLS changes it to
// TLS.
constexpr int submissionPort = 587;
constexpr double patience = 30;  // seconds for each reply
// These 65536 bytes limit both the socket's buffer and the collected reply, so an endless answer
// can't fill the memory.
constexpr qsizetype longestReply = 64 << 10;

[[noreturn]] void Fail(const QString& why) { throw std::runtime_error(why.toStdString()); }

QString HeaderSetting(const QString& name) {
  const QString text = Deployment::Text(name);
  // Headers end at a line break, so one inside a setting would begin a header of its own.
  if (text.contains('\r') || text.contains('\n')) Fail(name + " holds a line break");
  return text;
}

// A setting lists them with commas.
QByteArrayList Addresses(const QString& name) {
  static const QRegularExpression form(R"(^[^\s<>@]+@[^\s<>@]+$)");
  QByteArrayList addresses;
  // Empty parts between commas are skipped, but a part of blanks alone fails the check. An empty
  // setting gives an empty list, which Talk refuses for sender and recipient and accepts for
  // copies.
  for (const QString& address : HeaderSetting(name).split(',', Qt::SkipEmptyParts)) {
    if (!form.match(address.trimmed()).hasMatch()) Fail(name + " holds something that is no address");
    addresses << '<' + address.trimmed().toUtf8() + '>';
  }
  return addresses;
}

// For a header, in pieces that keep its lines short.
QByteArray EncodedWords(const QString& text) {
  // Nine letters take at most 36 bytes, or 48 in Base64. With the 12 signs around them a word has
  // 60, below the 75 that the mail standard allows.
  constexpr qsizetype lettersPerWord = 9;
  // Counting whole code points keeps a cut from splitting a letter between two words.
  const QList<uint> letters = text.toUcs4();
  QByteArrayList words;
  for (qsizetype at = 0; at < letters.size(); at += lettersPerWord) {
    const std::u32string piece(letters.begin() + at, letters.begin() + std::min(at + lettersPerWord, letters.size()));
    words << "=?UTF-8?B?" + QString::fromStdU32String(piece).toUtf8().toBase64() + "?=";
  }
  return words.join("\r\n ");
}

// No line of Base64 can be taken for the boundary, or for the dot that ends the mail.
QByteArray Section(const QByteArray& headers, const QByteArray& content) {
  constexpr qsizetype lineLength = 76;
  const QByteArray encoded = content.toBase64();
  QByteArray section = "--=_next\r\n" + headers + "\r\nContent-Transfer-Encoding: base64\r\n\r\n";
  // 100 bytes become 136 signs, sent as lines of 76 and 60; mid gives just the rest at the end.
  for (qsizetype at = 0; at < encoded.size(); at += lineLength) section += encoded.mid(at, lineLength) + "\r\n";
  return section;
}

QByteArray Attachment() {
  const QString file = HeaderSetting("smtpAttachment");
  // No setting means no attachment, and the mail goes out with its text alone. A file that is
  // named but can't be read stops the mail.
  if (file.isEmpty()) return {};
  const std::optional<QByteArray> content = Files::Read(file);
  if (!content) Fail("the attachment " + file + " can't be read");
  return Section("Content-Type: application/octet-stream\r\nContent-Disposition: attachment; filename*=UTF-8''" +
                     QUrl::toPercentEncoding(QFileInfo(file).fileName()),
                 *content);
}

QByteArray Message(const QByteArray& sender) {
  QByteArrayList headers = {"From: " + EncodedWords(HeaderSetting("smtpFromName")) + ' ' + sender,
                            "To: " + Addresses("smtpTo").join(", "),
                            "Subject: " + EncodedWords(HeaderSetting("smtpSubject")),
                            "Date: " + QDateTime::currentDateTime().toString(Qt::RFC2822Date).toLatin1(),
                            "X-Priority: 1",
                            "Importance: high",
                            "MIME-Version: 1.0",
                            "Content-Type: multipart/mixed; boundary=\"=_next\""};
  // The recipients of smtpBcc appear in no header; Talk names them to the server only.
  if (const QByteArrayList copies = Addresses("smtpCc"); !copies.isEmpty()) headers << "Cc: " + copies.join(", ");
  return headers.join("\r\n") + "\r\n\r\n" +
         Section("Content-Type: text/plain; charset=UTF-8", Deployment::Text("smtpBody").toUtf8()) + Attachment() +
         "--=_next--\r\n";
}

}  // namespace

void SmtpMail::ListControls() {
  Group("The mail of the settings smtp…", 1);
  Button("EmailAction", "Send", [this] { EmailAction(); });
  ReadOut("status", "Status");
}

void SmtpMail::EmailAction() {
  // A second press during sending does nothing, as two runs would share socket and reply.
  if (!IsRunning("Send")) StartSteps("Send", Send());
}

Steps SmtpMail::Send() {
  const RealTimeHold hold;
  QSslSocket link;
  // Without a valid certificate the link never becomes encrypted, and Talk fails before account or
  // mail is sent.
  link.setPeerVerifyMode(QSslSocket::VerifyPeer);
  link.setReadBufferSize(longestReply);
  socket = &link;
  SetText("status", "Sending");
  try {
    co_await Talk();
    SetText("status", "The mail is sent");
  } catch (const std::runtime_error& error) {
    SetText("status", QString("No mail is sent: ") + error.what());
  }
  qInfo().noquote() << "EmailAction:" << Status();
}

Steps SmtpMail::Talk() {
  const QString host = Deployment::Text("smtpHost");
  const QByteArrayList senders = Addresses("smtpFrom");
  // Settings are checked and the message is built before connecting, so a mistake there costs no
  // half-finished conversation.
  if (host.isEmpty() || senders.size() != 1 || Addresses("smtpTo").isEmpty()) Fail("smtpHost, smtpFrom and smtpTo must be set");
  const QByteArrayList recipients = Addresses("smtpTo") + Addresses("smtpCc") + Addresses("smtpBcc");
  const QByteArray message = Message(senders.first());

  socket->connectToHost(host, Deployment::Number("smtpPort", submissionPort));
  // The empty line sends nothing and takes the server's greeting, which must come before the first
  // command.
  co_await Ask("", '2');
  co_await Ask("EHLO localhost", '2');
  co_await Ask("STARTTLS", '2');
  // Bytes already waiting here came unencrypted and would later be read as if TLS had protected
  // them.
  if (socket->bytesAvailable() > 0) Fail("the server went on in the clear");
  socket->startClientEncryption();
  co_await Await(&QSslSocket::isEncrypted);
  // What the server offered before TLS no longer counts. SignIn looks for the ways to sign in
  // within this second reply.
  co_await Ask("EHLO localhost", '2');
  co_await SignIn();
  co_await Ask("MAIL FROM:" + senders.first(), '2');
  for (const QByteArray& recipient : recipients) co_await Ask("RCPT TO:" + recipient, '2');
  co_await Ask("DATA", '3');
  // The message ends with a line break. The dot and the break that Ask adds complete the line that
  // closes the mail.
  co_await Ask(message + '.', '2');
  socket->write("QUIT\r\n");
  // The mail is accepted by now, so no reply to QUIT is awaited. The flush pushes it out before
  // Send lets the socket go.
  socket->flush();
}

Steps SmtpMail::SignIn() {
  const QByteArray account = Deployment::Text("smtpAccount").toUtf8(), password = Deployment::Text("smtpPassword").toUtf8();
  // No account means a server that takes mail without signing in.
  if (account.isEmpty()) co_return;
  // PLAIN needs a single exchange; its first field, before the first zero byte, stays empty.
  // Otherwise LOGIN asks for account and password one by one.
  if (reply.contains("PLAIN")) co_return co_await Ask("AUTH PLAIN " + ('\0' + account + '\0' + password).toBase64(), '2');
  co_await Ask("AUTH LOGIN", '3');
  co_await Ask(account.toBase64(), '3');
  co_await Ask(password.toBase64(), '2');
}

// Of a refusal only the code is told: its words may repeat what was sent.
Steps SmtpMail::Ask(QByteArray line, char success) {
  if (!line.isEmpty()) socket->write(line + "\r\n");
  reply.clear();
  QByteArray last;
  // A dash after the code announces another line: 250-SIZE goes on and 250 OK ends the reply. All
  // lines are collected, but the last one decides.
  do {
    co_await Await(&QSslSocket::canReadLine);
    reply += last = socket->readLine();
  } while (last.mid(3, 1) == "-" && reply.size() < longestReply);
  if (!last.startsWith(success)) Fail("the server answers " + QString::fromLatin1(last.left(3)));
}

Steps SmtpMail::Await(bool (QSslSocket::*isDone)() const) {
  isLate = false;
  // The timer of the wait before may still run and would cut this one short.
  CancelCall("Patience");
  CallLater("Patience", patience, [this] { isLate = true; });
  co_await Until([&] { return (socket->*isDone)() || socket->state() == QAbstractSocket::UnconnectedState || isLate; });
  // The condition is asked once more before failing, so a reply that came together with the end of
  // the connection still counts.
  if (!(socket->*isDone)()) Fail(isLate ? "the server doesn't answer" : socket->errorString());
}
