// Who is asked to the supper that the player gives.
#pragma once

#include "game/housing/HouseGuestMessages.h"
#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUICheckBox;

class CFHouseSupperSetDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 586 };

    const DialogLayout& Layout() const override;
    void SetGuests(const SupperGuests& news);

private:
    void OnCreate() override;
    void Choose(int32_t group);
    void Begin();

    // The index is the group's bit in guests.groups.
    std::array<CDUICheckBox*, 6> groups;
    // As the message brought it, except that groups follows the ticks.
    SupperGuests guests;
    // Taken from the slot in the message; Begin checks it again.
    PickedItem dish;
};
