// Builds something on the field.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldObjectCreateDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 617;

    void PlaceObject();
};
