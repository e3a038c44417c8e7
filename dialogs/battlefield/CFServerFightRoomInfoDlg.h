// The rooms of the fight of servers.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIListBox;

class CFServerFightRoomInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 680 };

    void Show() override;
    void Refresh() override; // the rooms have changed
    void Action() override;

private:
    enum class Use
    {
        None,
        Reserve,
        LookInto,
        Warp,
    };

    const DialogLayout& Layout() const override;
    void RequestRooms();
    void ListRooms();
    void ChooseRoom();
    void UseRoom();
    void AskWhoWaits();
    void Leave();
    int32_t GetChosen() const; // its place among all rooms; -1: none

    CDUIButton *into = nullptr, *waiting = nullptr;
    CDUIListBox* list = nullptr;
    Pager pager{ { .format = u"%d/%d" } };
    Use use = Use::None;
    uint32_t asked = 0;
};

// The way to the map where the servers fight; tells the player why he cannot go.
void AskWarpToFight(CDialogInterface& dialog);
