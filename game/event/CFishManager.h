// Fishing: rods, bait, and what fish are exchanged for. All is unknown where the edition has no fishing.
#pragma once

#include <cstdint>
#include <vector>

struct FishTackle
{
    int16_t level = 0; // of the skill
    int16_t item = 0;
    int16_t values[2] = {};
};

struct FishBait
{
    int16_t item = 0;
    int16_t level = 0;
    int16_t values[4] = {}; // the last one above 0: it belongs to an event
    int32_t more[2] = {};
};

struct FishExchange
{
    int16_t item = 0;
    int16_t values[4] = {};
    int16_t min = 0, max = 0; // points for each
    int16_t value7 = 0;
};

class CFishManager
{
public:
    static constexpr uint16_t kShore = 0x400; // attribute of the path cells where one can fish

    CFishManager() { LoadFishInfo(); }
    bool LoadFishInfo();

    const FishTackle* GetTackle(int32_t unique) const; // the last one of an item counts; null when there is none
    const FishBait* GetBait(int32_t unique) const;
    bool IsEventBait(int32_t unique) const;
    bool IsOutOfSeason(int32_t unique) const; // an event's bait that is switched off now
    bool IsExchangeable(int32_t unique) const;
    const FishExchange* FindExchange(int32_t unique) const;
    const std::vector<FishTackle>& GetAllTackle() const { return tackle; }
    const std::vector<FishBait>& GetAllBaits() const { return baits; }

private:
    std::vector<FishTackle> tackle;
    std::vector<FishBait> baits;
    std::vector<FishExchange> exchanges;
};
