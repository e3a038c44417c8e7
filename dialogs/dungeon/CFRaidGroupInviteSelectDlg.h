// Asks whether the player joins a raid group.
#pragma once

#include "dialogs/pvp/GroupInvitationDlg.h"

class CDUIEditBox;

class CFRaidGroupInviteSelectDlg : public GroupInvitationDlg
{
public:
    static constexpr WindowId kId{ 669 };

    const DialogLayout& Layout() const override;
    void SetInvite(const char16_t* name, int32_t newGroup, int16_t newFlags);

private:
    void Answer(bool accepts) override;

    CDUIEditBox* text = nullptr;
    int32_t group = 0;
    int16_t flags = 0;
};
