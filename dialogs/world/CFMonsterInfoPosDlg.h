// Where a monster lives.
#pragma once

#include "ui/CDialogInterface.h"

class CFMonsterInfoPosDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 24;

    // ChoosePlace of the monster page calls this after placing the window.
    void SetMonsterPos(int32_t kind, int32_t map);
};
