// What making something takes: fifteen places, each waiting for a material until the player lays it there. Materials
// that do not stack take a place for each piece.
#pragma once

#include "game/item/PickedItem.h"
#include "game/item/cltItemInfo.h"
#include "net/records/Crafting.h"

#include <array>
#include <cstdint>

class CraftMaterials
{
public:
    static constexpr int32_t kPlaces = CraftRequest::kPlaces, kMaxAtOnce = 10'000;
    struct Placed
    {
        PickedItem thing; // with as many as are needed
        int32_t unique = 0, count = 0;
    };

    struct Trouble // why a material was not taken: a notify text, with the material's name
    {
        int32_t text = 0; // 0: it was
        int32_t unique = 0;
    };

    enum class Bags
    {
        Hero,
        Squad, // the others give what does not stack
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
    Trouble TakeNext(Bags bags); // for the first place that waits
    void Release(int32_t place);
    void ReleaseAll();
    template <class T> // CraftRequest or HouseCraftRequest
    T MakeRequest(int32_t command) const
    {
        T request{ .command = command, .product = product, .quantity = GetQuantity() };
        for (size_t i = 0; i < placed.size(); i++)
            if (const Placed& each = placed[i]; each.unique)
                request.materials[i] = { .member = each.thing.GetOwner(),
                    .count = int16_t(each.count),
                    .position = each.thing,
                    .unique = each.unique };
        return request;
    }
    int32_t ReleaseMissing(); // what no longer lies in the bag; the first of their places, -1 none

    bool IsComplete() const { return FindWaiting(0) < 0; }
    const std::array<Placed, kPlaces>& GetPlaced() const { return placed; }
    const cltItemInfo::Material& GetNeed(int32_t place) const { return needs[size_t(place)]; }

private:
    int32_t FindWaiting(int32_t unique) const; // the place; 0 for any material; -1 none
    void Place(const ItemEntry& entry, int32_t place);
    bool IsTaken(const ItemEntry& entry) const;

    int32_t product = 0, unit = 1, crafts = 0;
    std::array<cltItemInfo::Material, kPlaces> needs;
    std::array<Placed, kPlaces> placed;
};
