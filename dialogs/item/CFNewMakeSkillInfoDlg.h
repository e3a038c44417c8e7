// What the crafts can make.
#pragma once

#include "ui/CDialogInterface.h"

class CFNewMakeSkillInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 944;

    void OpenForProduct(int32_t kind);
};
