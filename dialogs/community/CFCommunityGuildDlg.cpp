/*
 * Shows the player's guild with its notice and members, and offers invitation, chat, crafting and
 * the way to the village. Refresh rebuilds all of it from the guild that FindOwnGuild returns and
 * hides the page when there is none. Rows carry the member's key, which GetChosen looks up again
 * for selection, chat and menu. ListMembers and OpenMenuOf stand outside the class because the
 * nation page uses them too.
 */
#include "dialogs/community/CFCommunityGuildDlg.h"

#include "dialogs/community/CFCommunityGuildCraft.h"
#include "dialogs/community/FCommunity_RightMouseActiveMenu.h"
#include "dialogs/map/TravelRules.h"
#include "dialogs/town/CFGuildDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/GuildMessages.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/cltPostOfficeStore.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ControlFillers.h"
#include "ui/ListRefill.h"

const DialogLayout& CFCommunityGuildDlg::Layout() const
{
    using D = CFCommunityGuildDlg;
    static constexpr ListColumn columns[] = { { 290 }, { 55 } };
    // The warp button starts disabled; Refresh enables it once the guild is known to have a
    // village.
    static constexpr ControlBinding controls[] = {
        Bind<&D::editBack>(3341, u"imagestatic_editbg", kNoMouse),
        Bind<&D::title>(3342, u"statictext_guildmeet", kLineLeft),
        Bind<&D::notice>(3343, u"editbox_greeting"),
        Unnamed<CDUIButton>(3344, u"button_chat", Click<&D::Chat>),
        Bind<&D::list>(3345, u"listbox_guildinfo", Columns(columns), Change<&D::Select>, DoubleClick<&D::Chat>,
            When<EVENT_DUI_LISTBOX_MOUSEOVER, &D::AskForGreeting>, When<EVENT_DUI_LISTBOX_RBUTTONDOWN, &D::OpenMenu>),
        Bind<&D::name>(3346, u"editbox_guild_name", Enter<&D::Invite>),
        Bind<&D::explanation>(3347, u"statictext_guild_explain", kLineCentre),
        Unnamed<CDUIButton>(3348, u"button_guild_addmode", Click<&D::BeginInviting>),
        Unnamed<CDUIButton>(3349, u"button_guild_guildcraft", Click<&D::OpenCraft>),
        Bind<&D::add>(3350, u"button_guild_add", Click<&D::Invite>),
        Bind<&D::warp>(3351, u"button_guild_warp", kDisabled, Click<&D::Warp>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CommunityList/DLG_CommunityGuild_new.ddf",
        .dialog = u"dialog_communityguild",
        .controls = controls,
        .hidden = true };
    return layout;
}

void CFCommunityGuildDlg::OnCreate()
{
    constexpr int32_t longestName = 23;
    list->ShowHeader(false);
    list->EnableItemToolTips(true);
    name->SetMaxLength(longestName);
}

// Visible comes first because Refresh may call Hide. The other way round, a player without a guild
// would be left with an open page.
void CFCommunityGuildDlg::Show()
{
    SetVisible(true);
    SetAddMode(false);
    Refresh();
}

// The title and notice share their place with the invitation controls, so one group is shown
// exactly when the other is hidden.
void CFCommunityGuildDlg::SetAddMode(bool on)
{
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ name, explanation, add, editBack })
        control->SetVisible(on);
    title->SetVisible(!on);
    notice->SetVisible(!on);
}

// Goes through the members twice, first for those online and then for the rest, which keeps the
// guild's own order within both groups. With A and C offline and B and D online, the rows are B,
// D, A, C.
void ListMembers(CDUIListBox& list, const NGuildUnit& guild)
{
    // Must stay a named local, so that it lasts until the last row is added; an unnamed one would
    // end on this line.
    const ListRefill refill(list);
    for (const bool online : { true, false })
        for (const auto& [key, member] : guild.GetMembers())
        {
            if ((member.online != 0) != online)
                continue;
            CDUIListBoxItem row;
            // The key in column 0 is what GetChosen here and on the nation page reads back.
            row.SetColumnTextAndValue(0, member.name, key.ToValue());
            row.SetColumnText(1, texts::LevelOf.WithValues(int32_t(member.level)));
            row.SetColor(NGuildManager_Client::GetMemberColour(member.rank, online));
            for (const int32_t column : { 0, 1 })
                row.SetColumnKind(column, online);
            list.AddItem(row);
        }
}

