// Missions at hand.
#pragma once

#include "ui/CDialogInterface.h"

// Declares a dialog with id 990 and one method, ResetAll.
class FMissionShortCutDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 990;

    void ResetAll();
};
