// A mentor's invitation.
#pragma once

#include "ui/CDialogInterface.h"

class CFMentorInviteDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 935;

    // One call passes in a name as UTF-16 text and a person's id.
    void SetInvitation(const char16_t* name, int32_t personId);
};
