// Hours in which the server gives more of something: told in the chat now and then, and marked in the main menu.
#pragma once

#include "core/Lifetime.h"
#include "net/records/BonusTime.h"

#include <array>

class cltClientBonusTimeManager
{
public:
    void SetAll(const BonusTimes& times);
    void SetOne(const BonusTimeEntry& entry);
    bool IsRunning() const;
    bool IsTold() const { return isTold; } // something runs, and the menu and the panel say so
    const BonusTimeEntry& GetHourly() const { return entries[0]; }
    const SpecialBonusTime& GetSpecial() const { return special; }
    int32_t GetSpecialRemaining() const; // ms
    void Refresh();
    void Action();

private:
    int32_t GetPage() const; // of the panel
    void Announce(const BonusTimeEntry& entry) const;

    bool on = false; // the server has told of them
    std::array<BonusTimeEntry, BonusTimes::kKinds> entries;
    std::array<uint32_t, BonusTimes::kKinds> lastNotices{}; // clock; 0: none yet
    SpecialBonusTime special;
    bool isTold = false, panelWaits = false; // until the player is in the game
    uint32_t specialStart = 0;
    Lives ofConnection{ LivesFor::Connection, *this };
};
