/*
 * Collects characteristics in a tree of device, service and characteristic, creating missing
 * levels on the way.
 */
#include "board/link/BluetoothInfomation.h"
#include "remoting/Log.h"

template <class Record>
static Record& FindOrAdd(QList<Record>& records, const QString& id) {
  const auto found = std::ranges::find(records, id, &Record::Id);
  // The reference points into the list and holds only until that list changes.
  return found != records.end() ? *found : records.emplace_back(Record{id});
}

void BluetoothInfomation::AddCharacteristic(const QString& address, const QString& service, const QString& characteristic) {
  auto& known = FindOrAdd(FindOrAdd(Devices, address).Services, service).Characteristics;
  // A repeated characteristic is logged, not added twice.
  if (std::ranges::count(known, characteristic, &BluetoothCharacteristicInfomation::Id) == 0)
    return known.append({characteristic});
  Remoting::Log::WriteInfo(QString("Repeat the characteristic. %1 %2 %3").arg(address, service, characteristic));
}
