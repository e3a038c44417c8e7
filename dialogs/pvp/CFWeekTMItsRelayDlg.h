// The relay of the weekly tournament, for which the winners of all servers meet on their common one.
#pragma once

#include "dialogs/pvp/TournamentForm.h"

class CFWeekTMItsRelayDlg : public TournamentForm
{
public:
    static constexpr WindowId kId{ 299 };

    CFWeekTMItsRelayDlg();
    const DialogLayout& Layout() const override;
    void SetStatus(const TournamentStatus& told);
    std::u16string GetTournament() const; // its own name, if it has one
    void SetLimits(const TournamentLimits& told) { limits = told; }

private:
    std::u16string GetTitle() const override;
    std::u16string GetConditions() const override;
    void Travel();
    void Help();

    TournamentLimits limits;
    int32_t round = 0;
    uint8_t flags = 0;
};
