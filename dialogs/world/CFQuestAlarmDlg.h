// A quest calls.
#pragma once

#include "ui/CDialogInterface.h"

// A forward declaration is enough, because SetQuest takes the alarm by reference.
struct QuestAlarm;

class CFQuestAlarmDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 260;

    void Reposition();
    void SetQuest(const QuestAlarm& quest);
};
