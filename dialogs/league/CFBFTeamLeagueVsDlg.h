// Two teams of the league, before they meet.
#pragma once

#include "dialogs/league/LeagueScreens.h"

#include <array>

struct BFTeamMatchInfo;

class CFBFTeamLeagueVsDlg : public PassingScreen
{
public:
    static constexpr WindowId kId{ 701 };

    const DialogLayout& Layout() const override;
    void Fill(const BFTeamMatchInfo& match);

private:
    std::array<CDUIStatic*, 2> ranks{};
    std::array<CDUIStatic*, 3> first{}, second{};
};
