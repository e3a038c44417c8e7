// The guild's workshop: what is in the making, and what is to be made next.
#pragma once

#include "core/Lifetime.h"
#include "ui/CDialogInterface.h"

#include <array>

class CFCSGuildCraft_Reservation;
class CFCSGuildCraft_Work;

class CFCSGuildCraft : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 714 };

    const DialogLayout& Layout() const override;
    void RefreshWork();
    void RefreshAll();
    void RefreshMaterials(); // the player's things have changed

private:
    void OnCreate() override;
    void ShowPage(int32_t page);

    std::array<CDUIButton*, 2> tabs;
    CFCSGuildCraft_Work* work = nullptr;
    CFCSGuildCraft_Reservation* reservations = nullptr;
    Lives ofGuild{ LivesFor::Guild, [this] { CloseDialog(); } };
};
