/*
 * Shows an invitation into a guild and sends back the player's answer. ShowInvitation keeps the
 * invitation, because Answer needs its guild and person once a button is clicked.
 */
#include "dialogs/community/CFGuildAddAcceptDlg.h"

#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFGuildAddAcceptDlg::Layout() const
{
    using D = CFGuildAddAcceptDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(3306, u"statictext_title", kLineCentre, kNoMouse),
        Bind<&D::question>(3307, u"colorstatic_guildaddexplain"),
        Unnamed<CDUIButton>(3308, u"button_guildaddaccept", Click<&D::Accept>),
        Unnamed<CDUIButton>(3309, u"button_guildaddrefuse", Click<&D::Refuse>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GuildRoom/DLG_GuildAddAccept.ddf",
        .dialog = u"dialog_guildaddaccept",
        .controls = controls,
        .hidden = true,
        .opacity = 0.8f };
    return layout;
}
REGISTER_DIALOG(CFGuildAddAcceptDlg, CFGuildAddAcceptDlg::kId);

void CFGuildAddAcceptDlg::ShowInvitation(const GuildInvitation& newInvitation)
{
    // Stored first: the views below point into this copy, not into the caller's object.
    invitation = newInvitation;
    const std::u16string_view guild = invitation.guildName, name = invitation.name;
    // The name is passed twice because the text takes three values, the last two being the same
    // person.
    question->SetText(MessageBoxText(555).WithValues(guild, name, name));
    Show();
}

void CFGuildAddAcceptDlg::Answer(bool yes)
{
    Send(GuildInvitationAnswer{ invitation.guild, invitation.person, yes });
    CloseDialog();
}
