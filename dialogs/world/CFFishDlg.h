// Fishing.
#pragma once

#include "ui/CDialogInterface.h"

class CFFishDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 468;

    void DropItem(int32_t unique, int32_t count);
    void StopFishing();
    void ResetTimer();
};
