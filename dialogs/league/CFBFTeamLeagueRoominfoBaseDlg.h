// The own team of the league: who is in it, with whom, and how long its phase lasts.
#pragma once

#include "net/records/TeamLeague.h"
#include "ui/CDialogInterface.h"

#include <array>

class TeamRoomPanel;

class CFBFTeamLeagueRoominfoBaseDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 705 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;
    void SetRoomInfo(const BFTeamRoomInfo& room);
    void SetCountdown(int32_t newMilliseconds, int32_t newStatus);

private:
    void OnCreate() override;
    void ChangeMode();
    void Help();

    CDUIStatic *rating = nullptr, *explanation = nullptr, *childPlace = nullptr;
    std::array<TeamRoomPanel*, 3> panels{}; // by the team's mode
    int32_t status = 0, milliseconds = 0;
    uint32_t since = 0;
};
