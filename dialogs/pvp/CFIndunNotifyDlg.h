// News of a dungeon.
#pragma once

#include "ui/CDialogInterface.h"

class CFIndunNotifyDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 481;

    // The three strings come as bare pointers, so no length travels with them.
    void ShowNotice(int32_t type, const char16_t* first, const char16_t* second, const char16_t* third);
};
