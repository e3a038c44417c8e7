// What a click on a townsman opens: the talk, the shop, the board that belongs to his kind.
#pragma once

#include "game/char/CharCommand.h"

#include <cstdint>

inline constexpr int8_t kClickOnNpc = 14;

CharCommand MakeNpcClick(int32_t slot);
void OnNpcClicked(int32_t slot); // of the character manager
