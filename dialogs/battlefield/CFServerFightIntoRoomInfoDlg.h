// One room of the fight of servers, and the way into it.
#pragma once

#include "game/battlefield/ServerFights.h"
#include "ui/CDialogInterface.h"

class CDUIListBox;

class CFServerFightIntoRoomInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 682 };

    void Show() override; // for somebody who lets the player in, the server is asked which room it is
    void SetRoom(const ServerFightRoom& newRoom);
    void Action() override;

private:
    const DialogLayout& Layout() const override;
    void Enter();
    void Leave();

    CDUIImageStatic* open = nullptr; // while the room is
    CDUIListBox* list = nullptr;
    CDUIButton* apply = nullptr;
    ServerFights::Room room;
};
