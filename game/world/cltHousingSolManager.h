// Mercenaries who work in the player's house.
#pragma once

#include <cstdint>

class cltHousingSolManager
{
public:
    bool IsSolBusy(int64_t solId) const;
    bool CheckBusyNotice(int64_t solId) const;
};
