/*
 * Runs one private chat window, which is either a whisper or a room. `room` decides which: at 0
 * `members` holds just the partner, otherwise it holds the people of the room with the player
 * among them. OpenOneToOne starts a whisper, ConvertToRoom and ReplaceMembers fill `members` and
 * then go through BecomeRoom, and SetPartner leads back to a whisper. Lines from either side are
 * shown through AddChatLine; a typed line is sent first and then shown here without waiting for an
 * answer. The look depends on `isMini` and `isLarge`, and SetBackground has to follow a change of
 * either.
 */
#include "dialogs/community/CFPrivateChatDlg.h"

#include "dialogs/community/CFAniEmoticonDlg.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/CFPrivateChatFontDlg.h"
#include "dialogs/community/CFPrivateChatInviteListDlg.h"
#include "dialogs/community/CFPrivateChatMemberListDlg.h"
#include "dialogs/community/CFPrivateChatPopUpMenuDlg.h"
#include "dialogs/community/CFPrivateChatRejectDlg.h"
#include "dialogs/community/PrivateChatManager.h"
#include "dialogs/map/TravelRules.h"
#include "dialogs/menu/PopUpMenu.h"
#include "game/char/HomeServers.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/CommonTexts.h"
#include "game/world/cltServerList.h"
#include "net/records/PrivateChat.h"
#include "net/records/ServerInfo.h"
#include "present/cltWordFilter.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>

static constexpr Size kSmall{ 278, 298 }, kLarge{ 278, 458 }, kBar{ 200, 27 };
static constexpr int32_t kGrowth = 154;
// The input box takes 100 characters, but SendChatText sends at most 99 of them, and
// InsertEmoticon stops at 99 too.
static constexpr size_t kLongestLine = 100;
static constexpr int32_t kNewsColour = 15, kGreetingColour = 12;

const DialogLayout& CFPrivateChatDlg::Layout() const
{
    using D = CFPrivateChatDlg;
    // Two controls start hidden: the member button belongs to rooms and the bar to the folded
    // window. A focused input box makes this window the receiver of emoticons.
    static constexpr ControlBinding controls[] = {
        Bind<&D::lines>(1772, u"chatedit_PrivateChat"),
        Bind<&D::input>(1773, u"editbox_PrivateChatInputEdit", Enter<&D::SendChatText>,
            When<EVENT_DUI_IMEEDITBOX_FOCUS_IN, &D::ListenToEmoticons>),
        Unnamed<CDUIButton>(1774, u"button_resize", Click<&D::ToggleSize>),
        Unnamed<CDUIButton>(1778, u"button_mini", Click<&D::ToggleMini>),
        Bind<&D::menu>(1779, u"button_popmenu", Click<&D::ToggleMenu>),
        Bind<&D::title>(1782, u"statictext_username", kNoMouse),
        Bind<&D::party>(1784, u"button_party", Click<&D::InviteToParty>),
        Bind<&D::memberList>(1785, u"button_memberlist", Click<&D::ToggleMembers>, kHidden),
        Bind<&D::invite>(1786, u"button_invite", Click<&D::ToggleInvitation>),
        Bind<&D::fontColour>(1787, u"button_fontcolor", Click<&D::ToggleColours>),
        Bind<&D::bar>(1788, u"imagestatic_bar", DoubleClick<&D::ToggleMini>, kHidden),
        Unnamed<CDUIButton>(1789, u"button_emoticon", Click<&D::ToggleEmoticons>),
        On<&D::Leave>(kCloseButton),
    };
    // The window starts hidden, so whoever fills it has to show it, as OpenOneToOne, ConvertToRoom
    // and ReplaceMembers do. `actionMs` paces Action and with it the blinking of the bar.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PrivateChatDlg/DLG_PrivateChat.ddf",
        .dialog = u"dialog_PrivateChat",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 50,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(
    CFPrivateChatDlg, { CFPrivateChatDlg::kId, CFPrivateChatDlg::kLastId }, Made::BeforeNeeded, Made::KeepsNews);

void CFPrivateChatDlg::OnCreate()
{
    constexpr int32_t corner = 300, step = 20, outlined = 2;
    title->SetTextEffect(outlined);
    lines->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine | CDUIEditBox::kRich, true);
    input->SetMaxLength(int32_t(kLongestLine));
    // Each window number gets its own place, so that several open ones do not cover each other:
    // number 61 starts at 300, 200 and number 70 at 480, 380.
    const int32_t place = corner + step * (GetDialogId() - kId);
    SetPosition(place, place - 100);
    KeepOnScreen();
    pclClient->SetFlashWindow(1);
    // The four child windows have to exist before anybody talks here, because the methods below
    // use these pointers without a test for null.
    menuWindow = CreateChild<CFPrivateChatPopUpMenuDlg>();
    memberWindow = CreateChild<CFPrivateChatMemberListDlg>();
    inviteWindow = CreateChild<CFPrivateChatInviteListDlg>();
    colourWindow = CreateChild<CFPrivateChatFontDlg>();
    SetBackground();
}

