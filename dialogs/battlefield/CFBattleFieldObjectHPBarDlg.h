// An object's life.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldObjectHPBarDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 626;

    void SetObject(int32_t unit);
};
