// Old mounts or decorations become one of the season's: their points fill a gauge of four stages, and from the first on
// the server draws a thing in exchange. This is what the server told of it; the windows show it.
#pragma once

#include "core/Idle.h"
#include "core/Lifetime.h"
#include "game/item/PickedItem.h"
#include "net/records/ItemRotation.h"

#include <algorithm>
#include <cstdint>
#include <span>
#include <vector>

class cltMsg;

class cltItemRotationInfo
{
public:
    enum Mode : int32_t
    {
        kMounts,
        kDecorations,
    };
    static constexpr int32_t kStages = 4; // as a stage: below the first

    void SetNpc(int32_t newMode, int32_t newKind, int32_t newCharId);
    void RequestOpen();
    void RequestRegister(std::span<const PickedItem> things); // up to five
    void RequestSynthesize();
    void RequestSelect(bool take);

    void OnOpen(const cltMsg& msg);
    void OnRegister(const cltMsg& msg);
    void OnSynthesize(const cltMsg& msg);
    void OnSelect(const cltMsg& msg);
    void OnSeasonItems(const cltMsg& msg);
    void OnCashMaterials(const cltMsg& msg);

    int32_t GetMode() const { return mode; }
    int32_t GetNpcKind() const { return npcKind; }
    int32_t GetPoints() const { return points; }
    bool HasBonus() const { return hasBonus; }
    const cltItem& GetResult() const { return result; } // empty: nothing waits to be taken
    ItemClass GetModeItemType() const;                  // Unknown: of no class

    int32_t StageOf(int32_t points) const;
    int32_t ThresholdOf(int32_t stage) const;
    float Gauge(int32_t points) const;                     // 0 … 1
    bool RangeOf(int32_t& lowest, int32_t& highest) const; // of grades, at the stage of the points
    int32_t SumRates(std::span<const ItemEntry> entries) const;
    std::vector<ItemEntry> CollectMaterials() const; // that the player carries
    bool CanSynthesize() const;                      // says why not
    std::vector<cltItem> CollectSeasonItems() const; // of this mode
    bool IsSeasonItem(int32_t unique) const
    {
        return std::ranges::find(seasonItems, unique, &cltItem::unique) != seasonItems.end();
    }

private:
    bool IsSeasonMaterial(int32_t unique) const;

    int32_t mode = -1, npcKind = 0;
    Idle<int32_t> npcCharId;
    int32_t points = 0, busy = 0;
    bool hasBonus = false;
    cltItem result;
    RotationOpened facts;
    std::vector<cltItem> seasonItems;
    struct Material
    {
        int32_t mode, unique;
    };
    std::vector<Material> cashMaterials;
    Lives ofHero{ LivesFor::Hero, *this };
};
