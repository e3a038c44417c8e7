/*
 * Shows the marks of the guilds in the player's nation and the members of one of them. The field
 * guild names the one on display: Show empties it, Refresh falls back to the player's own guild,
 * and a click on a mark sets another. Rows and chosen member must both come from that guild, so it
 * changes together with the list. Show draws what is known at once and asks for the nation again,
 * and the page is drawn anew when Refresh is called.
 */
#include "dialogs/community/CFCommunityNationDlg.h"

#include "core/WindowIds.h"
#include "dialogs/community/CFCommunityGuildDlg.h"
#include "dialogs/community/NationLists.h"
#include "game/char/HomeServers.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NGuildUnit.h"
#include "game/community/NationTable.h"
#include "game/community/cltPostOfficeStore.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"

#include <algorithm>

const DialogLayout& CFCommunityNationDlg::Layout() const
{
    using D = CFCommunityNationDlg;
    static constexpr ListColumn columns[] = { { 290, DT_VCENTER }, { 56, DT_VCENTER }, { 16, DT_VCENTER } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::leader>(3325, u"statictext_explain", DT_VCENTER),
        Bind<&D::notice>(3326, u"statictext_nationnotice", DT_VCENTER),
        Unnamed<CDUIStatic>(3327, u"statictext_NONAME2", DT_VCENTER),
        Bind<&D::invite>(3328, u"button_NONAME1", kHidden, Click<&D::Invite>),
        Bind<&D::marks>(
            3329, u"imagestatic_NONAME%d", From(1), kHidden, When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::ChooseGuild>),
        Unnamed<CDUIStatic>(3339, u"statictext_NONAME1"),
        Bind<&D::list>(3340, u"listbox_NONAME1", Columns(columns), Change<&D::Select>, DoubleClick<&D::Chat>,
            When<EVENT_DUI_LISTBOX_MOUSEOVER, &D::AskForGreeting>, When<EVENT_DUI_LISTBOX_RBUTTONDOWN, &D::OpenMenu>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CommunityList/DLG_CommunityNation_new.ddf",
        .dialog = u"dialog_communitynation",
        .controls = controls,
        .hidden = true };
    return layout;
}

void CFCommunityNationDlg::OnCreate()
{
    list->ShowHeader(false);
    list->EnableItemToolTips(true);
}

void CFCommunityNationDlg::Show()
{
    SetVisible(true);
    // An empty id makes Refresh choose the player's own guild, so the page opens with it whatever
    // was looked at before.
    guild = {};
    Refresh();
    Send(kRequestMyNation); // nobody tells that another guild leads by now
}

// Place must lie between 0 and kGuilds - 1; it is not checked here.
NGuildUnit* CFCommunityNationDlg::GetGuild(int32_t place) const
{
    return pclClient->GetGuildManager().FindGuild(OwnNation().guilds[place].id);
}

void CFCommunityNationDlg::Refresh()
{
    const NGuildUnit* const own = FindOwnGuild();
    // The page is left as it is without a guild or a nation, and UpdateTabs of the list dialog
    // takes it away.
    if (!own || !OwnNation().id)
        return;
    const auto& members = OwnNation().guilds;
    // A guild picked by the player survives a refresh as long as it is still among the nation's
    // guilds.
    if (!guild || std::ranges::find(members, guild, &MyNationInfo::Guild::id) == std::end(members))
        guild = own->GetId(); // the one that he looked at has left
    // Two conditions must hold: the guild leads the nation, and the player is master of that
    // guild.
    invite->SetVisible(LeadsOwnNation() && IsGuildMaster());
    for (int32_t place = 0; place < kGuilds; place++)
        ShowMark(place);
    ShowGuild();
}

// Marks lie on sheets of 16 by 16 cells, each 32 pixels wide and high, so a sheet holds 256.
// Number 300 is on the second sheet, VILLAGEMARK02, in column 300 % 16 = 12 and row 18 % 16 = 2,
// which gives the rectangle from 384, 64 to 416, 96. A negative number means that the guild has no
// mark, and the picture for that is 30 pixels wide and high.
void CFCommunityNationDlg::ShowMark(int32_t place)
{
    constexpr int32_t side = 16, size = 32, none = 30;
    NGuildUnit* const member = GetGuild(place);
    CDUIImageStatic& mark = *marks[place];
    // A place without a known guild shows nothing, and its control takes no part in what follows.
    mark.SetVisible(member != nullptr);
    if (!member)
        return;
    if (const int32_t number = member->GetMark(); number < 0)
    {
        mark.SetTexture(LanguagePath(u"NGImg\\DUI\\EmptyVillageMark.tga").c_str());
        mark.SetTextureRect({ 0, 0, none, none });
    }
    else
    {
        const Point cell{ size * (number % side), size * (number / side % side) };
        // The 0 is a fixed part of the file name, so the names have two digits for sheets 1 to 9
        // only.
        const std::u16string sheet = Format(u"NGImg\\DUI\\VILLAGEMARK0%d.tga", number / (side * side) + 1);
        mark.SetTexture(LanguagePath(sheet.c_str()).c_str());
        mark.SetTextureRect({ cell.x, cell.y, cell.x + size, cell.y + size });
    }
    mark.SetToolTipText(InterfaceText(1293).WithValues(member->GetName(), member->GetMasterName(), member->GetLevel(),
        member->GetMemberCount(), member->GetMaxMembers(), VillageNameOrNone(member->GetVillage(0))));
    // The line about the leader is written here because it needs the name of the guild at this
    // very place.
    if (OwnNation().guilds[place].role == MyNationInfo::kEmperor)
        leader->SetText(InterfaceText(1292).With(u"nationname", OwnNation().name, u"guildname", member->GetName()));
}

void CFCommunityNationDlg::ShowGuild()
{
    // The notice is the nation's and stays the same whichever guild is chosen.
    notice->SetText(OwnNation().notice);
    greetings.Clear();
    if (const NGuildUnit* const chosen = pclClient->GetGuildManager().FindGuild(guild))
        ListMembers(*list, *chosen);
}

// The marks do not depend on the choice, so only the lower part is drawn again.
void CFCommunityNationDlg::ChooseGuild(int32_t place)
{
    const NGuildUnit* const chosen = GetGuild(place);
    if (!chosen)
        return;
    guild = chosen->GetId();
    ShowGuild();
}

void CFCommunityNationDlg::Invite()
{
    if (pclClient->GetNationTable().IsBeforeWar())
        return Tell(NotifyText(1856), kLineGold); // nobody joins right before a fight
    // Opened by its id, so this page needs no knowledge of the window's class.
    pclClient->GetOrOpenDialog(kNationInviteWindow);
}

// Searches the guild on display and not the player's own, as the rows may belong to another guild
// of the nation. Null if no row is marked, or if the guild or member is no longer known.
const GuildMember* CFCommunityNationDlg::GetChosen() const
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    NGuildUnit* const chosen = row ? pclClient->GetGuildManager().FindGuild(guild) : nullptr;
    return chosen ? chosen->FindMember(FullPersonId::FromValue(row->columns[0].userValue)) : nullptr;
}

void CFCommunityNationDlg::Select()
{
    if (const GuildMember* const member = GetChosen())
        OpenPostOfficeSendTo(member->name, member->who.GetServer());
}

void CFCommunityNationDlg::Chat()
{
    const GuildMember* const member = GetChosen();
    // The list may contain the player himself, with whom no chat is opened.
    if (member && !IsOwnPerson(member->who))
        pclClient->RequestSecretChat(member->who, member->name);
}

void CFCommunityNationDlg::OpenMenu()
{
    if (const GuildMember* const member = GetChosen())
        OpenMenuOf(*member);
}
