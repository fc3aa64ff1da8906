/*
 * Checks the Bluetooth driver from start-up to lost links by giving the mocked service commands
 * and reading what the driver reports. Hear() turns the driver's signals into lines such as
 * "connect: Success", and Answers() runs the event loop until enough of them have come, then hands
 * them over and empties the list. A test therefore has to collect the answers of one step before
 * it begins the next, or they turn up in the wrong comparison. The last test does without the
 * fixture's driver and uses the general central, whose progress it follows by a signal and the
 * log.
 */
#include <gmock/gmock.h>
#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QThread>
#include "board/link/BluetoothInfomation.h"
#include "engine/App.h"
#include "engine/bluetooth/BLEController.h"
#include "engine/bluetooth/BluetoothLE.h"
#include "support/Bluez.h"
#include "support/Printers.h"

namespace {

using testing::ElementsAre;

// The real driver against a mock of the system's Bluetooth service, in real time.
class QtBluetooth : public testing::Test {
protected:
  void SetUp() override {
    // Controller() has to be called while makeDriver is empty to give the real driver. The
    // simulated one is put back at once, as makeDriver is static and outlives this test.
    const auto simulated = std::exchange(BLEController::makeDriver, nullptr);
    driver = &owner.Controller();
    BLEController::makeDriver = simulated;
    Hear(&IBLEController::DidInitialize, "initialise");
    Hear(&IBLEController::DidCompletePeripheralScan, "scan");
    Hear(&IBLEController::DidConnect, "connect");
    Hear(&IBLEController::DidDisconnect, "disconnect");
    Hear(&IBLEController::DidReceiveData, "data");
    Hear(&IBLEController::DidReadRSSI, "signal");
  }

  QString Scan() {
    driver->ScanForPeripherals();
    // The answer is dropped, so a failed scan is noticed only by the list that comes back.
    Answers();
    return driver->GetListOfDevices().join(", ");
  }

  // Of two boards in reach, this one has been connected.
  void LoseKite7() {
    bluez.Do("plug in");
    bluez.Do("neighbour");
    // A failed ASSERT leaves only this helper; the calling test goes on.
    ASSERT_EQ(Scan(), "Kite 1, Kite 7");
    driver->ConnectPeripheralAtIndex(1);
    ASSERT_THAT(Answers(), ElementsAre("connect: Success"));
    bluez.Do("hang up");
    ASSERT_THAT(Answers(), ElementsAre("disconnect: Success"));
  }

  void Hear(void (IBLEController::*signal)(const QString&), const std::string& what) {
    // No receiver is named, so the connection lasts as long as the driver, and the lambda writes
    // to this fixture for all that time.
    QObject::connect(driver, signal, [this, what](const QString& text) { answers.push_back(what + ": " + text.toStdString()); });
  }

  std::vector<std::string> Answers(size_t count = 1) {
    // Returns at once if enough answers are waiting, and after 30 seconds with whatever there is.
    // Surplus answers are returned too, so ElementsAre also catches a signal nobody expected.
    for (const QDeadlineTimer limit(30000); answers.size() < count && !limit.hasExpired(); QThread::msleep(5)) {
      QCoreApplication::processEvents();
      App::Get().BeforeDrawing();
    }
    return std::exchange(answers, {});
  }

