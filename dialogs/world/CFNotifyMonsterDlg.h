// Announces the monster of a stage.
#pragma once

#include "ui/CDialogInterface.h"

class CFNotifyMonsterDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 198;

    void SetBackgroundByStage(int32_t stage);
    void ShowMonsterInfo(int32_t kind, int32_t stage, bool highlight);
};
