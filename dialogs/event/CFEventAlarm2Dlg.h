// The hot hour's list.
#pragma once

#include "ui/CDialogInterface.h"

class CFEventAlarm2Dlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 793;

    void ShowEntry(int32_t index);
};
