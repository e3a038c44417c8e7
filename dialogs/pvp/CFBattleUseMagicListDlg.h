// The magic used so far.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleUseMagicListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 507;

    void AddUsedMagic(const void* record);
};
