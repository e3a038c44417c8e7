// The menu of a monster or a villager.
#pragma once

#include "core/WhoIds.h"
#include "dialogs/menu/PopUpMenu.h"

class CFRightMouseMonsterDlg : public PopUpMenu
{
public:
    static constexpr WindowId kId{ 57 };

    const DialogLayout& Layout() const override;

    void Open(CharSlot slot, int32_t x, int32_t y, bool noFollow);
    // Who lives and works in the house that the player is in, by his place there.

private:
    void OnCreate() override;
    void ShowDetails();
    void Follow();
    void WatchBattle();
    void JoinBattle();

    CDUIButton *details, *follow, *watchBattle, *joinBattle;
    CharSlot target;
    CharId targetId; // character slot and id; in a house the id is his place
};
