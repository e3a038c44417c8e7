// An event of a quest.
#pragma once

#include "ui/CDialogInterface.h"

class CFQuestEventDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 197;

    void ShowEvent(int32_t kind, int32_t event, int32_t state, int32_t village, int32_t amount);
};