  // Members are destroyed from the last to the first: the owner goes before the answers its driver
  // may still add to, and before the mocked service.
  Bluez bluez;
  std::vector<std::string> answers;
  BLEController owner;
  IBLEController* driver = nullptr;
};

// Each needs a process of its own, because Qt connects to the system bus only once.
TEST_F(QtBluetooth, FindsABoardTalksToItAndNoticesWhenItIsGone) {
  driver->InitBLEFramework("scan_mode_b");
  ASSERT_THAT(Answers(), ElementsAre("initialise: No Bluetooth adapter"));

  bluez.Do("plug in");
  driver->InitBLEFramework("scan_mode_b");
  ASSERT_THAT(Answers(), ElementsAre("initialise: Success"));
  driver->ScanForPeripherals();
  ASSERT_THAT(Answers(), ElementsAre("scan: Success"));
  ASSERT_EQ(driver->GetListOfDevices(), QStringList{"Kite 7"});
  EXPECT_EQ(driver->GetScanMode(), "scan_mode_b");

  driver->ConnectPeripheralAtIndex(0);
  ASSERT_THAT(Answers(), ElementsAre("connect: Success"));
  EXPECT_EQ(driver->GetUUID(), "11:22:33:44:55:66");
  driver->GetRSSI();
  EXPECT_THAT(Answers(), ElementsAre("signal: -79"));
  // These 22 bytes come back in two pieces, 20 and 2, hence the two answers below.
  driver->SendData(QByteArray(20, 1) + "\x54\xff");
  EXPECT_THAT(Answers(2), ElementsAre("data: " + IBLEController::HexText(QByteArray(20, 1)).toStdString(), "data: 54 FF"));

  bluez.Do("hang up");
  EXPECT_THAT(Answers(), ElementsAre("disconnect: Success"));
  EXPECT_FALSE(driver->IsDeviceConnected());

  // No new scan is needed: the list outlasts the lost connection.
  driver->ConnectPeripheralAtIndex(0);
  ASSERT_THAT(Answers(), ElementsAre("connect: Success"));
  bluez.Do("power off");
  driver->InitBLEFramework("scan_mode_b");
  EXPECT_THAT(Answers(2), ElementsAre("disconnect: Success", "initialise: Bluetooth is off"));
}

TEST_F(QtBluetooth, ACrashOfTheServiceIsALostLink) {
  bluez.Do("plug in");
  driver->ScanForPeripherals();
  ASSERT_THAT(Answers(), ElementsAre("scan: Success"));
  driver->ConnectPeripheralAtIndex(0);
  ASSERT_THAT(Answers(), ElementsAre("connect: Success"));

  bluez.Do("crash");
  EXPECT_THAT(Answers(), ElementsAre("disconnect: Success"));
  EXPECT_FALSE(driver->IsDeviceConnected());
  driver->ScanForPeripherals();
  EXPECT_THAT(Answers(), ElementsAre("scan: No Bluetooth adapter"));

  bluez.Do("restart");
  driver->ScanForPeripherals();
  ASSERT_THAT(Answers(), ElementsAre("scan: Success"));
  driver->ConnectPeripheralAtIndex(0);
  EXPECT_THAT(Answers(), ElementsAre("connect: Success"));
}

TEST_F(QtBluetooth, DartsCountAndAreAnsweredWhereverTheBoardReportsThem) {
  // Each text gives service/characteristic/abilities and is also the name under which the board is
  // looked up in the list. The third has its writing and its notifying characteristic in different
  // services.
  const char* layouts[] = {
      "1530/1531/notify/write ffe0/ffe2/write ffe0/ffe1/notify",  // the first is for updates
      "fff0/fff1/notify fff0/fff2/write fff0/fff4/notify",
      "ffe5/ffe9/write ffe0/ffe4/notify",
      "18f0/2af1/write 18f0/2af0/notify",
  };
  bluez.Do("plug in");
  for (const char* layout : layouts) bluez.Do(layout);
  Scan();
  for (const char* layout : layouts) {
    driver->ConnectPeripheralAtIndex(int(driver->GetListOfDevices().indexOf(layout)));
    EXPECT_THAT(Answers(2), ElementsAre("connect: Success", "data: 54 FF")) << layout;
    driver->SendData("\x01");
    EXPECT_THAT(Answers(), ElementsAre("data: 01")) << layout;
    // Starting again while connected drops the link first, which leaves the next layout a clean
    // start.
    driver->InitBLEFramework({});
    EXPECT_THAT(Answers(2), ElementsAre("disconnect: Success", "initialise: Success")) << layout;
  }
}

TEST_F(QtBluetooth, TheListBeginsWithTheBoardConnectedLastUntilItHasRefusedThreeTimes) {
  LoseKite7();
  bluez.Do("refuse");
  for (int refusals = 0; refusals < 3; ++refusals) {
    // Checked after 0, 1 and 2 refusals; only the third moves Kite 7 back.
    EXPECT_EQ(Scan(), "Kite 7, Kite 1") << refusals;
    driver->ConnectPeripheralAtIndex(0);
    EXPECT_THAT(Answers(), testing::Not(ElementsAre("connect: Success")));
  }
  EXPECT_EQ(Scan(), "Kite 1, Kite 7");

  // What is switched off keeps nobody from another try.
  bluez.Do("remember");
  EXPECT_EQ(Scan(), "Kite 1, Kite 7, Kite 0");
}

TEST_F(QtBluetooth, BluetoothThatGoesIsNoFailureOfTheBoardButATimeOutIs) {
  LoseKite7();
  for (const char* interruption : {"power off", "crash"}) {
    // A silent board leaves the connection pending, so that the interruption strikes in the middle
    // of it.
    bluez.Do("fall silent");
    ASSERT_EQ(Scan(), "Kite 7, Kite 1") << interruption;
    driver->ConnectPeripheralAtIndex(0);
    bluez.Do(interruption);
    EXPECT_THAT(Answers(), testing::Not(ElementsAre("connect: Success")));
    // The QByteArray makes this a comparison of the letters; two plain pointers would be compared
    // by address.
    bluez.Do(interruption == QByteArray("crash") ? "restart" : "power on");
  }
  bluez.Do("neighbour");
  bluez.Do("fall silent");
  ASSERT_EQ(Scan(), "Kite 7, Kite 1");
  driver->ConnectPeripheralAtIndex(0);
  EXPECT_EQ(Scan(), "Kite 1, Kite 7");
}

TEST_F(QtBluetooth, KeptToOneBoardItFindsNoOther) {
  LoseKite7();
  driver->KeepTo("11:22:33:44:55:66");
  EXPECT_EQ(Scan(), "Kite 7");
  driver->KeepTo("11:22:33:44:55:77");
  EXPECT_EQ(Scan(), "");
  driver->KeepTo({});
  EXPECT_EQ(Scan(), "Kite 7, Kite 1");
}

TEST_F(QtBluetooth, TheGeneralCentralListsADevicesCharacteristicsAndHearsItsEcho) {
  // Static because a message handler is a plain function pointer, so its lambda can't capture
  // anything.
  static QStringList logged;
  const auto earlier = qInstallMessageHandler([](QtMsgType, const QMessageLogContext&, const QString& line) { logged << line; });
  const auto simulated = std::exchange(BLEController::makeDriver, nullptr);
  const auto await = [](auto isDone) {
    for (const QDeadlineTimer limit(30000); !isDone() && !limit.hasExpired(); QThread::msleep(5))
      QCoreApplication::processEvents();
    // EXPECT rather than ASSERT: after a time-out the test still reaches its end, where the driver
    // maker and the message handler are put back.
    EXPECT_TRUE(isDone()) << logged.join('\n').toStdString();
  };
  BluetoothLE bluetooth;
  BluetoothInfomation records;
  int found = 0;
  QObject::connect(&bluetooth, &BluetoothLE::CharacteristicFound, [&](auto address, auto service, auto characteristic) {
    // Adding each one twice must not list it twice: three finds have to give 1 and 2
    // characteristics, not 2 and 4.
    for (int twice = 0; twice < 2; ++twice) records.AddCharacteristic(address, service, characteristic);
    ++found;
  });
  bluez.Do("plug in");
  bluetooth.InitializeCentral();
  bluetooth.ScanForPeripherals({});
  await([&] { return !bluetooth.DiscoveredDeviceList().isEmpty(); });
  bluetooth.StopScan();
  bluetooth.Connect("11:22:33:44:55:66");
  await([&] { return found == 3; });
  QList<qsizetype> counts;
  for (const auto& service : records.Devices.value(0).Services) counts << service.Characteristics.size();
  EXPECT_THAT(counts, testing::UnorderedElementsAre(1, 2));

  bluetooth.Subscribe("FFE0", "FFE1", true);
  bluetooth.WriteCharacteristic("FFE0", "FFE2", "\x01\x02");
  await([] { return logged.contains("Bluetooth LE: received 01 02"); });
  BLEController::makeDriver = simulated;
  qInstallMessageHandler(earlier);
}

}  // namespace
