// Someone reached the highest level.
#pragma once

#include "ui/CDialogInterface.h"

class CFCongratulationMaxLevelDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 510;

    using CDialogInterface::Show;
    void Show(int32_t charId, const char16_t* name, int32_t level);
};
