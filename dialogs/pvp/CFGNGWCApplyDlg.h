// The championship: the player applies, and hears how it goes on, round by round.
#pragma once

#include "dialogs/pvp/TournamentForm.h"

class CFGNGWCApplyDlg : public TournamentForm
{
public:
    static constexpr WindowId kId{ 300 };

    CFGNGWCApplyDlg();
    const DialogLayout& Layout() const override;
    void SetStatus(const ChampionshipStatus& told);

private:
    std::u16string GetTitle() const override;
    void ShowMatches();

    ChampionshipStatus state;
};
