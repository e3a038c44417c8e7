// A master of crafts repairs.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFSkillMasterRepair : public CDialogInterface
{
public:
    static constexpr int32_t kId = 129;

    void SetMasterInfo(int32_t level, const char16_t* text);
    void ResetRepair();
    void OnAnswer(int32_t type, const cltMsg& msg);
};
