// Asks whether the player joins a team of the league.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
// Declaring the name is enough, since SetInvite takes it by reference.
struct TeamLeagueInvitation;

class CFBFTeamLeagueInviteSelectDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 697;

    const DialogLayout& Layout() const override;
    void Action() override;
    void SetInvite(const TeamLeagueInvitation& told);

private:
    void OnCreate() override;
    void Accept();
    // Refusing needs no step of its own, so it goes straight to the Answer shared by both replies.
    void Refuse() { Answer(false); }
    void Answer(bool accepts);

    CDUIColorStatic* text = nullptr;
    int32_t team = -1;
    uint32_t since = 0;
};
