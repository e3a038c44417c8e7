// The championship's matches.
#pragma once

#include "dialogs/pvp/MatchTable.h"

struct TournamentFights;

class CFGNGWCMatchDlg : public MatchTable
{
public:
    static constexpr int32_t kId = 301;

    const DialogLayout& Layout() const override;
    void SetFighterPage(const TournamentFights& told);

private:
    void AskForPage(int32_t wanted) override;
    void RequestSeat(int32_t fight) override;
};
