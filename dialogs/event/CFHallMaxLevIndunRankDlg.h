// The ranks of the highest dungeon; a board of the hall of fame.
#pragma once

#include "dialogs/pvp/RankBoard.h"

class cltMsg;

class CFHallMaxLevIndunRankDlg : public RankBoard
{
public:
    static constexpr WindowId kId{ 503 };

    const DialogLayout& Layout() const override;
    void SetRanking(const cltMsg& msg);

private:
    bool HasPlainRows() const override { return true; }
    void FillChoice() override;
    void RequestRanks() override;
};
