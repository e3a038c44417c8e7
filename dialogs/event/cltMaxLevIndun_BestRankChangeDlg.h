// A new first place in the highest dungeon.
#pragma once

#include "ui/CDialogInterface.h"

class cltMaxLevIndun_BestRankChangeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 834;

    void ShowBestRank(const char16_t* name, int32_t server, int32_t points);
};
