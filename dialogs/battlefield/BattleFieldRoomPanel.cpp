/*
 * Drives two pages of the battlefield board, one with the player's own room and one with all rooms
 * on offer. SetPage turns received data into rows, FillRows puts them in the list, ShowRow draws
 * the two side buttons, and ShowSide fills in the details. The list's selection and the member
 * side together decide what Chosen returns, and nearly everything else works from that. The pages
 * differ in how they build rows and in what they send: entering an existing room, or opening a new
 * one after a question and a set of checks.
 */
#include "dialogs/battlefield/BattleFieldRoomPanel.h"

#include "dialogs/battlefield/CFBattleFieldBoardDlg.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/FamePoints.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/community/GuildRecord.h"
#include "game/community/NGuildManager_Client.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIRadioButton.h"
#include "ui/CDUIStatic.h"

static constexpr ListColumn kRoomColumns[] = { { 268, kLineLeft, InterfaceText(3324) },
    { 142, kLineCentre, InterfaceText(4061) } };

const DialogLayout& CFBattleFieldMyInfoDlg::Layout() const
{
    using D = CFBattleFieldMyInfoDlg;
    // Radio buttons and labels go by different names for the same side, so each has its own table.
    // Both are in the order of the index used for sides and sideTexts.
    static constexpr const char16_t* kSides[] = { u"frist", u"second" };
    static constexpr const char16_t* kSideTexts[] = { u"first", u"second" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::list>(10602, u"listbox_applyroomlist", Columns(kRoomColumns), Change<&D::PickRow>),
        Unnamed<CDUIButton>(10603, u"button_apply", Click<&D::Enter>),
        Bind<&D::explanation>(10604, u"colorstatic_explain"),
        Unnamed<CDUIStatic>(10605, u"statictext_detailinfo"),
        Bind<&D::ranks>(10606, u"button_rank", kHidden, Click<&D::AskForRanks>),
        Unnamed<CDUIStatic>(10607, u"statictext_partnum"),
        Bind<&D::sides>(10608, u"radiobutton_%snum", Each{ kSides }, Change<&D::ShowSide>),
        Bind<&D::sideTexts>(10610, u"statictext_%snum", Each{ kSideTexts }),
        Bind<&D::detail>(10612, u"colorstatic_detailinfo"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/BattleField/BattleFieldBoardDlg/DLG_BattleFieldMyInfo.ddf",
        .dialog = u"dialog_battlefieldmyinfo",
        .controls = controls };
    return layout;
}

const DialogLayout& CFBattleFieldRoomListDlg::Layout() const
{
    using D = CFBattleFieldRoomListDlg;
    static constexpr const char16_t* kSides[] = { u"frist", u"second" };
    static constexpr const char16_t* kSideTexts[] = { u"first", u"second" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::list>(10615, u"listbox_roomlist", Columns(kRoomColumns), Change<&D::PickRow>),
        PageButton<&D::pager, -1, &D::AskForPage>(10616, u"button_prev"),
        PageText<&D::pager>(10617, u"statictext_pagenum"),
        PageButton<&D::pager, +1, &D::AskForPage>(10618, u"button_next"),
        Unnamed<CDUIStatic>(10620, u"statictext_detailinfo"),
        Bind<&D::ranks>(10621, u"button_rank", kHidden, Click<&D::AskForRanks>),
        Unnamed<CDUIStatic>(10622, u"statictext_partnum"),
        Bind<&D::sides>(10623, u"radiobutton_%snum", Each{ kSides }, Change<&D::ShowSide>),
        Bind<&D::sideTexts>(10625, u"statictext_%snum", Each{ kSideTexts }),
        Bind<&D::detail>(10627, u"colorstatic_detailinfo"),
        Unnamed<CDUIButton>(10628, u"button_createroom", Click<&D::OpenRoom>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/BattleField/BattleFieldBoardDlg/DLG_BattleFieldRoomList.ddf",
        .dialog = u"dialog_battlefieldroomlist",
        .controls = controls };
    return layout;
}

void CFBattleFieldRoomListDlg::OnCreate()
{
    constexpr int32_t rowHeight = 24; // six of them are seen
    list->SetItemHeight(rowHeight);
}

// --- What both show --------------------------------------------------------------------------------------------------

void BattleFieldRoomPanel::FillRows(std::vector<Row> newRows)
{
    // Rows and list items are added in the same order, as Chosen uses the list's index to look
    // into rows. Sorting or filtering only one of them would show the wrong room.
    rows = std::move(newRows);
    list->RemoveAllItems();
    for (const Row& row : rows)
    {
        CDUIListBoxItem item;
        item.SetColumnText(0, GetText_Map(row.sides[0].map));
        item.SetColumnText(1, Format(u"%d", int32_t(row.sides[0].minLevel)));
        list->AddItem(item);
    }
    if (!rows.empty())
        list->SetSelectedIndex(0);
    // Runs for an empty list too, which hides the side buttons and clears the old details.
    ShowRow();
}

// Depends on the member side as well as on the selected row. It is null without a selection, for
// an index past the rows, and for a side whose map is 0. The pointer leads into rows, so it must
// not be kept across a FillRows.
const BFRoomEntry* BattleFieldRoomPanel::Chosen() const
{
    const int32_t row = list->GetSelectedIndex();
    return row >= 0 && size_t(row) < rows.size() && rows[size_t(row)].sides[side].map ? &rows[size_t(row)].sides[side]
                                                                                      : nullptr;
}

void BattleFieldRoomPanel::PickRow()
{
    constexpr int16_t choice = 37;
    pclClient->QueueEffectSound(choice);
    ShowRow();
}

void BattleFieldRoomPanel::ShowRow()
{
    constexpr Color chosen = 0xFFFFFF00, other = 0xFFFFFFFF;
    // The page check sits in the loop's condition, so on the page of the own room the loop ends at
    // once and the rows keep their colours.
    for (int32_t row = 0; row < list->GetCount() && GetDialogId() == CFBattleFieldRoomListDlg::kId; row++)
        list->GetItem(row)->SetColor(row == list->GetSelectedIndex() ? chosen : other);
    constexpr int32_t kMembers = 4556, kFirst = 5262, kSecond = 5263;
    // The member side is itself the counter, because Chosen reads it: each pass asks for another
    // side of the same row. The loop leaves it at -1, so the ShowSide(0) below is needed to make
    // it a valid index again.
    for (side = 1; side >= 0; side--)
    {
        const BFRoomEntry* const room = Chosen();
        // The second side always takes the second name; the first side takes it only if its room
        // has kOtherText set.
        const bool named = room && room->flags & BFRoomEntry::kHasPicture,
                   isOther = side || (room && room->flags & BFRoomEntry::kOtherText);
        sides[side]->SetVisible(room);
        // Three cases: no room leaves the label empty, a room with kHasPicture gets one of the two
        // side names, and another room shows its number of members.
        sideTexts[side]->SetText(!room   ? std::u16string()
                                 : named ? InterfaceText(isOther ? kSecond : kFirst).Get()
                                         : InterfaceText(kMembers).With(u"$num", int32_t(room->members)));
    }
    ShowSide(0);
}

// Who won there in the shortest time.
static const BFHallEntry* FindHall(const BFRoomEntry* room)
{
    const BFHallEntry* const hall = room ? pclClient->GetBattlefieldData().FindHall(room->raid) : nullptr;
    // A hall that is not enabled counts as none, which hides the button for ranks and stops
    // AskForRanks.
    return hall && hall->isEnabled ? hall : nullptr;
}

void BattleFieldRoomPanel::AskForRanks()
{
    constexpr int32_t kCost = 3, kTooSoon = 43;
    const BFHallEntry* const hall = FindHall(Chosen());
    const cltCharClient* const own = FindOwnChar();
    if (!hall || !own)
        return;
    // The same number is the limit to be met and the value put into the message, so the player
    // reads exactly what is being asked of him.
    if (const int32_t will = own->GetTypeValue(kCost); !own->HasElapsedPercent(will))
        return Tell(NotifyText(kTooSoon).WithValues(will));
    AskToSend(MessageBoxText(801), NotifyText(1010).Get(), kRequestBFHallOfFameRank, hall->id);
}

void BattleFieldRoomPanel::ShowSide(int32_t which)
{
    constexpr int32_t kText = 4557;
    constexpr uint32_t kMinute = 60'000;
    // Has to be set before Chosen is called, or the details would belong to the side shown before.
    side = which;
    const BFRoomEntry* const room = Chosen();
    // FillRows wrote the level of the first side into this column, so it is rewritten when the
    // other side is looked at.
    if (CDUIListBoxItem* const row = room ? list->GetSelectedItem() : nullptr)
        row->SetColumnText(1, Format(u"%d", int32_t(room->minLevel)));
    // FindHall accepts null, so the button also disappears when no room is chosen.
    ranks->SetVisible(FindHall(room));
    for (int32_t i = 0; i < 2; i++)
        sides[i]->SetChecked(room && i == which);
    // The division drops the rest: a time of 150'000 is shown as 2 minutes.
    detail->SetText(!room ? std::u16string()
                          : InterfaceText(kText).With(u"$num1", int32_t(room->value4), u"$num2",
                                int32_t(room->time / kMinute), u"$8num3", room->price, u"$8num4", room->value48,
                                u"$num5", room->values[0], u"$num6", room->values[1], u"$num7", GetFamePoints()));
    // The board may not be set yet when the rows are first drawn. Null is passed for a room
    // without a picture, so that the one before does not stay.
    if (board)
        board->ShowRaidPicture(room && room->flags & BFRoomEntry::kHasPicture ? room : nullptr);
}

// --- The player's own room -------------------------------------------------------------------------------------------

void CFBattleFieldMyInfoDlg::SetPage(const BFRoomPage& newPage)
{
    std::vector<Row> own;
    // There is at most one row here. Its second side is left empty, so Chosen finds nothing there
    // and ShowRow hides that button.
    if (newPage.own.map)
        own.push_back({ { newPage.own, {} }, newPage.ownRoom });
    const cltBattleFieldRoomInfoClient& field = FieldRoom();
    // Without a row, or with a mission text number of 0 or less, the explanation is emptied
    // instead of looking up a text.
    explanation->SetText(
        own.empty() || field.GetRoomDef().missionText <= 0 ? u"" : GetText_TBSMission(field.GetRoomDef().missionText));
    FillRows(std::move(own));
}

void CFBattleFieldMyInfoDlg::Enter()
{
    constexpr int32_t kSound = 37;
    pclClient->QueueEffectSound(kSound);
    // This page has one row at most, so the first is the one meant whatever the selection. A
    // negative number means that the room does not exist yet and cannot be entered.
    if (rows.empty() || rows[0].room < 0)
        return;
    Send(kRequestBFEntry, BFEntry{ rows[0].room });
    board->CloseNpcTalkDialog();
}

// --- All rooms -------------------------------------------------------------------------------------------------------

void CFBattleFieldRoomListDlg::SetPage(const BFRoomPage& newPage)
{
    // If the pager turns the answer down, the rows already shown stay as they are.
    if (!pager.Arrived(newPage.page, newPage.pages))
        return;
    std::vector<Row> found;
    // A room counts only if its first side has a map; the second may be empty. Row::room keeps its
    // -1, since these are offers and not rooms that exist.
    for (const auto& room : newPage.rooms)
        if (room[0].map)
            found.push_back({ { room[0], room[1] } });
    FillRows(std::move(found));
}

void CFBattleFieldRoomListDlg::AskForPage(int32_t wanted)
{
    // Pages are requested only while the player is on no battlefield, which a negative index
    // tells.
    if (const cltCharClient* const own = FindOwnChar(); own && own->GetBattlefieldIndex() < 0)
        board->RequestPage(wanted);
}

// How many points of fame it takes: more each time.
static int32_t GetFameNeeded(const BFRoomEntry& room)
{
    // Stays 0 if the call writes no cost, and then the room asks for no fame.
    int32_t needed = 0;
    pclClient->GetBattlefieldData().GetUsePointCost(room.mapIndex, CountFieldVisits(room.mapIndex), needed);
    return needed;
}

void CFBattleFieldRoomListDlg::OpenRoom()
{
    constexpr int32_t kForGuilds = 0, kMaster = 9, kBusy = 1748;
    const BFRoomEntry* const room = Chosen();
    const cltCharClient* const own = FindOwnChar();
    if (!room || !own)
        return;
    const GuildMember* const member = pclClient->GetGuildManager().GetMyMemberInfo();
    // Rooms for guilds can be opened only by a member of rank 9 or above. Others get no message,
    // unlike the player who is busy.
    if (room->type == kForGuilds && (!member || member->rank < kMaster))
        return;
    if (own->IsInBattle() || own->GetBattlefieldIndex() >= 0 || FieldRoom().GetRoomId() >= 0)
        return Tell(NotifyText(kBusy));
    // The lambda takes a copy of the room. A new page may replace rows while the question is open,
    // and the pointer from Chosen would then lead nowhere.
    Ask(MessageBoxText(1099), MessageBoxText(1176).With(u"mapname", GetText_Map(room->map)).c_str(),
        [room = *room] { Enter(room); });
}

// Runs once the question is answered. Money, level and battle state may have changed since it was
// asked, so they are looked at here and not before.
void CFBattleFieldRoomListDlg::Enter(const BFRoomEntry& room)
{
    constexpr int32_t kAlone = 5, kLastGroup = 499;
    const cltCharClient* const own = FindOwnChar();
    const struct
    {
        bool refuses;
        int32_t text;
        // All conditions are worked out at once, but the first that holds decides the message: a
        // player short of both money and level is told 1708. A sound of 0 means none.
        int16_t sound;
    } rules[] = {
        { room.type == kAlone && own->GetRaidGroupId() <= kLastGroup, 1799, 0 },
        { FindOwnPerson()->GetMoney() < room.price, 1708, 169 },
        { own->GetLevel() < room.minLevel, 1749, 0 },
        { GetFameNeeded(room) > GetFamePoints(), 1845, 4732 },
        { own->IsInBattle(), 2003, 0 },
    };
    for (const auto& rule : rules)
        if (rule.refuses)
        {
            if (rule.sound)
                pclClient->QueueEffectSound(rule.sound);
            return Tell(NotifyText(rule.text));
        }
    Send(kRequestBFOpen, room.raid);
}
