#pragma once

#include <cstdint>

// What a character has given to the item collection, and the bonuses it earns.
class ItemCollectState
{
public:
    bool RegisterItem(int32_t unique, int32_t grade, bool given);
    bool RemoveItem(int32_t unique, int32_t grade);
    void SetRememberedGrade(int32_t unique, int32_t grade);
    void Recompute();
    void ResetAndRecompute();
    int32_t GetBonus(int32_t attackClass, int32_t kind) const; // attack class 0..3, kind 0..17
};
