#pragma once

#include <cstdint>

// What a person has found out about the monsters: four lists of kinds.
class cltMonsterBook
{
public:
    static constexpr int32_t kLists = 4, kBits = 3200;

    bool Test(int32_t kind, int32_t list) const;
    void Set(int32_t kind, int32_t list, bool on);
    int32_t GetGrade(int32_t kind) const; // the highest list that it and all lower ones hold; -1 none
    float GetCompletion() const;          // percent
    static const char16_t* GetListTitle(int32_t list);
    void Reset() { *this = cltMonsterBook(); }

private:
    uint32_t words[kLists][kBits / 32] = {};
};
