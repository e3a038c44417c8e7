// Somebody wants to be guided by the player, or to guide him.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"

class CDUIEditBox;

class CFMentorInviteDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 935 };

    const DialogLayout& Layout() const override;
    void SetInvitation(const char16_t* name, PersonId personId);

private:
    void OnCreate() override;
    void Accept() { Answer(true); }
    void Refuse() { Answer(false); }
    void Answer(bool yes);

    CDUIEditBox* question;
    PersonId inviter;
};
