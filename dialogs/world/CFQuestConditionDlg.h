// What the running quests still ask for.
#pragma once

#include "ui/CDialogInterface.h"

class CFQuestConditionDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 281;

    void RebuildAll();
    void UpdateQuest(int32_t quest);
    void RequestGuidelineRedraw();
    // The two queries are const, so they can be asked through a const pointer.
    int32_t GetBottom() const;
    bool IsListVisible() const;
    // Names its goal by quest and step; MoveToSelectedGoal takes neither.
    void MoveToGoal(int32_t quest, int32_t step);
    void MoveToSelectedGoal();
};
