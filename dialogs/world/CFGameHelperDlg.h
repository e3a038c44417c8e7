// The help window, by topic.
#pragma once

#include "ui/CDialogInterface.h"

class CFGameHelperDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 52;

    void SelectTopic(int32_t topic);
};

void ShowGameHelper(int32_t topic); // what a help button does
