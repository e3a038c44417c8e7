// News of the invasion.
#pragma once

#include "ui/CDialogInterface.h"

// A dialog that is handed its news one text at a time through AddMessage.
class CFHistoryInvasionEventMsgDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 985;

    void AddMessage(const char16_t* text, bool log);
};
