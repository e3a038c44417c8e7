// Hints for newcomers.
#pragma once

#include "ui/CDialogInterface.h"

// Dialog 784, whose content is picked by a hint type number.
class CFTutorialDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 784;

    void SetHintType(int32_t type);
};
