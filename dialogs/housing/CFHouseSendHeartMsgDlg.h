// Some words for the owner of the house that a guest leaves.
#pragma once

#include "dialogs/housing/CFHouseSendHeartDlg.h"

class CDUIIMEEditBox;

class CFHouseSendHeartMsgDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 584 };

    const DialogLayout& Layout() const override;
    void OpenFor(CFHouseSendHeartDlg::Errand next);

private:
    void OnCreate() override;
    void BeginWriting();
    void Post();
    void GoBack();

    CDUIIMEEditBox* message;
    CFHouseSendHeartDlg::Errand errand;
    bool isEdited = false;
};
