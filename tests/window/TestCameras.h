#pragma once
#include <QStringList>

// Two cameras for a machine that has none, as GStreamer would find them.
namespace TestCameras {

// What each of them is made of, in GStreamer's words. Before the first look at the cameras.
void PlugIn(const QStringList& elements);
int CountOpen();  // of those whose light would be on

}  // namespace TestCameras
