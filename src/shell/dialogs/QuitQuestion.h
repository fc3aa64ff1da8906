#pragma once

class QObject;

void AskToQuit(QObject* screen);  // where back leads nowhere else
