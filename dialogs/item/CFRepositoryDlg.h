// The player's storage.
#pragma once

#include "ui/CDialogInterface.h"

class CFRepositoryDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 847;

    void Close();
    void SetTalismanMark(int32_t slot);
    void ClearTalismanMark(int32_t slot);
};
