// How a party shares what the fallen leave: 0 to 2.
#pragma once

#include "ui/DialogForm.h"

inline constexpr int32_t kPartyModes = 3;

constexpr TextId PartyModeName(int32_t mode) { return InterfaceText(405 + mode); }
constexpr TextId PartyModeExplanation(int32_t mode) { return InterfaceText(408 + mode); }
constexpr bool IsPartyMode(int32_t mode) { return mode >= 0 && mode < kPartyModes; }
