// The jar's reward.
#pragma once

#include "ui/CDialogInterface.h"

// Declares a dialog with id 1013 and one method, ShowResult.
class FJarCloseRewardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 1013;

    void ShowResult();
};