// --- Who talks here --------------------------------------------------------------------------------------------------

// Where several servers meet, each has people of the same names and numbers. Not every entry says where its own is.
static bool AreApart(const PrivateChatMember& one, const PrivateChatMember& other)
{
    // One pair that differs is enough. Both are compared since an entry may lack one of the two.
    return AreServersApart(one.who.GetServer(), other.who.GetServer()) ||
           AreServersApart(one.shownServer, other.shownServer);
}

// The player's own entry has the server's number in place of a person's.
static bool IsSame(const PrivateChatMember& one, const PrivateChatMember& other)
{
    if (AreApart(one, other))
        return false;
    // An equal name is enough, and so is an equal number, which still finds somebody whose name
    // differs. Numbers do not count when either entry is the player's own, or a person whose
    // number happens to equal the server's would pass for the player.
    return one.name == other.name || (one.who.NumberThere() == other.who.NumberThere() &&
                                         !CFPrivateChatDlg::IsSelf(one) && !CFPrivateChatDlg::IsSelf(other));
}

static std::u16string NameOf(const PrivateChatMember& member) { return std::u16string(member.name); }

static PrivateChatMember OwnMember()
{
    // Built anew on each call, so it carries the character's present number. The name stays empty
    // while the own person is not found.
    PrivateChatMember self{ .who{ pclClient->GetOwnServer(), { pclClient->GetServerInfo().serverNumber } },
        .charId = pclClient->GetClientCharUnique() };
    if (const cltPersonInfoChild* const person = FindOwnPerson())
        self.name = person->GetName();
    return self;
}

bool CFPrivateChatDlg::IsSelf(const PrivateChatMember& member)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Where several servers meet, a name proves nothing once the entry has a `charId`; then the
    // character's number alone decides. An entry whose `charId` is 0 is still recognised by its
    // name.
    const bool mayBeNamesake = pclClient->HasServerAttribute(kServerSeveralServers) && member.charId;
    return !IsOtherServer(member.who.GetServer()) &&
           (pclClient->IsClientCharUnique(member.charId) || (self && member.name == self->GetName() && !mayBeNamesake));
}

bool CFPrivateChatDlg::MatchesPartner(const PrivateChatMember& partner) const
{
    // A room does not match even if this person is in it, so a whisper from him is not taken for a
    // line of the room.
    return !room && !members.empty() && IsSame(members.front(), partner);
}

const PrivateChatMember* CFPrivateChatDlg::GetSelectedMember() const
{
    // With nobody selected, -1 turns into a huge size_t, fails the range test below and gives
    // null. An index past the end ends the same way.
    const size_t index = room ? size_t(selected) : 0;
    return index < members.size() ? &members[index] : nullptr;
}

void CFPrivateChatDlg::OpenOneToOne(const PrivateChatMember& partner, int32_t partnerLevel)
{
    const bool isNear = !IsOtherServer(partner.who.GetServer());
    for (CDUIButton* const button : { menu, invite, party }) // they name him by his number on the own server
        button->SetEnabled(isNear);
    lines->ClearText();
    level = partnerLevel;
    // A `fontColor` of 0 counts as not set and leaves the window's present colour, which is 2 at
    // first.
    colour = GetClientConfig().fontColor ? int32_t(GetClientConfig().fontColor) : colour;
    SetPartner(partner);
    AddChatLine(texts::NoticeBox.Get(), InterfaceText(844).Get(), true, kNewsColour);
    Show();
}

