// The weekly tournament: the player applies, and hears how it goes on.
#pragma once

#include "dialogs/pvp/TournamentForm.h"

class CFWeekTMApplyDlg : public TournamentForm
{
public:
    static constexpr WindowId kId{ 297 };

    CFWeekTMApplyDlg();
    const DialogLayout& Layout() const override;
    void SetStatus(const TournamentStatus& told);
    void SetLimits(const TournamentLimits& told) { limits = told; }

private:
    std::u16string GetTitle() const override;
    std::u16string GetConditions() const override;
    int32_t GetHighestClass() const override;
    void ShowMatches();
    void AskRental();
    void Help();

    CDUIButton* rental;
    TournamentLimits limits;
    int32_t round = 0;
    uint8_t flags = 0;
};

// As the weekly tournament and its relay tell them.
std::u16string TitleOf(const TournamentLimits& limits, int32_t round);      // round 0: before the first
std::u16string ConditionsOf(const TournamentLimits& limits, uint8_t flags); // who may take part, line by line
