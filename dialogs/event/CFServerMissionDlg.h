// A mission for the whole server.
#pragma once

#include "ui/CDialogInterface.h"

class CFServerMissionDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 851;

    void RefreshRanking();
    void RefreshInfo();
    void RefreshRewardItems();
};
