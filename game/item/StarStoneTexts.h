// What the star stones in an item's sockets add, and how their options read.
#pragma once

#include <cstdint>

class cltItem;

int32_t GetStarStoneOptionAmount(const cltItem& item, int32_t kind); // 0 to 27
int32_t GetStarStoneOptionTextId(int32_t kind);
void MakeStarStoneOptionText(const int32_t* values, char16_t* text, int32_t size, bool tags, const cltItem& item);
bool MakeSocketText(const cltItem& item, char16_t* text, int32_t size, bool tags);
int32_t ApplyStarStoneBonus(const cltItem& item, int32_t base, int32_t group, int32_t flatKind, int32_t percentKind);
float GetBalanceScale(int32_t group);
