// Sends mercenaries to another character of the account.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFAccountSolTransDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 850;

    void RefreshSendButton();
    void SetReceiveList(const cltMsg& msg);
    void SetRecordList(const cltMsg& msg);
};
