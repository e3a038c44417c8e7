// All villages, by their number 1..109.
#pragma once

#include "game/town/cltVillageInfo.h"

#include <cstdint>
#include <map>
#include <memory>
#include <vector>

class cltVillageManager
{
public:
    static constexpr int32_t kMaxVillages = 110;

    bool LoadVillage();

    cltVillageInfo* GetVillageInfo(int32_t village) const; // null when it is not loaded
    const char16_t* GetVillageName(int32_t village) const; // null likewise
    uint8_t GetVillageByte(int32_t village) const;         // 1: is a village that may be entered
    int32_t GetVillageUniqueAt(int32_t position) const;    // -1 when there is none
    int32_t FindVillageByName(const char16_t* name) const; // -1 when unknown
    int32_t FindNearestVillage(int32_t outerMap, int32_t x, int32_t y) const;
    int32_t GetRandomVillage() const; // 0 when there is none
    bool IsStructureNeeded(int32_t village, int32_t structureKind) const;

    static int32_t FindNationByKeyword(const char16_t* keyword);        // 0 when unknown
    static int32_t FindStructureKindByKeyword(const char16_t* keyword); // 0 when unknown

    void SetVillagePosition(int32_t village, int32_t outerMap, int32_t villageMap, int32_t x, int32_t y);

private:
    bool LoadVillageNeedStrInfo();

    std::map<int32_t, std::unique_ptr<cltVillageInfo>> villages;
    std::vector<int32_t> uniques; // ascending
};

cltVillageInfo* FindVillageHere(); // where the player's hero stands; null outside
