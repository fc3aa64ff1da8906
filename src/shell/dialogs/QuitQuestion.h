#pragma once

void AskToQuit();  // where back leads nowhere else