void CFPrivateChatDlg::SetPartner(const PrivateChatMember& partner)
{
    if (room) // whoever stays there is another one than the first partner, maybe
        level = 0;
    // Has to be cleared before UpdateTitle, which words the title of a whisper and of a room
    // differently.
    room = 0;
    members = { partner };
    ShowMemberButton(false);
    memberWindow->Hide();
    UpdateTitle();
}

// Who comes back has another number on the server, which somebody else may have had before, and maybe another name.
void CFPrivateChatDlg::RenewPartner(const PrivateChatMember& partner, int32_t partnerLevel)
{
    // Needs a partner in `members` already, since front() of an empty vector is undefined.
    if (partner.charId == members.front().charId) // he was not away; what his craft says comes under the system's name
        return;
    const PrivateChatMember before = std::exchange(members.front(), partner);
    if (!partner.who.GetServer()) // not every word of him says where he is
    {
        // Joins the server known before to the new number: if he was number 120 on server 3 and
        // now comes as number 45 without a server, he is kept as number 45 on server 3.
        members.front().who = { before.who.GetServer(), partner.who.NumberThere() };
        members.front().shownServer = before.shownServer;
    }
    // A level of 0 means that it was not told, so the earlier one stays.
    if (partnerLevel > 0)
        level = partnerLevel;
    UpdateTitle();
}

// A folded window shows it when it is unfolded.
void CFPrivateChatDlg::ShowMemberButton(bool on)
{
    // Taken out first, so that the button is not listed twice when this is called again, and does
    // not come back on unfolding after it was switched off.
    std::erase(folded, memberList);
    if (on && isMini)
        folded.push_back(memberList);
    memberList->SetVisible(on && !isMini);
}

void CFPrivateChatDlg::BecomeRoom(int32_t roomId)
{
    // `members` must hold the new people by now, because the title is made from them. A selection
    // made in the former list would point at somebody else, so it is dropped.
    room = roomId;
    selected = -1;
    ShowMemberButton(true);
    memberWindow->Fill();
    UpdateTitle();
}

void CFPrivateChatDlg::ConvertToRoom(
    int32_t roomId, const PrivateChatMember& partner, const PrivateChatMember& added, const char16_t* greeting)
{
    // Unfolded before anything is added, so that the lines below start no blinking and the member
    // button appears at once.
    SetMini(false);
    // The partner stands before the added one because UpdateTitle names the first member who is
    // not the player.
    members = { OwnMember(), partner, added };
    AddNotice(InterfaceText(994).WithValues(NameOf(partner)));
    BecomeRoom(roomId);
    if (*greeting)
        AddChatLine(NameOf(added), greeting, false, kGreetingColour);
    Show();
    memberWindow->ShowBeside(isLarge);
}

void CFPrivateChatDlg::ReplaceMembers(int32_t roomId, std::span<const PrivateChatMember> everybody)
{
    // `everybody` must not be a view of `members` itself, since a vector cannot be assigned from
    // its own elements.
    members.assign(everybody.begin(), everybody.end());
    colour = GetClientConfig().fontColor ? int32_t(GetClientConfig().fontColor) : colour;
    BecomeRoom(roomId);
    AddChatLine(texts::NoticeBox.Get(), InterfaceText(844).Get(), true, kNewsColour);
    Show();
}

void CFPrivateChatDlg::AddMember(const PrivateChatMember& member)
{
    // A full room of 20 and somebody who is listed already are both passed over without a notice.
    if (members.size() >= kMembers ||
        std::ranges::any_of(members, [&](const auto& one) { return IsSame(one, member); }))
        return;
    members.push_back(member);
    AddNotice(InterfaceText(994).WithValues(NameOf(member)));
    memberWindow->Fill();
    UpdateTitle();
}

void CFPrivateChatDlg::RemoveMember(const PrivateChatMember& member, bool notice)
{
    const auto gone = std::ranges::find_if(members, [&](const auto& one) { return IsSame(one, member); });
    if (gone == members.end())
        return;
    if (notice)
        AddNotice(InterfaceText(995).WithValues(NameOf(member)));
    *gone = members.back();
    members.pop_back();
    selected = -1;
    memberWindow->Fill();
    UpdateTitle();
}

