// Asks whether the player's guild joins a nation.
#pragma once

#include "game/community/NationMessages.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFNationInviteAcceptDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 454 };

    const DialogLayout& Layout() const override;
    void SetInvitation(const NationInvitationNews& news);

private:
    void OnCreate() override;
    void Accept() { Answer(true); }
    void Refuse() { Answer(false); }
    void Answer(bool yes);

    CDUIColorStatic* question;
    NationId nation;
    int32_t invitation = 0;
};
