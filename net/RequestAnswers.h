// What answers a request, for whoever waits for it.
#pragma once

#include <cstdint>

bool IsAwaited(uint16_t request);                  // false: it may be sent again at once
uint16_t GetOwnAnswer(uint16_t request);           // the message of the same name; 0: none
bool IsAnswer(uint16_t message, uint16_t request); // without one, all that does not come by itself
