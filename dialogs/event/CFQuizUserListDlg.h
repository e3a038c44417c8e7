// Who is in the quiz room; the examiner invites and sends away.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIListBox;
class CFQuizJoinDlg;

class CFQuizUserListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 478 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void RefreshEntrants();

private:
    const CFQuizJoinDlg& GetRoom() const;
    void ShowName();
    void Invite();
    void ForceOut();

    CDUIListBox* names;
    CDUIEditBox* visitor;
    CDUIButton *invite, *forceOut;
};
