#pragma once

#include <cstdint>

class cltItemManagerCommon;
struct NPCShop;

// What NPCs sell, and the price that the server last told.
class cltNPCItemInfo
{
public:
    explicit cltNPCItemInfo(cltItemManagerCommon* items) : items(items) {}

    void Create();
    int64_t GetProductPrice(int32_t unique) const; // -1 none
    int64_t FindTradePrice(int32_t unique) const;
    void SetCachedPrice(int32_t unique, int32_t value, int64_t price);
    NPCShop* GetShop(int32_t i); // 0..29

private:
    cltItemManagerCommon* items;
};
