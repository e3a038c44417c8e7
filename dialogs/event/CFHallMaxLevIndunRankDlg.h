// The ranks of the highest dungeon; child of the hall of fame.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFHallMaxLevIndunRankDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 503;

    void SetRanking(const cltMsg& msg);
};
