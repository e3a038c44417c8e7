// Joins a team of friends, by a ticket or any that is open.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;

class CFFriendTeamInviteDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 924;

    const DialogLayout& Layout() const override;

private:
    void Join();
    void JoinAny();

    CDUIEditBox* code;
};
