// The commands that a game master may type, each with what it does. Some have a window of their own.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIListBox;

class CFGameMasterDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 1024;

    const DialogLayout& Layout() const override;
    void Show() override;

private:
    void Choose();
    void OpenTool();

    CDUIListBox* commands;
    CDUIEditBox *levels, *explanation;
};
