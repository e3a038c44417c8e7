// The small pictures that tell what a letter brings, and who may write to whom.
#pragma once

#include <cstdint>

struct CDUIListBoxItem;

constexpr bool IsSpecialPost(int32_t kind) { return kind == 15 || kind == 16; } // its things are taken elsewhere
void MarkPost(CDUIListBoxItem& row, int32_t column, int32_t kind, bool hasItem, bool hasMoney); // and the next column
void MarkPost(CDUIListBoxItem& row, int32_t column, int32_t picture);
// Who is new here writes only to those whom he knows, unless he has rested well. False: he was told.
bool MayWriteTo(const char16_t* name);
