// The notice board of the battlefields that the server plays against: the rooms that can be opened, and the one that
// the player has applied for.
#pragma once

#include "net/records/BattleField.h"
#include "ui/CDialogInterface.h"

class BattleFieldRoomPanel;

class CFBattleFieldBoardDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 637 };

    void SetRoomPage(const BFRoomPage& page);
    void Show() override;
    void Action() override;
    void Refresh() override { RequestPage(0); }
    void RequestPage(int32_t page);
    void ShowRaidPicture(const BFRoomEntry* room); // null: none

private:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void ShowOwnRoom() { ShowTab(true); }
    void ShowRooms() { ShowTab(false); }
    void ShowTab(bool own);
    void Leave();
    void ShowHelp();

    CDUIImageStatic *backgrounds[2] = {}, *picture = nullptr;
    CDUIStatic* title = nullptr;
    CDUIButton *ownTab = nullptr, *roomsTab = nullptr;
    BattleFieldRoomPanel *ownRoom = nullptr, *rooms = nullptr; // parts of this dialog
};