void CFCommunityGuildDlg::Refresh()
{
    const NGuildUnit* const guild = FindOwnGuild();
    // Once the page has hidden itself, CFCommunityListDlg::Action finds no page open and turns to
    // the friends.
    if (!guild)
        return Hide();
    const std::u16string posted = guild->GetPostedText(0);
    // An empty notice stays empty rather than becoming a pair of colour marks around nothing.
    notice->SetText(posted.empty() ? posted : Format(u"<C06>%s</C>", posted));
    // Greetings go by row, and the rows are about to change.
    greetings.Clear();
    ListMembers(*list, *guild);
    // A village number of 0 or less means that there is none to go to.
    warp->SetEnabled(guild->GetVillage(0) > 0);
}

// Null if no row is marked, if the player has no guild, or if the member has left since the rows
// were filled.
const GuildMember* CFCommunityGuildDlg::GetChosen() const
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    NGuildUnit* const guild = row ? FindOwnGuild() : nullptr;
    return guild ? guild->FindMember(FullPersonId::FromValue(row->columns[0].userValue)) : nullptr;
}

void CFCommunityGuildDlg::Select()
{
    // With nobody chosen the mode is left as it is, so an invitation being typed is not lost.
    if (const GuildMember* const member = GetChosen())
    {
        SetAddMode(false);
        OpenPostOfficeSendTo(member->name, member->who.GetServer());
    }
}

void CFCommunityGuildDlg::Chat()
{
    if (const GuildMember* const member = GetChosen())
        pclClient->RequestSecretChat(member->who);
}

void OpenMenuOf(const GuildMember& member)
{
    // The dialog may not open, hence the check before use.
    if (auto* const menu = pclClient->GetOrOpenDialog<FCommunity_RightMouseActiveMenu>())
        menu->Open(member.who, member.name, member.online, false);
}

void CFCommunityGuildDlg::OpenMenu()
{
    if (const GuildMember* const member = GetChosen())
        OpenMenuOf(*member);
}

void CFCommunityGuildDlg::OpenCraft() { ShowDialog<CFCommunityGuildCraft>(); }

// Serves both the button and Enter. The checks run from silent to spoken: without a guild, a
// person or a name nothing happens, while the player's own name, a full guild and a server with
// kServerSeveralServers each get a message. Only a name that passes them all is sent.
void CFCommunityGuildDlg::Invite()
{
    const NGuildUnit* const guild = FindOwnGuild();
    const cltPersonInfoChild* const self = FindOwnPerson();
    const std::u16string wanted = name->GetText();
    if (!guild || !self || wanted.empty())
        return;
    // The cast drops whatever ShowNotifyMsg returns, so that the call can stand in the return of a
    // void method.
    if (wanted == self->GetName())
        return void(pclClient->ShowNotifyMsg(MessageBoxText(556).Get(), MessageBoxText(557).Get()));
    // Full means that the limit is reached: with a limit of 30, the 30th member already blocks the
    // next invitation.
    if (guild->GetMemberCount() >= guild->GetMaxMembers())
        return Tell(texts::GuildIsFull.WithValues(guild->GetMaxMembers()));
    if (pclClient->HasServerAttribute(kServerSeveralServers))
        return Tell(NotifyText(1131));
    GuildInviteRequest request;
    request.name = wanted;
    Send(GAMEMSG_REQUEST_CS_GUILDINVITE, request);
}

// On a map with the flag the player is told why he cannot go. Without a character, or while
// IsHeldHere holds, the request is not sent.
void CFCommunityGuildDlg::Warp()
{
    const cltCharClient* const self = FindOwnChar();
    if (self && self->IsOnMapWithFlag())
        Tell(texts::NotFromHere);
    else if (self && !IsHeldHere())
        Send(kRequestGuildVillageWarp, int32_t(0));
}
