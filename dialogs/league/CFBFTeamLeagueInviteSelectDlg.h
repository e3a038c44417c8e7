// Asks whether the player joins a team of the league.
#pragma once

#include "dialogs/pvp/GroupInvitationDlg.h"

class CDUIColorStatic;
struct TeamLeagueInvitation;

class CFBFTeamLeagueInviteSelectDlg : public GroupInvitationDlg
{
public:
    static constexpr WindowId kId{ 697 };

    const DialogLayout& Layout() const override;
    void ShowInvitation(const TeamLeagueInvitation& told);

private:
    void Answer(bool accepts) override;

    CDUIColorStatic* text = nullptr;
    int32_t team = -1;
};
