/*
 * Shows the player's friends a page at a time and lets him chat with, add or remove them. The
 * layout ties controls to methods; each row carries a friend's key, and GetSelected turns the
 * marked row back into the record that Select, OpenMenu, Remove and Chat work on. RefreshList
 * rebuilds the count, rows and info text from the client's friend list, so the page holds no
 * records of its own. In add mode the info text gives way to the box in which a name is typed.
 */
#include "dialogs/community/CFCommunityFriendDlg.h"

#include "dialogs/community/FCommunity_RightMouseActiveMenu.h"
#include "dialogs/community/FriendRequests.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/community/NFriendList_Client.h"
#include "game/community/cltPostOfficeStore.h"
#include "net/records/Friends.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFCommunityFriendDlg::Layout() const
{
    using D = CFCommunityFriendDlg;
    static constexpr ListColumn columns[] = { { 18 }, { 192 }, { 100 }, { 40 } };
    // The control pointers are filled from this table, so a control that the code uses must be
    // bound here. The two page buttons step the pager by -1 and +1 and name RefreshList to fill
    // the rows again.
    static constexpr ControlBinding controls[] = {
        Bind<&D::editBack>(3352, u"imagestatic_editbg", kNoMouse),
        Bind<&D::list>(3353, u"listbox_friend", Columns(columns), Change<&D::Select>, DoubleClick<&D::Chat>,
            When<EVENT_DUI_LISTBOX_MOUSEOVER, &D::AskForGreeting>, When<EVENT_DUI_LISTBOX_RBUTTONDOWN, &D::OpenMenu>),
        Bind<&D::name>(3354, u"editbox_friend_name", Enter<&D::AddIfRoom>),
        Bind<&D::info>(3355, u"statictext_friend_greed"),
        Bind<&D::explanation>(3356, u"statictext_friend_explain"),
        PageText<&D::pager>(3357, u"statictext_page"),
        PageButton<&D::pager, -1, &D::RefreshList>(3358, u"button_prev"),
        PageButton<&D::pager, +1, &D::RefreshList>(3359, u"button_next"),
        Unnamed<CDUIButton>(3360, u"button_friend_del", Click<&D::Remove>),
        Unnamed<CDUIButton>(3361, u"button_friend_whisper_chat", Click<&D::Chat>),
        Bind<&D::add>(3362, u"button_friend_add", Click<&D::Add>),
        Unnamed<CDUIButton>(3363, u"button_friend_addmode", Click<&D::BeginAdding>),
        Bind<&D::countText>(3364, u"statictext_friendNum", kLineCentre),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CommunityList/DLG_CommunityFriend_new.ddf",
        .dialog = u"dialog_CommunityFriend",
        .controls = controls,
        .hidden = true };
    return layout;
}

void CFCommunityFriendDlg::OnCreate()
{
    constexpr int32_t longestName = 23;
    list->ShowHeader(false);
    list->EnableItemToolTips(true);
    name->SetMaxLength(longestName);
    SetAddMode(false);
}

void CFCommunityFriendDlg::Show()
{
    SetAddMode(false);
    greetings.AskOwn();
    RefreshList();
    SetVisible(true);
}

void CFCommunityFriendDlg::Hide()
{
    // Show leaves the pager alone, so it is set back here for the page to open at its start next
    // time.
    pager.SetPage(0);
    SetVisible(false);
}

void CFCommunityFriendDlg::SetAddMode(bool on)
{
    // The element type is spelled out because the members point to different classes, from which a
    // bare list could not deduce one.
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ name, explanation, add, editBack })
        control->SetVisible(on);
    info->SetVisible(!on);
}

// --- The list --------------------------------------------------------------------------------------------------------

void CFCommunityFriendDlg::RefreshList()
{
    const NFriendList_Client& friends = pclClient->GetFriendList();
    const auto count = int32_t(friends.GetFriends().size());
    // The count goes in before pager.page is read below, so the rows come from the page the pager
    // has settled on.
    pager.SetCount(count, NFriendList_Client::kPageRows);
    // Greetings belong to row numbers, and after the refill a number may stand for somebody else.
    greetings.Clear();
    friends.FillListBox(*list, pager.page);
    countText->SetText(Format(u" %d / %d", count, NFriendList_Client::kMaxFriends));
    ShowSelectedInfo();
}

// The row holds the key and not a pointer, so the record is looked up anew on each call. Null
// means that no row is marked or that its friend has left the list.
FriendRecord* CFCommunityFriendDlg::GetSelected() const
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    return row ? pclClient->GetFriendList().FindByKey(FullPersonId::FromValue(row->columns[1].userValue)) : nullptr;
}

void CFCommunityFriendDlg::ShowSelectedInfo()
{
    info->ClearText();
    const FriendRecord* const one = GetSelected();
    if (!one)
        return;
    std::u16string text = InterfaceText(4656).With(u"charname", one->name);
    // The friend's own words go on a second line; without them no empty line is left behind.
    if (!one->text.empty())
        text.append(u"\r\n").append(one->text);
    info->SetText(text);
}

void CFCommunityFriendDlg::Select()
{
    ShowSelectedInfo();
    if (const FriendRecord* const one = GetSelected()) // else he has gone, and the player may be typing a name
    {
        SetAddMode(false);
        // The box is hidden by now, but BeginAdding does not clear it, so the name is there when
        // add mode opens.
        name->SetText(one->name);
        OpenPostOfficeSendTo(one->name, one->key.GetServer());
    }
}

void CFCommunityFriendDlg::OpenMenu()
{
    const FriendRecord* const one = GetSelected();
    auto* const menu = one ? pclClient->GetOrOpenDialog<FCommunity_RightMouseActiveMenu>() : nullptr;
    // The last argument is true for friends, while OpenMenuOf on the guild page passes false.
    if (menu)
        menu->Open(one->key, one->name, one->online, true);
}

// --- Friends come and go ---------------------------------------------------------------------------------------------

void CFCommunityFriendDlg::Add() { AskToBeFriend(*name); }

// Runs on Enter in the name box. The message about a full list is kept for a name that could be
// added: an empty name, the player's own, or any name while he has no person yet goes on to Add,
// even with a full list, and AskToBeFriend deals with it.
void CFCommunityFriendDlg::AddIfRoom()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const std::u16string wanted = name->GetText();
    const bool isSomebody = !wanted.empty() && self && wanted != self->GetName();
    if (!isSomebody || pclClient->GetFriendList().HasRoom())
        Add();
    else
        Tell(NotifyText(517).WithValues(NFriendList_Client::kMaxFriends));
}

// Changes nothing here. The removal goes to AskToSend together with the question, and the row
// stays until RefreshList finds the friend gone.
void CFCommunityFriendDlg::Remove()
{
    if (const FriendRecord* const one = GetSelected())
        AskToSend(MessageBoxText(470), MessageBoxText(150).WithValues(one->name), FriendRemoval{ one->key });
}

void CFCommunityFriendDlg::Chat()
{
    if (const FriendRecord* const one = GetSelected())
        pclClient->RequestSecretChat(one->key);
}
