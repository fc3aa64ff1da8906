#pragma once
#include <QSGNode>
#include <vector>
#include "ui/dartboard/Sector.h"

class QQuickWindow;

// Draws sectors with a GPU and without. `old` is the node that it gave for them before, or none.
QSGNode* DrawSectors(QSGNode* old, QQuickWindow& window, const std::vector<Sector>& sectors);
