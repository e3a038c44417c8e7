// A mercenary of the corps waits to join the squad.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

class CDUIImageStatic;

class CFCorpsWaitDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 865 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override; // by the player: it stays away
    void Action() override;
    void UpdatePortrait();

private:
    void OnCreate() override;
    void Appear(bool on);
    void LetHimCome();

    CDUIImageStatic *back, *portrait, *text;
    DialogModelSet effects;
    bool isDismissed = false;
};
