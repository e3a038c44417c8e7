// Fishing: tackle, catches and what they are exchanged for.
#pragma once

#include <cstdint>

struct FishCatch;
struct FishExchange;
struct FishTackle;

class CFishManager
{
public:
    const FishTackle* GetTackle(int32_t unique) const;
    const FishCatch* GetCatch(int32_t unique) const;
    bool IsCatchUsable(int32_t unique) const;
    bool IsExchangeable(int32_t unique) const;
    const FishExchange* FindExchange(int32_t unique) const;
    const FishTackle* GetTackleAt(int32_t index) const;
    const FishCatch* GetCatchAt(int32_t index) const;
};
