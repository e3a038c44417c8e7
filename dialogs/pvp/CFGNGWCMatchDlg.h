// The championship's matches.
#pragma once

#include "dialogs/pvp/MatchTable.h"

struct TournamentFights;

// The page and seat requests are private overrides, so they are reached through MatchTable and not
// called on this class.
class CFGNGWCMatchDlg : public MatchTable
{
public:
    static constexpr WindowId kId{ 301 };

    const DialogLayout& Layout() const override;
    void SetFighterPage(const TournamentFights& told);

private:
    void AskForPage(int32_t wanted) override;
    void RequestSeat(int32_t fight) override;
};
