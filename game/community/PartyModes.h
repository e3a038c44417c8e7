// How a party shares what the fallen leave: 0 to 2. Any other kind has no text.
#pragma once

#include "game/common/TextId.h"

inline constexpr int32_t kPartyModes = 3;

constexpr bool IsPartyMode(int32_t kind) { return kind >= 0 && kind < kPartyModes; }

constexpr TextId GetKindTitleText(int32_t kind) { return IsPartyMode(kind) ? InterfaceText(405 + kind) : TextId(); }

constexpr TextId GetKindDescriptionText(int32_t kind)
{
    return IsPartyMode(kind) ? InterfaceText(408 + kind) : TextId();
}
