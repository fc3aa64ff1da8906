#include "engine/media/Album.h"
#include <QDir>
#include <QFileInfo>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickWindow>
#include <QStandardPaths>
#include <QThreadPool>
#include "engine/App.h"
#include "engine/Clock.h"
#include "engine/media/Pictures.h"

namespace {

constexpr PictureLimits ofPhoneCameras{.bytes = 256 << 20, .pixels = 256'000'000, .longerSide = Album::MaxSize};

QThreadPool& Readers() {
  static QThreadPool* readers = new QThreadPool(qApp);
  return *readers;
}

QImage Decode(const QString& pathOrBase64, PictureFault& fault) {
  QFile file(pathOrBase64);
  if (!QFileInfo(file).isFile()) return Pictures::Decode(QByteArray::fromBase64(pathOrBase64.toLatin1()), ofPhoneCameras, &fault);
  file.open(QIODevice::ReadOnly);
  return Pictures::Decode(file, ofPhoneCameras, &fault);
}

// Where a user's pictures are; a dialog left to itself shows the folder that the app was started in.
QUrl FirstFolder() {
  const QString pictures = QStandardPaths::writableLocation(QStandardPaths::PicturesLocation);
  return QUrl::fromLocalFile(QFileInfo::exists(pictures) ? pictures : QDir::homePath());
}

}  // namespace

// The dialog's module is loaded with its first use.
void Album::Open() {
  if (Clock::IsSimulated()) return simulatedChoice.isEmpty() ? emit cancelled() : Read(simulatedChoice);
  if (!dialog) {
    QQmlComponent component(qmlEngine(this));
    component.setData("import QtQuick.Dialogs\nFileDialog { nameFilters: ['JPEG, PNG (*.jpg *.jpeg *.png *.JPG *.PNG)'] }", {});
    dialog = component.createWithInitialProperties(
        {{"parentWindow", QVariant::fromValue<QWindow*>(Item()->window())}, {"currentFolder", FirstFolder()}});
    if (!dialog) return qCritical("The album can't be opened: %s", qPrintable(component.errorString()));
    dialog->setParent(this);
    connect(dialog, SIGNAL(accepted()), this, SLOT(OnAccepted()));
    connect(dialog, SIGNAL(rejected()), this, SLOT(OnRejected()));
  }
  isOpen = true;
  QMetaObject::invokeMethod(dialog, "open");
}

void Album::Close() {
  const bool wasOpen = isOpen;
  isOpen = false;
  isReading = false;
  if (wasOpen) QMetaObject::invokeMethod(dialog, "close");
}

void Album::OnAccepted() {
  Read(dialog->property("selectedFile").toUrl().toLocalFile());
  isOpen = false;
}

void Album::OnRejected() {
  if (!isOpen) return;
  isOpen = false;
  emit cancelled();
}

void Album::Read(const QString& pathOrBase64) {
  isReading = true;
  const auto deliver = Bound([this, read = ++lastRead](const QImage& picture, PictureFault fault) {
    if (!isReading || read != lastRead) return;
    picture.isNull() ? emit refused(fault) : emit picked(picture);
    isReading = false;
  });
  Readers().start([=] {
    PictureFault fault = PictureFault::None;
    const QImage picture = Decode(pathOrBase64, fault);
    App::Get().Post(std::bind_front(deliver, picture, fault));
  });
}

void Album::WaitForReaders() { Readers().waitForDone(); }
