// The structures villages may have: what they need, and the objects that stand for them on the map.
#pragma once

#include "core/Idle.h"

#include <cstdint>
#include <string>
#include <vector>

struct VillageStructure
{
    static constexpr size_t kUnits = 15;
    struct Unit
    {
        int32_t x = 0, y = 0;
        int32_t fieldObject = 0;
        uint8_t keySwitch = 0;
    };

    int32_t id = 0;
    int32_t rank = -1;          // its kind; -1 for an unknown one
    Idle<int32_t> villageLevel; // that it needs
    int32_t money = 0;
    bool isDestroyable = false;
    int16_t textForm = 0;
    std::u16string name;
    std::vector<Unit> units;
};

class cltVillageStructureSet
{
public:
    static constexpr size_t kStructures = 100;

    cltVillageStructureSet(); // reads the list and a file for each

    const VillageStructure* GetStructure(int32_t index) const
    {
        return uint32_t(index) < structures.size() ? &structures[index] : nullptr;
    }
    int32_t FindStructureIndex(int32_t id) const; // -1
    int32_t GetStructureRank(int32_t id) const;   // 0 when there is none
    bool GetStructureNameByRank(int32_t rank, char16_t* out, size_t capacity) const;

private:
    void ReadStructureListFile();
    void ReadOneStructureFile(const std::u16string& path);

    std::vector<VillageStructure> structures;
};
