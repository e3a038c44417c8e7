// All kinds of characters, 1..7999, read at start-up.
#pragma once

#include "core/Lifetime.h"
#include "game/char/cltKindInfo.h"
#include "game/item/ItemClass.h"

#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

class cltSolInfo;

struct DropRow // a line of a drop list as a dialog shows it
{
    int32_t number = 0; // of the thing or the kind: several may bear one name
    std::u16string name, count, rate;
};

class cltKindInfoSet
{
public:
    static constexpr int32_t kMaxKind = 7999;
    static constexpr int32_t kMaxRide = 249;
    static constexpr int32_t kMaxDropRows = 50;

    cltKindInfoSet(); // reads the tables
    ~cltKindInfoSet();

    cltKindInfo* GetKindInfo(int32_t kind) const // null outside 1..7999 and for a kind that no table names
    {
        return kind > 0 && kind <= kMaxKind ? kinds[kind].get() : nullptr;
    }
    bool IsValidKind(int32_t kind) const { return GetKindInfo(kind) != nullptr; }
    const char16_t* GetKindName(int32_t kind) const; // null outside 1..7999
    void GetKindNameInto(char16_t* out, size_t capacity, int32_t kind) const;
    const char* GetKindCode(int32_t kind) const; // null when unknown

    int32_t FindKindIndexByCode(const char* code) const; // "FOXF1", or its whole key; 0 when unknown
    int32_t FindKindIndexByWideCode(const char16_t* code) const;
    int32_t FindKindIndexByName(const char16_t* name) const; // any letter case

    bool IsNormalKind(int32_t kind) const; // neither system, monster, townsman nor master
    bool IsMasterKind(int32_t kind) const;

    const RideInfo* GetSecondaryInfo(int32_t ride) const
    {
        return ride > 0 && ride <= kMaxRide ? rides[ride].get() : nullptr;
    }
    int32_t FindRideIndexByCode(const char* code) const; // 0 when unknown
    int32_t GetRideKind(int32_t ride) const;

    // Who teaches a craft skill or a group of them up to that level; -1 nobody.
    int32_t FindMakerKind(int32_t skill, uint8_t level) const;
    int32_t FindCraftGroupMaster(int32_t group, uint8_t level) const;
    bool BuildMakerNames(int32_t skill, uint8_t level, char16_t (&out)[256]) const;
    bool BuildMakerNames2(int32_t group, uint8_t level, char16_t (&out)[24]) const;

    // The first call asks the server and answers null.
    cltCharItemInfo* GetItemProbabilitySet(int32_t kind);
    void SetItemProbabilitySet(int32_t kind, const cltCharItemInfo& drops);
    bool FindDropRate(int32_t kind, int32_t unique, DropEntry& out);
    std::vector<DropRow> BuildDropList(int32_t kind); // empty also while the server has not told them
    std::vector<DropRow> BuildDropperList(int32_t unique, size_t max);

    void BuildKindTooltip(int32_t kind, char16_t* out, size_t capacity);
    const char16_t* GetRandomExplain(int32_t kind) const; // null when it has none
    const char16_t* GetUniqueExplain(int32_t kind) const;
    bool FillKindPreview(int32_t kind, cltSolInfo& view, bool equipment);

    // Of the kinds that grow with the player; the results stay until the next call.
    void ComputeLevelScaledStats(int32_t level, int32_t kind);

    void CountInstance(int32_t kind);

    bool GetEquipTypeNames(
        const cltKindInfo* info, int32_t variant, char16_t (&first)[32], char16_t (&second)[32]) const;
    bool CanUseItemType(const cltKindInfo* info, ItemClass itemType) const;

private:
    friend struct KindTableReader;

    void ForgetDrops();

    std::array<std::unique_ptr<cltKindInfo>, kMaxKind + 1> kinds;
    std::unordered_map<std::string, int32_t> codes; // the lowest kind of each
    std::array<std::unique_ptr<RideInfo>, kMaxRide + 1> rides;
    int32_t scaledMinDamage = 0, scaledMaxDamage = 0, scaledDefExp = 0;
    bool dropsRequested = false;
    Lives ofConnection{ LivesFor::Connection, [this] { ForgetDrops(); } };
};

bool IsKnightClassKind(const cltKindInfo* info);
