// A master of crafts.
#pragma once

#include "ui/CDialogInterface.h"

class CFMakeSkillMasterInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 192;

    void SetGreeting(const char16_t* text);
};
