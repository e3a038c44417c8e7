// The commands that a game master may type, each with what it does. Some have a window of their own.
#pragma once

#include "ui/PlannedDialog.h"

class CDUIEditBox;
class CDUIListBox;

class CFGameMasterDlg : public PlannedDialog
{
public:
    static constexpr WindowId kId{ 964 };

    const PlannedLayout& Layout() const override;
    void Show() override;

private:
    void Choose();
    void OpenTool();

    CDUIListBox* commands;
    CDUIEditBox *levels, *explanation;
};
