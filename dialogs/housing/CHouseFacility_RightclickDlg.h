// The menu of a facility.
#pragma once

#include "ui/CDialogInterface.h"

class CHouseFacility_RightclickDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 579;

    void OpenFacilityMenu(int32_t index);
};