// --- Lines -----------------------------------------------------------------------------------------------------------

void CFPrivateChatDlg::AddChatLine(
    const std::u16string& speaker, const char16_t* text, bool isSystem, int32_t colourIndex)
{
    constexpr int16_t firstLine = 13;
    constexpr int32_t blinkLength = 13;
    std::u16string shown(text);
    // The filter works on a writable copy and its answer is not used: the line is shown in any
    // case, with whatever the filter changed in the copy. The speaker's name does not pass through
    // it.
    cltWordFilter().IsTextAllowed(shown.data());
    // Folded, each new line starts the count for Action afresh; unfolded, there is nothing to draw
    // attention to.
    blink = isMini ? blinkLength : -1;
    lines->AppendChatMessage(
        { .text = InterfaceText(isSystem ? 952 : 911).WithValues(speaker) + shown, .colorIndex = colourIndex });
    // The exchange sets the flag and returns its former value, so the sound comes with the
    // window's first line and not with later ones.
    if (!std::exchange(hasLines, true))
        pclClient->QueueEffectSound(firstLine);
}

void CFPrivateChatDlg::AddOwnLine(const char16_t* text, int32_t colourIndex)
{
    AddChatLine(NameOf(OwnMember()), text, false, colourIndex);
}

void CFPrivateChatDlg::AddNotice(const std::u16string& text)
{
    AddChatLine(texts::NoticeBox.Get(), text.c_str(), true, kNewsColour);
}

void CFPrivateChatDlg::AddGreeting(const PrivateChatMember& partner, const std::u16string& greeting)
{
    AddChatLine(NameOf(partner), greeting.c_str(), true, kGreetingColour);
}

void CFPrivateChatDlg::SendChatText()
{
    constexpr int32_t questPrivateChat = 40;
    const std::u16string text = std::u16string(input->GetText()).substr(0, kLongestLine - 1); // so much is sent
    if (text.empty() || members.empty())
        return;
    const auto isRejected = [](const auto& member) { return pclClient->GetPrivateChats().IsRejected(member); };
    // One rejected member holds back the line for the whole room. The text stays in the input box,
    // because the return comes before ClearText.
    if (std::ranges::any_of(members, isRejected))
        return Tell(NotifyText(1293));
    if (room)
    {
        // The window goes along as 0 to 9, counted from the first window number, so 63 is sent as
        // 2.
        RoomLineRequest line{ .room = room, .window = uint8_t(GetDialogId() - kId), .colour = uint8_t(colour) };
        line.text = text;
        Send(line);
    }
    else
    {
        const PrivateChatMember& partner = members.front();
        WhisperRequest line{ .charId = partner.charId, .who = partner.who, .colour = colour };
        line.text = text;
        Send(line);
    }
    if (cltCharClient* const self = FindOwnChar())
        self->ReportQuestCondition(questPrivateChat, 0, 0);
    // Shows the full text that was sent. The box is emptied last, after the line has gone out and
    // been shown.
    AddOwnLine(text.c_str(), colour);
    input->ClearText();
}

void CFPrivateChatDlg::InviteByName(const char16_t* name)
{
    if (!*name || members.empty())
        return;
    if (room)
    {
        RoomInviteRequest request{ .room = room };
        request.name = name;
        Send(request);
        return;
    }
    // From a whisper, the request carries the present partner along with the invited name, so that
    // a room can be made of the three. This window remains a whisper until ConvertToRoom or
    // ReplaceMembers gives it a room number.
    RoomFoundingRequest request{ .partner = members.front() };
    request.name = name;
    Send(request);
}

void CFPrivateChatDlg::SetColour(int32_t index)
{
    colour = index;
    // Also handed to the client's configuration, whose `fontColor` OpenOneToOne and ReplaceMembers
    // start from.
    GetClientConfig().SetFontColor(index);
}

void CFPrivateChatDlg::SetEmoticonImage(bool on) { lines->SetMode(CDUIEditBox::kRich, on); }

void CFPrivateChatDlg::BeginTyping()
{
    // Folding hides the input box, so the window is unfolded before the box gets the focus.
    SetMini(false);
    Show();
    RequestFocus(input);
}

