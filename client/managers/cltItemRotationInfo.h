// The synthesis of unwanted items into one of a better grade.
#pragma once

#include "game/item/ItemEntry.h"

#include <cstdint>

#include <span>
#include <vector>

// Declares the exchange behind item synthesis: four Request methods, each with an On method of the
// same ending that takes a message, and a set of const queries over points, rates and materials.
// OnSeasonItems and OnCashMaterials have no Request of their own.
class cltMsg;

class cltItemRotationInfo
{
public:
    bool LoadData();

    void RequestOpen();
    // The fixed extent demands exactly five entries, whereas SumRates accepts a span of whatever
    // length.
    void RequestRegister(std::span<const ItemEntry, 5> entries);
    void RequestSynthesize();
    void RequestSelect(int32_t choice);

    void OnOpen(const cltMsg& msg);
    void OnRegister(const cltMsg& msg);
    void OnSynthesize(const cltMsg& msg);
    void OnSelect(const cltMsg& msg);
    void OnSeasonItems(const cltMsg& msg);
    void OnCashMaterials(const cltMsg& msg);

    int32_t StageOf(int32_t points) const;
    int32_t ThresholdOf(int32_t stage) const;
    float Gauge(int32_t points) const;
    void RangeOf(int32_t& lowest, int32_t& highest) const;
    int32_t SumRates(std::span<const ItemEntry> entries) const;
    void CollectMaterials(std::vector<ItemEntry>& out) const;
    bool CanSynthesize() const;
    bool IsSeasonItem(int32_t unique) const;
    void CollectSeasonItems(std::vector<int32_t>& out) const;
    int32_t GetModeItemType() const; // 51, 22 or 128
    void SetNpc(int32_t mode, int32_t kind, int32_t charId);
};
