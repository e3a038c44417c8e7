// Invites a player who belongs to no corps yet; it stands where quests call, and goes before them.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

class CDUIImageStatic;

class CFCorpsCreateAlarmDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 862 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override; // by the player: it stays away
    void Action() override;
    void Reposition(); // the chat has moved

private:
    void OnCreate() override;
    void Appear(bool on);
    void OpenCorps();

    CDUIImageStatic *back, *portrait, *text;
    DialogModelSet effects;
    bool isDismissed = false;
};
