/*
 * Bytes gather in unread until whole frames can be cut from its front. Read calls ReadFrame until
 * it gives 0, then drops the used bytes in one step and leaves the rest for the next call. A
 * DeserializeException ends reading for good, since the next frame's start is no longer known, but
 * packages appended before it stay.
 */
#include "remoting/wire/PackageReader.h"
#include "remoting/Log.h"
#include "remoting/wire/Packages.h"
#include "remoting/wire/Serializer.h"

namespace Remoting {

template <class Package>
void PackageReader<Package>::Read(const QByteArray& bytes, std::deque<Package>& packages) {
  if (hasFailed) return;
  unread.append(bytes);
  try {
    qsizetype done = 0;
    while (const qsizetype size = ReadFrame(QByteArrayView(unread).sliced(done), packages)) done += size;
    unread.remove(0, done);
  } catch (const DeserializeException& failure) {
    Log::WriteDebug(QString("read package error %1").arg(failure.what()));
    hasFailed = true;
    unread.clear();
  }
}

// The frame's size, or 0 while a part of it is missing.
template <class Package>
qsizetype PackageReader<Package>::ReadFrame(QByteArrayView bytes, std::deque<Package>& packages) const {
  quint64 length = 0;
  const int head = Varint::BufferToNumber(bytes, length);
  if (head == 0) return 0;
  // A malformed number gives a negative head and leaves length at 0, so this check has to come
  // before head is used.
  if (length == 0 || length > maxBodyBytes) throw DeserializeException("A frame's length is malformed, 0 or beyond the limit.");
  if (quint64(bytes.size() - head) < length) return 0;
  packages.push_back(serializer.Deserialize<Package>(bytes.sliced(head, qsizetype(length))));
  return head + qsizetype(length);
}

template class PackageReader<RequestPackage>;
template class PackageReader<ResponsePackage>;

}  // namespace Remoting
