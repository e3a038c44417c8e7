// The pages of the hall for windows that show who waits there while the hall itself stays closed.
#pragma once

#include <cstdint>

void AskForHallPages(uint8_t last); // from the first
bool TakeAwaitedHallPage();         // false: the hall itself has asked for it
