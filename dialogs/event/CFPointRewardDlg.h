// What points buy.
#pragma once

#include "ui/CDialogInterface.h"

class CFPointRewardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 188;

    void ShowRewardList(int32_t kind, int32_t page, int32_t total, const void* record);
    void RequestRewardList(int32_t kind, int32_t value);
    void RequestRewardItem(int32_t kind, int32_t first, int32_t second, int32_t third);
    void SetNpcGreeting(int32_t kind);
};
