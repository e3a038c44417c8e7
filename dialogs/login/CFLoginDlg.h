// Name and password.
#pragma once

#include "ui/CDialogInterface.h"

struct LoginRecord;

class CFLoginDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 34;

    void ReturnToLogin(const char16_t* text, bool notify);
    void GetLoginRecord(LoginRecord& record) const;
    int32_t TakeAction();
    void SaveCheckLog();
    void ClearAutoLogin();
};
