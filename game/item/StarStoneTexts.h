// What the star stones in an item's sockets add, and how their options read.
#pragma once

#include <cstdint>

class cltItem;
struct StarStoneRecord;

int32_t GetStarStoneOptionAmount(const cltItem& item, int32_t kind); // 0 to 27; 0 for a broken item
int32_t GetStarStoneOptionTextId(int32_t kind);                      // of the item help; 0: shown nowhere
// With an item: also what its percentages make of that one.
void MakeStarStoneOptionText(
    const StarStoneRecord& stone, char16_t* text, int32_t size, bool tags, const cltItem* item = nullptr);
bool MakeSocketText(const cltItem& item, char16_t* text, int32_t size, bool tags); // of every open socket
int32_t ApplyStarStoneBonus(const cltItem& item, int32_t base, int32_t group, int32_t flatKind, int32_t percentKind);
float GetBalanceScale(int32_t group);
