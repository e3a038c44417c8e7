// Facts on a monster.
#pragma once

#include "ui/CDialogInterface.h"

class CFMonsterInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 23;

    void ShowMonster(int32_t kind);
};
