// What stands around the lottery's board: the frame that covers the screen, a curtain when there are new prizes, and
// the prize that was won.
#pragma once

#include "core/WindowId.h"

#include <cstdint>

inline constexpr WindowId kPandoraFrameDlg{ 877 }, kPandoraRewardDlg{ 879 }, kPandoraCurtainDlg{ 880 };

void ShowPandoraReward(int32_t unique, int32_t count, int32_t grade);
