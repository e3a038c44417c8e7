// Skips a scene of the battlefield, once all who watch it have asked for that.
#pragma once

#include "dialogs/battlefield/MarkerModel.h"
#include "ui/CDialogInterface.h"

class CFBattleFieldTriggerActionSkipDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 645 };

    void Show() override;
    void Hide() override;
    void SetWaiting(); // the others have not answered yet

private:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void Skip();

    CDUIButton* skip = nullptr;
    CDUIStatic* text = nullptr;
    MarkerModel waits;
};
