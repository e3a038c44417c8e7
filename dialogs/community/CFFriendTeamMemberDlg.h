// A member's view of the team of friends: its leader, and how to reach him.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;

class CFFriendTeamMemberDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 922 };

    const DialogLayout& Layout() const override;
    void Refresh() override;
    void ShowTeam(bool request);

private:
    static constexpr int32_t kLeaves = 5; // the last button

    void Act(int32_t button);
    void Leave();

    CDUIColorStatic *leader, *noLeader;
    std::array<CDUIButton*, kLeaves + 1> buttons;
};
