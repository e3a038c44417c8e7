/*
 * Shows the player's friends and lets him chat with them, add and remove them. Refresh builds one
 * row for each friend and stores the friend's key in it; GetChosen reads that key back and looks
 * the friend up, and Choose, Chat and Remove start from there. SetAdding switches the window
 * between the greeting and the boxes for a new friend. Choosing a friend returns to the greeting,
 * passes his name to the post office and asks for his words.
 */
#include "dialogs/community/CFFriendDlg.h"

#include "dialogs/community/FriendRequests.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/community/NFriendList_Client.h"
#include "game/community/cltPostOfficeStore.h"
#include "net/records/Friends.h"
#include "net/records/Greeting.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

const DialogLayout& CFFriendDlg::Layout() const
{
    using D = CFFriendDlg;
    static constexpr ListColumn columns[] = { { 190 }, { 12 } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::editBack>(417, u"imagestatic_editbg", kNoMouse),
        Bind<&D::friends>(
            408, u"listbox_friend", Columns(columns), kFriendBar, Change<&D::Choose>, DoubleClick<&D::Chat>),
        Bind<&D::name>(409, u"editbox_friend_name", Enter<&D::AddIfRoom>),
        Bind<&D::greeting>(410, u"editbox_friend_greed"),
        Bind<&D::explanation>(411, u"editbox_friend_explain"),
        Unnamed<CDUIButton>(412, u"button_friend_del", Click<&D::Remove>),
        Unnamed<CDUIButton>(413, u"button_friend_whisper_chat", Click<&D::Chat>),
        Bind<&D::add>(414, u"button_friend_add", Click<&D::Add>),
        Unnamed<CDUIButton>(415, u"button_friend_addmode", Click<&D::BeginAdding>),
        Unnamed<CDUIStatic>(416, u"statictext_title", kLineLeft),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/Friend/DLG_Friend.ddf", .dialog = u"dialog_Friend", .controls = controls, .hidden = true
    };
    return layout;
}
REGISTER_DIALOG(CFFriendDlg, CFFriendDlg::kId);

void CFFriendDlg::OnCreate()
{
    constexpr int32_t longestName = 23;
    const auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>();
    // x and y are read only if GetButtonPos succeeds, and it is asked only if the menu exists. The
    // window goes to the left of the button: x 800 and width 250 give 550.
    if (int32_t x, y; menu && menu->GetButtonPos(kFriendsButton, x, y))
        SetPosition(x - GetWidth(), y);
    KeepOnScreen();
    friends->ShowHeader(false);
    name->SetMaxLength(longestName);
    SetAdding(false);
    // Without a person of his own a default id goes in; AskForGreeting sends only ids above 0.
    AskForGreeting(FindOwnPerson() ? FindOwnPerson()->GetPersonId() : PersonId());
}

void CFFriendDlg::Show()
{
    if (IsVisible())
        return Hide();
    // The rows are built first, so the window does not appear with old ones.
    Refresh();
    SetVisible(true);
    SetAction(true);
}

void CFFriendDlg::Refresh()
{
    constexpr Color here = 0xFFFFFFFF, away = 0xFF777777;
    const ListRefill refill(*friends);
    for (const auto& [key, one] : pclClient->GetFriendList().GetFriends())
    {
        CDUIListBoxItem row;
        // GetChosen turns this value back with FromValue, so both have to use column 0.
        row.SetColumnTextAndValue(0, one.name, key.ToValue()); // namesakes live on other servers
        row.SetColumnText(1, one.online ? Format(u"%d", int32_t(one.level)) : u"off");
        row.SetColor(one.online ? here : away);
        friends->AddItem(row);
    }
}

void CFFriendDlg::SetAdding(bool on)
{
    // Only visibility changes; the name box keeps its text, so BeginAdding after Choose offers the
    // chosen name.
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ name, explanation, add, editBack })
        control->SetVisible(on);
    greeting->SetVisible(!on);
}

FriendRecord* CFFriendDlg::GetChosen() const
{
    const CDUIListBoxItem* const row = friends->GetSelectedItem();
    // Null without a selected row, so the callers test it before use.
    return row ? pclClient->GetFriendList().FindByKey(FullPersonId::FromValue(row->columns[0].userValue)) : nullptr;
}

void CFFriendDlg::AskForGreeting(PersonId person)
{
    if (person.value > 0)
        Send(GreetingRequest{ .personId = person, .kind = Greeting::kForFriends });
}

void CFFriendDlg::SetGreeting(const char16_t* words) { greeting->SetText(words); }

void CFFriendDlg::Choose()
{
    const FriendRecord* const one = GetChosen();
    if (!one)
        return;
    SetAdding(false);
    name->SetText(one->name);
    OpenPostOfficeSendTo(one->name, one->key.GetServer());
    AskForGreeting(one->key.NumberThere());
}

void CFFriendDlg::Chat()
{
    if (const FriendRecord* const one = GetChosen())
        pclClient->RequestSecretChat(one->key);
}

void CFFriendDlg::Add() { AskToBeFriend(*name); }

// Enter in the name box comes here, the button goes to Add.
void CFFriendDlg::AddIfRoom()
{
    if (pclClient->GetFriendList().HasRoom())
        Add();
    else
        Tell(NotifyText(517).WithValues(NFriendList_Client::kMaxFriends));
}

void CFFriendDlg::Remove()
{
    // The row is not taken out here; it goes with a Refresh after the friend list has dropped him.
    if (const FriendRecord* const one = GetChosen())
        AskToSend(MessageBoxText(470), MessageBoxText(150).WithValues(one->name), FriendRemoval{ one->key });
}
