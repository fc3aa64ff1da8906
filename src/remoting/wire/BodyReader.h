#pragma once
#include <QByteArrayView>
#include <stdexcept>

namespace Remoting {

struct DeserializeException : std::runtime_error {
  using runtime_error::runtime_error;
};

// No mistake in a package, but more than any sound peer asks for: it loses its link.
struct ExcessException : DeserializeException {
  using DeserializeException::DeserializeException;
};

// Walks through bytes that a peer has sent. Whatever doesn't fit them is a DeserializeException.
class BodyReader {
public:
  // Elements at their default aren't written, so a body may hold this many more of them than it has bytes.
  static constexpr quint64 spareElements = 1024;
  static constexpr qsizetype maxArguments = 32;

  static void LimitArguments(qsizetype count);

  explicit BodyReader(QByteArrayView body) : rest(body), elementsLeft(spareElements + body.size()) {}

  quint64 Number();
  qsizetype NumberBelow(quint64 end);
  qsizetype ArrayLength();
  QByteArrayView Bytes(quint64 count);

private:
  QByteArrayView rest;
  quint64 elementsLeft;
};

}  // namespace Remoting
