// The weekly tournament's matches.
#pragma once

#include "dialogs/pvp/MatchTable.h"

// Taken by reference alone, so this header needs no more than the name; the source includes the
// record itself.
struct WeeklyFights;

class CFWeekTMMatchDlg : public MatchTable
{
public:
    static constexpr WindowId kId{ 298 };

    const DialogLayout& Layout() const override;
    void SetFighterPage(const WeeklyFights& told);

private:
    void AskForPage(int32_t wanted) override;
    void RequestSeat(int32_t fight) override;
};
