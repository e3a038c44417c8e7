/*
 * Keeps a list of open quiz rooms and sends the request to enter one. Show empties the list and
 * asks for all rooms; rows come in through AddListedRoom, to which AddRoom also leads, and
 * SetEntryCount changes them later. Each row carries its own data in the column values: the room
 * number in 0, the QuizRoomFor in 1 and the limit in 2. ConfirmJoin asks the player, then Join
 * reads those values back and checks them before it sends.
 */
#include "dialogs/event/CFQuizWaitRoomListDlg.h"

#include "dialogs/community/NationLists.h"
#include "dialogs/event/CFQuizJoinDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/community/NGuildManager_Client.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"
#include "ui/ListRefill.h"

const DialogLayout& CFQuizWaitRoomListDlg::Layout() const
{
    using D = CFQuizWaitRoomListDlg;
    static constexpr ListColumn columns[] = { { 113, kLineLeft, InterfaceText(1659) },
        { 92, kLineLeft, InterfaceText(1660) }, { 63, kLineLeft, InterfaceText(1661) },
        { 90, kLineLeft, InterfaceText(1662) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5975, u"statictext_Title", DT_LEFT, kNoMouse),
        Unnamed<CDUIImageStatic>(5976, u"imagestatic_QuizWaitRoomListBG", kNoMouse),
        Bind<&D::rooms>(5977, u"listbox_waitroomlist", Columns(columns), DoubleClick<&D::ConfirmJoin>),
        Bind<&D::join>(5978, u"button_JoinRoom", Click<&D::ConfirmJoin>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/QuizSystem/DLG_QuizWaitRoomList.ddf",
        .dialog = u"dialog_QuizWaitRoomList",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFQuizWaitRoomListDlg, CFQuizWaitRoomListDlg::kId, OpensIf{ AreQuizzesHeld });

void CFQuizWaitRoomListDlg::OnCreate()
{
    rooms->SetTextColor(0xFFD9ABEC);
    PlaceAsTalk(*this);
}

void CFQuizWaitRoomListDlg::Show()
{
    // While the window is open, Action keeps the join button in line with whether the player is in
    // a room.
    SetAction(true);
    EnableJoin();
    ReloadRooms();
    CDialogInterface::Show();
}

void CFQuizWaitRoomListDlg::Hide()
{
    rooms->RemoveAllItems();
    SetAction(false);
    CDialogInterface::Hide();
}

void CFQuizWaitRoomListDlg::EnableJoin() { join->SetEnabled(!IsInQuizRoom()); }

// --- The list ---

static const char16_t* WhoMayJoin(QuizRoomFor whom)
{
    // Text numbers follow the enum's values from 1656 on, so a value of 1 gives text 1657; a value
    // out of range gives an empty text instead of an unrelated one.
    constexpr int32_t first = 1656;
    return whom >= QuizRoomFor::Everybody && whom <= QuizRoomFor::OwnGuild ? InterfaceText(first + int32_t(whom)).Get()
                                                                           : u"";
}

void CFQuizWaitRoomListDlg::ReloadRooms()
{
    // Rooms that have closed would otherwise stay, because AddListedRoom replaces or adds rows but
    // removes none.
    rooms->RemoveAllItems();
    Send(GAMEMSG_REQUEST_UPDATEALLQUIZROOMLIST, int32_t(0));
}

void CFQuizWaitRoomListDlg::AddRoom(const NewQuizRoom& room)
{
    // The count of a new room is taken as 1.
    AddListedRoom({ .title = room.title,
        .examiner = room.examiner,
        .entrants = 1,
        .max = room.max,
        .whom = room.whom,
        .room = room.room,
        .limit = room.limit });
}

void CFQuizWaitRoomListDlg::AddListedRoom(const QuizRoom& room)
{
    constexpr size_t titleShown = 11;
    if (room.room < 0)
        return;
    const std::u16string_view title = room.title;
    CDUIListBoxItem row;
    row.SetColor(0xFFD9ABEC);
    // A title of 14 characters shows its first 11 here, and the next step keeps the whole of it as
    // the column's long text.
    row.SetColumnTextAndValue(0, std::u16string(title.substr(0, titleShown)), room.room);
    if (title.size() > titleShown)
        row.SetColumnLongText(0, std::u16string(title).c_str());
    row.SetColumnTextAndValue(1, room.examiner, int64_t(room.whom));
    row.SetColumnTextAndValue(2, Format(u"%d/%d", room.entrants, room.max), room.limit);
    row.SetColumnText(3, WhoMayJoin(room.whom));
    if (CDUIListBoxItem* const known = rooms->GetItem(FindRow(*rooms, room.room)))
        *known = row; // asked twice, it comes twice
    else
        rooms->AddItem(row);
}

void CFQuizWaitRoomListDlg::SetEntryCount(int32_t room, int32_t entrants, int32_t max)
{
    if (CDUIListBoxItem* const row = rooms->GetItem(FindRow(*rooms, room)))
        row->SetColumnText(2, Format(u"%d/%d", entrants, max));
}

// --- Joining ---

void CFQuizWaitRoomListDlg::ConfirmJoin()
{
    const CDUIListBoxItem* const row = rooms->GetSelectedItem();
    if (!row || IsInQuizRoom())
        return;
    const auto shown = [&](size_t column) { return row->columns[column].text.c_str(); };
    const std::u16string question = MessageBoxText(672).With(
        u"roomname", shown(0), u"charname", shown(1), u"entrynum", shown(2), u"joinlimit", shown(3));
    // The lambda keeps the room number and not the row, which a refresh may replace or remove
    // while the question is open.
    Ask(MessageBoxText(684), question.c_str(), [this, room = int32_t(row->columns[0].userValue)] { Join(room); });
}

void CFQuizWaitRoomListDlg::Join(int32_t room)
{
    constexpr int32_t maxRooms = 100;
    const CDUIListBoxItem* const row = rooms->GetItem(FindRow(*rooms, room)); // it may be closed by now
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Checked again because the player may have entered a room since the question. Numbers from
    // 100 up are refused, so the cast to int16_t below loses nothing.
    if (!row || !self || IsInQuizRoom() || room >= maxRooms ||
        !CheckJoinLimit(QuizRoomFor(row->columns[1].userValue), int32_t(row->columns[2].userValue)))
        return;
    Send(JoinQuizRoomRequest{ self->GetPersonId(), int16_t(room) });
}

bool CFQuizWaitRoomListDlg::CheckJoinLimit(QuizRoomFor whom, int32_t limit)
{
    // The other kinds ignore the limit.
    if (whom != QuizRoomFor::SameAffiliation && whom != QuizRoomFor::OwnGuild)
        return true;
    // Both restricted kinds need a guild; without one the answer is no, with no notice.
    const NGuildUnit* const guild = FindOwnGuild();
    if (!guild)
        return false;
    // The limit is a guild id or a nation id, depending on the kind. An empty nation id of one's
    // own fails even if the limit is empty too.
    const bool fits = whom == QuizRoomFor::OwnGuild ? guild->GetId() == GuildId{ limit }
                                                    : OwnNation().id && OwnNation().id == NationId{ limit };
    if (!fits)
        OnJoinRefused(whom);
    return fits;
}

void CFQuizWaitRoomListDlg::OnJoinRefused(QuizRoomFor whom)
{
    ShowNotice(MessageBoxText(722), MessageBoxText(whom == QuizRoomFor::SameAffiliation ? 719 : 720));
    EnableJoin();
}

void CFQuizWaitRoomListDlg::OnRoomFull()
{
    ShowNotice(MessageBoxText(722), MessageBoxText(723));
    EnableJoin();
}