void CFPrivateChatDlg::InsertEmoticon(const char16_t* code)
{
    // A code goes in whole or not at all, since a part of it would be mere text. With 95
    // characters in the box a code of 4 still fits; with 96 it is left out.
    if (std::u16string_view(input->GetText()).size() + std::u16string_view(code).size() < kLongestLine)
        input->InsertText(code, true);
}

void CFPrivateChatDlg::ListenToEmoticons()
{
    if (auto* const emoticons = pclClient->GetDialog<CFAniEmoticonDlg>())
        emoticons->SetReceiver(this);
}

// --- Look ------------------------------------------------------------------------------------------------------------

static std::u16string ServerNameOf(const PrivateChatMember& member)
{
    WorldRecord server;
    // FindServer fills `server`, so the name may be read only if it succeeded. Otherwise the
    // result is empty and adds nothing to the title.
    const bool isNamed = pclClient->HasServerAttribute(kServerSeveralServers) &&
                         pclClient->GetServerList().FindServer(member.shownServer, server);
    return isNamed ? Format(u"[%s]", server.name) : std::u16string();
}

void CFPrivateChatDlg::UpdateTitle()
{
    // The title names the first member who is not the player. With nobody else there, the earlier
    // title stays.
    const auto other = std::ranges::find_if_not(members, IsSelf);
    if (other == members.end())
        return;
    const std::u16string server = ServerNameOf(*other);
    // The 2 taken off are the player and the one who is named: a room of five shows the name and 3
    // more.
    fullTitle = room ? server + InterfaceText(990).WithValues(NameOf(*other), int32_t(members.size()) - 2)
                     : Format(u"[Lv.%d]%s %s", level, server, NameOf(*other));
    // An unknown level is left out instead of being shown as 0.
    if (!room && level < 1)
        fullTitle = server + NameOf(*other);
    ShowTitle();
    if (const cltCharClient* const self = FindOwnChar())
    {
        constexpr float white = 255;
        float rgb[4];
        self->GetNameColor(rgb, !other->marks[0], 0, other->marks[1]);
        // GetNameColor gives parts of 1, while the text control wants 0 to 255. Without an own
        // character the title keeps the colour it had.
        title->SetTextColorRGB(int32_t(rgb[0] * white), int32_t(rgb[1] * white), int32_t(rgb[2] * white));
    }
}

// The folded bar has little room.
void CFPrivateChatDlg::ShowTitle()
{
    constexpr int32_t barWidth = 126;
    char16_t text[128];
    // Shortening happens in a copy. `fullTitle` stays whole, so that unfolding can show it in full
    // again.
    CopyText(text, std::size(text), fullTitle);
    if (const CDUIElement* const look = isMini ? title->GetElement(0) : nullptr)
        TruncateWithEllipsis(text, *look, barWidth);
    title->SetText(text);
}

void CFPrivateChatDlg::SetBackground()
{
    // Folded goes before large. `isLarge` is kept meanwhile, so the window unfolds to the size it
    // had.
    const Size size = isMini ? kBar : isLarge ? kLarge : kSmall;
    SetBackgroundTexture(isMini    ? u"DUI/Interface/PrivateChatDlg_200X27_00_000_MiniBG.tga"
                         : isLarge ? u"DUI\\Interface\\PrivateChatDlg_278X458_00_000.tga"
                                   : u"DUI\\Interface\\PrivateChatDlg_278X298_00_000.tga");
    SetBackgroundTextureRect(0, 0, size.width, size.height);
    SetLocationAndSize(GetX(), GetY(), size.width, size.height);
}

void CFPrivateChatDlg::SetLarge(bool on)
{
    // Without this a repeated call would shift the controls a second time.
    if (on == isLarge)
        return;
    isLarge = on;
    const int32_t by = on ? kGrowth : -kGrowth;
    // Measured before the text box changes its height. Controls from this edge downwards move by
    // 154, hidden ones too, so they are in the right place when they appear; the box itself starts
    // above the edge and is resized instead.
    const int32_t below = lines->GetY() + lines->GetHeight();
    for (int32_t i = 0; i < GetControlCount(); i++)
        if (CDUIControl* const control = GetControl(i); control->GetY() >= below)
            control->SetLocation(control->GetX(), control->GetY() + by);
    lines->SetLocationAndSize(lines->GetX(), lines->GetY(), lines->GetWidth(), lines->GetHeight() + by);
    SetBackground();
    KeepOnScreen();
    memberWindow->SetLarge(on);
}

