// Asks whether the player joins a raid group.
#pragma once

#include "dialogs/pvp/GroupInvitationDlg.h"
#include "net/records/RaidGroup.h"

class CDUIEditBox;

class CFRaidGroupInviteSelectDlg : public GroupInvitationDlg
{
public:
    static constexpr WindowId kId{ 669 };

    const DialogLayout& Layout() const override;
    void ShowInvitation(const RaidInvitation& invitation);

private:
    // One method takes both outcomes of the question that GroupInvitationDlg handles: true for
    // joining, false for declining.
    void Answer(bool accepts) override;

    CDUIEditBox* text = nullptr;
    int32_t group = 0;
    int16_t flags = 0;
};
