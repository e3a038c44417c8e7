/*
 * Lists the members of the player's own guild and lets him whisper to one of them or invite
 * someone by name. Show puts the window into its greeting state, fills the list and asks for the
 * guild's greeting; SetGreeting writes the words once they are known. The greeting and the
 * controls for inviting take turns: SetInviting shows one side and hides the other. The guild is
 * looked up anew for each refill and each invitation, so no pointer to it is kept between calls.
 */
#include "dialogs/community/CFGuildRoomDlg.h"

#include "game/char/HomeServers.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NGuildUnit.h"
#include "net/records/ChatRequest.h"
#include "net/records/Greeting.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"
#include "ui/UiHost.h"

#include <algorithm>

const DialogLayout& CFGuildRoomDlg::Layout() const
{
    using D = CFGuildRoomDlg;
    static constexpr ListColumn columns[] = { { 170 }, { 12 } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::editBack>(3305, u"imagestatic_editbg", kNoMouse),
        Unnamed<CDUIStatic>(3295, u"statictext_title"),
        Unnamed<CDUIStatic>(3296, u"statictext_guildmeet"),
        Bind<&D::greeting>(3297, u"colorstatic_greeting"),
        Unnamed<CDUIButton>(3298, u"button_chat", Click<&D::Chat>),
        Bind<&D::members>(3299, u"listbox_guildinfo", Columns(columns), kGuildBar, DoubleClick<&D::Chat>),
        Bind<&D::name>(3300, u"editbox_guild_name", Enter<&D::Invite>),
        Unnamed<CDUIButton>(3301, u"button_guild_addmode", Click<&D::BeginInviting>),
        Unnamed<CDUIButton>(3302, u"button_guild_warp", kHidden),
        Bind<&D::explanation>(3303, u"colorstatic_guild_explain"),
        Bind<&D::invite>(3304, u"button_guild_add", Click<&D::Invite>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/GuildRoom/DLG_GuildRoom.ddf", .dialog = u"dialog_GuildRoom", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFGuildRoomDlg, CFGuildRoomDlg::kId);

void CFGuildRoomDlg::OnCreate()
{
    // Moves the window up if its lower edge would leave the screen: with a screen height of 768
    // and a window height of 400, a Y of 500 becomes 368.
    SetPosition(GetX(), std::min(GetY(), ui::ScreenSize().height - GetHeight()));
    members->ShowHeader(false);
}

void CFGuildRoomDlg::Show()
{
    SetVisible(true);
    SetInviting(false);
    Refresh();
    // Without an own person nothing is asked, and the greeting control keeps the words it had.
    if (const cltPersonInfoChild* const self = FindOwnPerson())
        Send(GreetingRequest{ .personId = self->GetPersonId(), .kind = Greeting::kForGuild });
}

void CFGuildRoomDlg::SetGreeting(const char16_t* words) { greeting->SetText(words); }

void CFGuildRoomDlg::SetInviting(bool on)
{
    greeting->SetVisible(!on);
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ name, explanation, invite, editBack })
        control->SetVisible(on);
}

void CFGuildRoomDlg::Refresh()
{
    const ListRefill refill(*members);
    const NGuildUnit* const guild = FindOwnGuild();
    // Without a guild an empty Members stands in, so no rows are added.
    for (const auto& [key, member] : guild ? guild->GetMembers() : NGuildUnit::Members())
    {
        CDUIListBoxItem row;
        // The whole id travels as one value behind the name; Chat turns it back with FromValue.
        row.SetColumnTextAndValue(0, member.name, key.ToValue());
        row.SetColor(NGuildManager_Client::GetMemberColour(member.rank, member.online));
        members->AddItem(row);
    }
}

void CFGuildRoomDlg::Chat()
{
    const auto member = FullPersonId::FromValue(members->GetItemUserValue(members->GetSelectedIndex(), 0));
    // The list may hold the player himself, and a chat with oneself is not requested.
    if (!IsOwnPerson(member))
        pclClient->RequestSecretChat(member);
}

void CFGuildRoomDlg::Invite()
{
    const NGuildUnit* const guild = FindOwnGuild();
    const std::u16string wanted = name->GetText();
    if (!guild || wanted.empty())
        return;
    // A full guild is reported with its limit and nothing is sent; the controls for inviting stay
    // up with the typed name.
    if (guild->GetMemberCount() >= guild->GetMaxMembers())
        return Tell(texts::GuildIsFull.WithValues(guild->GetMaxMembers()));
    GuildInviteByName request;
    request.name = wanted;
    Send(request);
    // Returns to the greeting as soon as the request is out, without waiting for an answer.
    SetInviting(false);
}
