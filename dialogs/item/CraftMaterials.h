// What making something takes: fifteen places, each waiting for a material until the player lays it there. Materials
// that do not stack take a place for each piece.
#pragma once

#include "game/item/ItemEntry.h"
#include "game/item/cltItemInfo.h"
#include "net/records/Crafting.h"

#include <array>
#include <cstdint>

class CraftMaterials
{
public:
    static constexpr int32_t kPlaces = CraftRequest::kPlaces, kMaxAtOnce = 10'000;
    using Placed = CraftMaterial;

    struct Trouble // why a material was not taken: a notify text, with the material's name
    {
        int32_t text = 0; // 0: it was
        int32_t unique = 0;
    };

    static bool IsSingle(int32_t unique); // does not stack
    static bool CanBeMade(const cltItemInfo& info);

    void SetProduct(int32_t unique); // 0: none
    // In whole units, but for at least one. False when the places are too few for so many: then it is less.
    bool SetQuantity(int32_t quantity, int32_t maxSingles);
    int32_t GetProduct() const { return product; }
    int32_t GetUnit() const { return unit; }
    int32_t GetCrafts() const { return crafts; }
    int32_t GetQuantity() const { return unit * crafts; }
    int32_t CountMakeable() const; // pieces, by what the hero carries
    int32_t CountCarried(int32_t unique) const;
    int32_t CountInSquad(int32_t unique) const; // what the texts name

    Trouble Take(const ItemEntry& entry);
    Trouble TakeNext(); // from the hero's bag, for the first place that waits
    void Release(int32_t place);
    void ReleaseAll();
    CraftRequest MakeRequest(CraftRequest::Command command) const;
    int32_t ReleaseMissing(); // what no longer lies in the bag; the first of their places, -1 none

    bool IsComplete() const { return FindWaiting(0) < 0; }
    const std::array<Placed, kPlaces>& GetPlaced() const { return placed; }
    const cltItemInfo::Material& GetNeed(int32_t place) const { return needs[size_t(place)]; }

private:
    int32_t FindWaiting(int32_t unique) const; // the place; 0 for any material; -1 none
    void Place(const ItemEntry& entry, int32_t place);
    bool IsTaken(int32_t member, int32_t position) const;

    int32_t product = 0, unit = 1, crafts = 0;
    std::array<cltItemInfo::Material, kPlaces> needs;
    std::array<Placed, kPlaces> placed;
    std::array<uint64_t, kPlaces> serials{}; // of those that do not stack: two of a kind are not the same
};
