// Server, date and time.
#pragma once

#include "ui/CDialogInterface.h"

// Takes the server's name and the date as finished texts from its callers.
class CFToolBarDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 2;

    void SetServerName(const char16_t* text);
    void SetDateText(const char16_t* text);
};
