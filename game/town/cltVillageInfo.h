// One village: where it lies, what is built there and how it fares.
#pragma once

#include "game/item/cltItem.h"

#include <array>
#include <cstddef>
#include <cstdint>

struct VillageStructures;

struct TradingPostRow // a trade good; the item's count is the stock
{
    int64_t GetBasePrice() const; // 0 for an unknown item
    int64_t GetPrice() const;     // half to one and a half times that, by what is left

    cltItem item;
    int32_t value = 0;
    int32_t referenceStock = 0;
};
static_assert(sizeof(TradingPostRow) == 64);

class cltVillageInfo
{
public:
    static constexpr int32_t kSites = 9;
    static constexpr int32_t kStructureKinds = 50;
    static constexpr int32_t kListed = 50;
    static constexpr int32_t kTradingRows = 12;

    struct Gate
    {
        int32_t outerMap = 0, villageMap = 0, x = 0, y = 0;
    };
    struct Development
    {
        int32_t population = 0, food = 0;
        int32_t values[5] = {};
    };
    struct ListedStructure
    {
        int16_t x = 0, y = 0, kind = 0; // 0: free
    };
    static_assert(sizeof(ListedStructure) == 6);

    int32_t GetUnique() const { return unique; }
    const char16_t* GetName() const { return name; }
    int32_t GetNation() const { return nation; }
    const Gate& GetGate() const { return gate; }
    Development& GetDevelopment() { return development; }
    const Development& GetDevelopment() const { return development; }

    bool IsEnabled() const { return enabled; }
    void SetEnabled(bool on) { enabled = on; }
    bool GetFlagA() const { return flagA; }
    bool GetFlagB() const { return flagB; }
    void SetFlagB(bool on) { flagB = on; }
    bool GetFlagC() const { return flagC; }
    int32_t GetValueD() const { return valueD; }
    int32_t GetValueE() const { return valueE; }

    int32_t GetVillagePoint() const; // 0..100
    bool BuildDevelopmentText(char16_t* out, size_t capacity) const;

    void SetStructures(const VillageStructures& told); // all that follows, and the development

    // Nine building sites; a kind stands at most once.
    int32_t GetSite(int32_t site) const { return site >= 0 && site < kSites ? sites[site] : 0; }
    bool HasSiteKind(int32_t kind) const;
    bool PlaceSite(int32_t kind, int32_t site);
    bool RemoveSite(int32_t site);
    bool IsBuilt(int32_t structureIndex) const; // by its place in the structure table

    // What else stands there.
    void ResetEntries() { listed = {}; }
    std::array<ListedStructure, kListed>& GetListed() { return listed; }
    int32_t GetListedKind(int32_t position) const
    {
        return position >= 0 && position < kListed ? listed[position].kind : 0;
    }
    bool HasListedKind(int32_t kind) const;
    int32_t CountListed() const;
    const ListedStructure* GetRandomListed() const;
    void SumSites(int32_t (&sums)[5]) const;
    void SumSites(int32_t (&sums)[8]) const;

    TradingPostRow* GetTradingRow(int32_t row) { return row >= 0 && row < kTradingRows ? &trading[row] : nullptr; }
    int32_t FindTradingRow(int32_t itemUnique) const; // -1 when it does not trade

private:
    friend class cltVillageManager;

    int32_t unique = 0;
    int32_t nation = 0;
    char16_t name[260] = {};
    Gate gate;
    bool enabled = true, flagA = false, flagB = false, flagC = false;
    int32_t valueD = 0, valueE = 0;
    std::array<bool, kStructureKinds> needed{}; // structures the village lacks
    Development development;
    std::array<int16_t, kSites> sites{};
    std::array<bool, kStructureKinds> built{};
    std::array<ListedStructure, kListed> listed{};
    std::array<TradingPostRow, kTradingRows> trading;
};
