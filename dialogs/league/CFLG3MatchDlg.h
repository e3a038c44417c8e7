// Who fights whom in the league, and where.
#pragma once

#include "dialogs/pvp/MatchTable.h"

struct LeagueFights;

class CFLG3MatchDlg : public MatchTable
{
public:
    static constexpr WindowId kId{ 222 };

    const DialogLayout& Layout() const override;
    void SetFighterPage(const LeagueFights& told);

private:
    void AskForPage(int32_t wanted) override;
    void RequestSeat(int32_t fight) override;
};
