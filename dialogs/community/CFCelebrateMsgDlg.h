// Good wishes of others.
#pragma once

#include "ui/CDialogInterface.h"

class CFCelebrateMsgDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 183;

    void AddMessage(const void* record);
};
