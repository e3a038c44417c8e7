// The talk with someone who has a quest.
#pragma once

#include "ui/CDialogInterface.h"

class CFNewQuestDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 39;

    void OpenForNpc(int32_t kind, int32_t value, bool force);
    void Close();
    void ResetQuiz();
    void SetNpcName(const char16_t* name);
    void SetQuestTitle(const char16_t* text);
};
