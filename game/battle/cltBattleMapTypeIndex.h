#pragma once

#include <cstdint>

class cltBattleMapTypeIndex
{
public:
    bool Load();
    int32_t FindIndex(const char16_t* name) const; // -1 none
    const char16_t* GetName(int32_t index) const;
    bool IsForRandomPick(int32_t index) const;
    int32_t GetCount() const;
};
