// The day's bingo.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class FDailyBingoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 969;

    void OnCellReward(const cltMsg& msg);
    void OnExtraReward(const cltMsg& msg);
    void SetMission(const cltMsg& msg);
    void OnMissionCount(int32_t type, int32_t progress, int32_t state);
    void SetRewardItem(int32_t unique, int32_t count);
};
