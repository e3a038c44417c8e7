// Star stones: their values, bonuses and what they fit.
#pragma once

#include "core/Lifetime.h"
#include "game/item/ItemClass.h"
#include "game/starstone/StarStoneRecord.h"

#include <array>
#include <map>
#include <span>
#include <vector>

class cltItem;

class cltStarStoneManager
{
public:
    struct SocketReset // what it takes to empty the sockets of an item
    {
        int32_t fromLevel, toLevel;
        int32_t items[3];
        int32_t counts[3];
    };

    struct CompositionRow // what a stone adds to a fusion, and what the sum makes
    {
        int32_t rank, threshold;
        int32_t max, min;
        int32_t unused;
    };

    cltStarStoneManager(); // reads the tables

    bool IsActive() const { return active; } // the server's switch
    void SetActive(int32_t on) { active = on != 0; }
    bool IsLoaded() const { return !stones.empty(); }

    bool GetStarStoneData(int32_t unique, StarStoneRecord& out) const;
    int32_t GetBonusValue(int32_t unique, int32_t slot) const;
    int32_t SumSocketBonus(const cltItem* item, int32_t slot) const;
    int32_t GetEquipmentCategory(int32_t unique) const;
    uint8_t GetFlagA(int32_t unique) const;
    bool IsLevelAllowed(int32_t unique, int32_t level) const;
    bool CanSocketInto(int32_t unique, ItemClass itemClass) const;
    bool IsSocketableType(ItemClass itemClass) const;

    int32_t FindKeyByIndex(int32_t index) const; // -1 none
    static constexpr int32_t kFirstBook = 17, kLastBook = 20;
    int32_t FindInBook(int32_t book, int32_t entry) const; // likewise
    const StarStoneRecord* GetRecordAt(int32_t position) const;
    int32_t GetEffectValue(int32_t slot) const; // text of a bonus
    bool IsEffectShown(int32_t slot) const;
    int32_t GetRankValue(int32_t rank) const; // colour
    int32_t GetTypeText(int32_t type) const;
    int32_t GetEquipmentTypeValue(ItemClass itemClass) const;
    const SocketReset* FindSocketReset(int32_t level) const;

    void SetCompositionRows(std::span<const CompositionRow> rows) { composition.assign(rows.begin(), rows.end()); }
    // The ranks that a fusion can give; -1: none.
    int32_t GetHighestResult(std::span<const uint16_t> stones) const { return RankOf(stones, &CompositionRow::max); }
    int32_t GetLowestResult(std::span<const uint16_t> stones) const { return RankOf(stones, &CompositionRow::min); }

private:
    int32_t RankOf(std::span<const uint16_t> uniques, int32_t CompositionRow::*value) const;
    void LoadStones();
    void LoadResets();
    const StarStoneRecord* Find(int32_t unique) const;

    struct Effect
    {
        int32_t value = 0;
        bool shown = false;
    };
    std::map<int32_t, StarStoneRecord> stones; // by unique
    std::map<int32_t, Effect> effects;         // by bonus slot; the first row of each counts, as in the next three
    std::map<int32_t, int32_t> types, ranks, equipmentTypes;
    std::vector<SocketReset> resets;
    std::vector<CompositionRow> composition;
    bool active = false; // as the server says
    Lives ofConnection{ LivesFor::Connection, composition, active };
};
