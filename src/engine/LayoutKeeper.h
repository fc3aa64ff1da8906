#pragma once
#include <QQuickItem>

// A layout still knows children that are gone, until the next frame. If its size changes before that, it reads them, and
// the app ends. So it forgets them before anything is freed.
class LayoutKeeper : public QObject {
public:
  explicit LayoutKeeper(QQuickItem* root);

protected:
  bool eventFilter(QObject* receiver, QEvent* event) override;

private:
  void BringUpToDate();

  QQuickItem* root;
};
