// Fishing: tackle, catches and what they are exchanged for. All is unknown where the edition has no fishing.
#pragma once

#include <cstdint>
#include <vector>

struct FishTackle
{
    int16_t level = 0; // of the skill
    int16_t item = 0;
    int16_t values[2] = {};
};

struct FishCatch
{
    int16_t item = 0;
    int16_t level = 0;
    int16_t values[4] = {}; // the last one above 0: it can be used
    int32_t more[2] = {};
};

struct FishExchange
{
    int16_t item = 0;
    int16_t values[4] = {};
    int16_t least = 0, most = 0; // points for each
    int16_t value7 = 0;
};

class CFishManager
{
public:
    CFishManager() { LoadFishInfo(); }
    bool LoadFishInfo();

    const FishTackle* GetTackle(int32_t unique) const; // the last one of an item counts; null when there is none
    const FishCatch* GetCatch(int32_t unique) const;
    bool IsCatchUsable(int32_t unique) const;
    bool IsExchangeable(int32_t unique) const;
    const FishExchange* FindExchange(int32_t unique) const;
    const FishTackle* GetTackleAt(int32_t index) const;
    const FishCatch* GetCatchAt(int32_t index) const;

private:
    std::vector<FishTackle> tackle;
    std::vector<FishCatch> catches;
    std::vector<FishExchange> exchanges;
};