void CFPrivateChatDlg::SetMini(bool on)
{
    if (on == isMini)
        return;
    isMini = on;
    blink = -1;
    if (on)
    {
        // Only what is visible now is noted, so that controls hidden for another reason stay
        // hidden after unfolding. The bar is still hidden here and is switched on further down;
        // shown earlier, it would be hidden and noted with the rest.
        for (int32_t i = 0; i < GetControlCount(); i++)
            if (CDUIControl* const control = GetControl(i); control->GetVisible() && control != title)
            {
                folded.push_back(control);
                control->SetVisible(false);
            }
        // Child windows are not noted, so they stay closed when the window unfolds.
        for (int32_t i = 0; i < GetChildCount(); i++)
            static_cast<CDialogInterface*>(GetChildDialog(i))->Hide();
    }
    else
    {
        for (CDUIControl* const control : folded)
            control->SetVisible(true);
        folded.clear();
    }
    ShowTitle();
    bar->SetVisible(on);
    SetBackground();
    KeepOnScreen();
}

void CFPrivateChatDlg::Action()
{
    constexpr int32_t blinkLength = 13;
    if (!isMini)
        return;
    // Counts from 13 down to 0 and starts again at 13, so the bar goes on blinking until the
    // window is unfolded. A count below 0 is left alone.
    if (blink >= 0 && --blink < 0)
        blink = blinkLength;
    // An odd count or none shows the upper picture of the texture, an even one the lower. From 13
    // the count goes to 12 and takes rows 28 to 54; at 11 it is back to 0 to 27.
    const int32_t top = blink < 0 || blink % 2 ? 0 : kBar.height + 1;
    SetBackgroundTextureRect(0, top, kBar.width, top + kBar.height - (top ? 1 : 0));
}

// --- Buttons ---------------------------------------------------------------------------------------------------------

void CFPrivateChatDlg::Leave()
{
    pclClient->CloseDialog(CFPrivateChatRejectDlg::kId);
    // Only a room is told that the player leaves; the end of a whisper is not sent. The request
    // needs `room`, so it goes out before the window closes.
    if (room)
        Send(RoomLeaveRequest{ room, OwnMember() });
    CloseDialog();
}

static void Toggle(CDialogInterface& part, Point place)
{
    if (part.IsVisible())
        return part.Hide();
    // Placed anew at each opening, since the button it belongs to may have moved with the window's
    // size.
    part.SetPosition(place.x, place.y);
    part.Show();
}

void CFPrivateChatDlg::ToggleMenu() { Toggle(*menuWindow, { menu->GetX(), menu->GetY() + menu->GetHeight() }); }

void CFPrivateChatDlg::ToggleColours()
{
    Toggle(*colourWindow, { fontColour->GetX(), fontColour->GetY() + fontColour->GetHeight() });
}

void CFPrivateChatDlg::ToggleMembers()
{
    memberWindow->IsVisible() ? memberWindow->Hide() : memberWindow->ShowBeside(isLarge);
}

void CFPrivateChatDlg::ToggleInvitation()
{
    // While IsHeldHere is true the button does nothing, so an invitation list that is open is not
    // closed by it either.
    if (!IsHeldHere())
        Toggle(*inviteWindow, { -inviteWindow->GetWidth(), 0 });
}

void CFPrivateChatDlg::InviteToParty()
{
    const PrivateChatMember* const member = GetSelectedMember();
    // Stays empty if nobody is selected, if the player chose himself or if NumberHere finds no
    // number. In a whisper the partner counts as selected.
    const PersonId guest = member && !IsSelf(*member) ? NumberHere(member->who) : PersonId();
    if (!IsHeldHere() && guest)
        ::InviteToParty(member->charId, guest);
}

void CFPrivateChatDlg::ToggleEmoticons()
{
    if (pclClient->IsInGame())
        CFAniEmoticonDlg::Toggle(*this);
}
