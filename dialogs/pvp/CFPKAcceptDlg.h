// A challenge.
#pragma once

#include "ui/CDialogInterface.h"

class CFPKAcceptDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 196;

    void SetChallenge(const void* record);
};
