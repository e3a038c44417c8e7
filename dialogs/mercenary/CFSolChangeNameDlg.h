// A mercenary's new name.
#pragma once

#include "ui/CDialogInterface.h"

class CFSolChangeNameDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 320;

    void SetSquadTarget(int32_t member);
    void SetHouseTarget(int64_t id, int32_t mode);
};
