// Asks whether the player joins a guild.
#pragma once

#include "dialogs/notice/InvitationDlg.h"
#include "game/community/GuildMessages.h"

// Keeps one invitation at a time and leads both buttons to the same answer.
class CDUIColorStatic;

class CFGuildAddAcceptDlg : public InvitationDlg
{
public:
    static constexpr WindowId kId{ 155 };

    CFGuildAddAcceptDlg() : InvitationDlg(Place::Below) {}
    const DialogLayout& Layout() const override;
    void ShowInvitation(const GuildInvitation& newInvitation);

private:
    void Accept() { Answer(true); }
    void Refuse() { Answer(false); }
    void Answer(bool yes);

    CDUIColorStatic* question;
    // Replaced by each ShowInvitation; an answer goes to the latest one.
    GuildInvitation invitation;
};
