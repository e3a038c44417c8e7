// Asks whether the player joins a guild.
#pragma once

#include "game/community/GuildMessages.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFGuildAddAcceptDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 155 };

    const DialogLayout& Layout() const override;
    void Ask(const GuildInvitation& newInvitation);

private:
    void OnCreate() override;
    void Accept() { Answer(true); }
    void Refuse() { Answer(false); }
    void Answer(bool yes);

    CDUIColorStatic* question;
    GuildInvitation invitation;
};
