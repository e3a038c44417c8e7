// Applies for an event's tournament, and tells how it goes on.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIStatic;

class CFEventTournamentApplyDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 881 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;
    void Action() override;

private:
    void OnCreate() override;
    void Apply();
    void GiveUp();
    // Shared by Apply (true) and GiveUp (false), so both pass the same house check.
    void Request(bool on);
    void ToggleTable();
    void CloseWindow();

    // Filled through the Bind entries in Layout; OnCreate already relies on panel, waiting and the
    // three buttons being set.
    CDUIImageStatic* panel;
    CDUIStatic *title, *explanation;
    CDUIColorStatic *about, *waiting;
    CDUIButton *apply, *giveUp, *showTable;
};
