#pragma once
#include <QStringList>

class QQuickItem;

// A line for each text that lies outside the screen, is cut by a clipping item, or lies over another text, and for each
// of the app's own that ends in three dots.
// What is covered, faded out, or scrolled aside in a list doesn't count.
QStringList Misfits(QQuickItem* screen);
