// The battlefield's tables.
#pragma once

#include <cstdint>

struct BFHallEntry;
struct BFObjectInfo;
struct BFProduct;
struct BFUpgradeTable;

class BattlefieldData
{
public:
    BFObjectInfo* GetObjectInfo(int32_t index) const;
    BFHallEntry* GetHall(int32_t index) const;
    BFHallEntry* FindHall(int32_t id) const;
    int32_t ListMonsterMaps(int32_t kind, int32_t* maps, int32_t max) const;
    BFProduct* GetProduct(int32_t index) const;
    BFUpgradeTable* GetUpgradeTable(int32_t number) const;
    int32_t GetRevision(int32_t index) const;
    int32_t GetAffinity(int32_t column, int32_t row, int32_t element) const;
};

// Percent by which units of one entry differ: value 0 defence, 1 life.
int32_t GetUnitRevision(int32_t entry, int32_t value);
