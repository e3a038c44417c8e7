// The one question-and-notice window. Dialogs ask through cltClient::ShowMsgBox or CDialogInterface::Ask.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/MsgBoxInfo.h"

class CFMsgBoxDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 1;

    int32_t Open(const MsgBoxInfo& info, const void* data, int16_t length, int32_t systemKind);
    const MsgBoxInfo& GetInfo() const;
    void HideExtraControls();
    void StartOpenTimer(int32_t value);
};
