// The book of quests.
#pragma once

#include "ui/CDialogInterface.h"

class CFQuestInfoV2Dlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 259;

    // Takes a quest and a step, the same pair as CFQuestConditionDlg::MoveToGoal.
    void OpenAtStep(int32_t quest, int32_t step);
    void BuildQuestOrder();
    void RefreshQuestList();
    void OnQuestDataChanged();
};
