#pragma once

#include <cstdint>

class CDUIImageStatic;

// Cut the item mall's icons and ribbons out of their sheets.
void SetItemMallImage(int32_t icon, CDUIImageStatic* image);
bool SetItemMallRibbon(const char16_t* text, CDUIImageStatic* image);
