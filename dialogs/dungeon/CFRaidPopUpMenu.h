// What can be done with a member of the raid group; the player's own role decides.
#pragma once

#include "dialogs/dungeon/PickedRaider.h"
#include "dialogs/menu/PopUpMenu.h"
#include "net/records/RaidGroup.h"

#include <array>

class CFRaidPopUpMenu : public PopUpMenu
{
public:
    static constexpr WindowId kId{ 665 };

    const DialogLayout& Layout() const override;
    void OpenFor(int32_t party, int32_t member, int32_t x, int32_t y);

private:
    enum Entry : int32_t
    {
        kLeave,
        kMakeLeader,
        kDemote,
        kMakeOfficer,
        kDisband,
        kExpel,
        kGiveMoney,
        kTargetMark,
        kEntries,
    };

    void OnCreate() override;
    void Choose(int32_t entry);

    std::array<CDUIButton*, kEntries> buttons{};
    CDUIImageStatic* mark = nullptr;
    RaidPlace place;
    PickedRaider picked; // who stood there when the menu opened
};
