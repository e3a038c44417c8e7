/*
 * Shows one page of the hall's places and sends the player's wishes about them as HallRequest
 * messages. OnCreate asks for the first page; SetPage takes the reply, drops the old choice and
 * redraws. selected counts within the page, and IndexOf turns it into an index over all pages,
 * which is what the tables and requests use. Select and Action keep colours, captions and enabled
 * buttons in step with the choice, the battle state and the clock. The button handlers check
 * first, then ask the player or send at once.
 */
#include "dialogs/mercenary/CFSolHallDlg.h"

#include "core/Format.h"
#include "core/WindowIds.h"
#include "dialogs/housing/HouseChoice.h"
#include "dialogs/mercenary/CFLearnSkillDlg.h"
#include "dialogs/mercenary/CFSolHallEquipInven.h"
#include "game/char/KZPannelManager.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/PickedMember.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "game/item/PickedItem.h"
#include "game/item/cltPItemInfo.h"
#include "net/records/SolHall.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>
#include <utility>

// Captions of the putIn button. kPutIn also heads the question in PutIn, so it stands outside both
// methods.
static constexpr int32_t kPutIn = 220, kExchange = 1379;

const DialogLayout& CFSolHallDlg::Layout() const
{
    using D = CFSolHallDlg;
    // Most of the buttons that act on a choice start disabled, since nothing is chosen or received
    // yet; Action enables them.
    static constexpr ControlBinding controls[] = {
        Bind<&D::places>(4360, u"button_sol%d", From(0), Click<&D::Select>),
        Bind<&D::frames>(4370, u"statictext_sol%d", From(0), kNoMouse),
        Bind<&D::portraits>(4380, u"imagestatic_sol%d", From(0), kNoMouse | kHidden),
        Bind<&D::names>(4390, u"colorstatic_solname%d", From(0), kNoMouse),
        Bind<&D::putIn>(4400, u"button_addsol", kDisabled, Click<&D::PutIn>),
        Bind<&D::takeBack>(4401, u"button_pullsol", kDisabled, Click<&D::TakeBack>),
        Bind<&D::addTime>(4402, u"button_addtime", Click<&D::AddTime>),
        Bind<&D::details>(4403, u"button_solinfo", kDisabled, Click<&D::ShowDetails>),
        Unnamed<CDUIStatic>(4404, u"statictext_title"),
        Bind<&D::keys>(4405, u"imagestatic_shortkey%d", From(1), kHidden | kNoMouse),
        PageButton<&D::pager, -1, &D::AskForPage>(4410, u"button_prev"),
        PageText<&D::pager>(4411, u"statictext_pagenum"),
        PageButton<&D::pager, +1, &D::AskForPage>(4412, u"button_next"),
        Bind<&D::home>(4413, u"button_gomyhome", kDisabled, Click<&D::GoHome>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/SolHall/DLG_SolHall.ddf",
        .dialog = u"dialog_solhall",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 300,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFSolHallDlg, CFSolHallDlg::kId);

// T fixes the type of the value that is sent, so callers convert first: a page goes as uint8_t, a
// chosen place as HallPlace8.
template <class T>
static void Ask(int32_t command, T value)
{
    CDialogInterface::Send(HallRequest<T>{ .command = command, .value = std::move(value) });
}

void CFSolHallDlg::OnCreate()
{
    pclClient->CloseDialog(kWareHouseWindow);
    pager.Ask(0);
}

// Pages count from 0 here and from 1 in the messages: page 0 is asked for as 1, and SetPage takes
// the 1 off again.
void CFSolHallDlg::AskForPage(int32_t wanted) { ::Ask(HallCommand::kPage, uint8_t(wanted + 1)); }

// --- What it shows ---------------------------------------------------------------------------------------------------

const cltStoredSolInfo* CFSolHallDlg::FindStored(int32_t place) const
{
    // The test for a negative place matters: on page 1, IndexOf(-1) is 9, the last place of the
    // page before. An entry that exists but holds nobody also gives null.
    const cltStoredSolInfo* const stored =
        place >= 0 ? pclClient->GetPersonInfoManager().GetTableEntry(kOwnSlot, IndexOf(place)) : nullptr;
    return stored && stored->IsUsed() ? stored : nullptr;
}

bool CFSolHallDlg::IsOver(int32_t place) const
{
    // Unlike FindStored this doesn't test for a negative place, so callers make sure of a chosen
    // one first.
    return !pclClient->GetPersonInfoManager().IsTableEntryCurrent(kOwnSlot, IndexOf(place));
}

void CFSolHallDlg::SetPage(int32_t newPage)
{
    // The pager must turn first, because IndexOf counts from its page: newPage 2 becomes page 1,
    // with indices 10 to 19. The choice is cleared because the same number would now mean another
    // place. Refresh runs last, so that its call of Action sees received set and can enable the
    // buttons.
    pager.Arrived(newPage - 1, kPages);
    Select(-1);
    received = true;
    Refresh();
}

void CFSolHallDlg::Refresh()
{
    for (int32_t i = 0; i < kPlaces; i++)
        ShowPlace(i);
    SetVisible(true);
    Action();
}

PickedMember CFSolHallDlg::PickedInHall() const
{
    // The index is taken at the moment of the call, so a PickedMember kept by a question still
    // means the same place after a page turn.
    return selected >= 0 ? PickedMember::At(PickedMember::Hall, IndexOf(selected)) : PickedMember();
}

std::u16string DescribeHallRest(PackedTime end)
{
    // Until the game's date is known the text is empty.
    const PackedTime* const now = pclClient->GetCurDateTime();
    char16_t rest[128] = {};
    if (now)
        FormatDurationText(*now, PeriodUntil(*now, end), rest, std::size(rest), true, true);
    return rest;
}

static const char16_t* NameOf(const cltSolInfo& sol)
{
    // A mercenary without a name of his own goes by the name of his kind.
    return *sol.GetName() ? sol.GetName() : FindKindName(sol.GetKind());
}

// Who waits there, and until when the place is his.
std::u16string CFSolHallDlg::DescribePlace(int32_t place, bool full) const
{
    constexpr int32_t kOver = 12, kName = 23, kRentedName = 278, kAll = 13, kRentedAll = 127;
    // Three cases: no entry gives an empty text, an entry with nobody in it gives only the rest of
    // the rent, and an occupied one gives the person as well. storedPeriod belongs to the place,
    // while GetPeriod below belongs to the mercenary.
    const cltStoredSolInfo* const rented = pclClient->GetPersonInfoManager().GetTableEntry(kOwnSlot, IndexOf(place));
    const cltStoredSolInfo* const sol = FindStored(place);
    if (!rented)
        return {};
    const std::u16string rest =
        IsOver(place) ? std::u16string(ToolTipText(kOver).Get()) : DescribeHallRest(rented->storedPeriod);
    if (!sol)
        return rest;
    const bool isRented = IsRented(*sol);
    if (!full)
        return ToolTipText(isRented ? kRentedName : kName)
                   .With(u"solname", NameOf(*sol), u"$sollevel", int32_t(sol->GetLevel())) +
               u"\r\n" + rest;

    // The experience still to reach is that of the level above: at level 7 the table is asked for
    // 8.
    char16_t end[64] = {};
    FormatDateText(sol->GetPeriod(), end, std::size(end));
    std::u16string text = ToolTipText(isRented ? kRentedAll : kAll)
                              .With(u"solname", NameOf(*sol), u"date", end, u"$currentlevel", int32_t(sol->GetLevel()),
                                  u"$maxlevel", pclClient->GetMaxLevel(), u"$8currentexp", sol->GetExp(), u"$8nextexp",
                                  GetLevelUpExp(sol->GetKindInfo()->GetExpTable(), sol->GetLevel() + 1), u"$skillbonus",
                                  SumSkillPoints(*sol));
    const cltSkillManager& skills = pclClient->GetSkillManager();
    // Slots at level 0 and skills without a record are left out. The highest level shown depends
    // on the mercenary's grade.
    for (const SolSkillSlot& slot : sol->GetRecord().skills)
        if (const SkillRecord* const skill = slot.level > 0 ? skills.GetSkill(slot.skill) : nullptr)
            text += Format(u"%s (Lv.%d / %d)\r\n", skill->name, int32_t(slot.level),
                skills.GetMaxSkillLevel(slot.skill, sol->GetGrade()));
    return text + u"\r\n" + rest;
}

void CFSolHallDlg::ShowPlace(int32_t place)
{
    constexpr int32_t kFrame = 71, kHeight = 180;
    static constexpr int32_t frameOf[2][2] = { { 2, 0 }, { 3, 1 } }; // by chosen, then over
    const cltStoredSolInfo* const sol = FindStored(place);
    const bool isChosen = place == selected;
    // The texture holds four frames side by side, each 71 wide. A chosen place whose rent still
    // runs takes frame 3, from 213 to 284; an unchosen one that is over takes frame 0.
    const int32_t left = frameOf[isChosen][IsOver(place)] * kFrame;
    frames[place]->SetTextureRect({ left, 0, left + kFrame, kHeight });
    names[place]->SetText(DescribePlace(place, false));
    places[place]->SetToolTipText(DescribePlace(place, true));
    // The portrait shows only if somebody waits there and SetCharPortrait succeeds; the last
    // argument tells whether he is alive.
    portraits[place]->SetVisible(sol && SetCharPortrait(portraits[place], sol->GetKind(), sol->GetLife() > 0));
}

void CFSolHallDlg::Action()
{
    constexpr int32_t kRent = 181, kProlong = 219;
    pager.Wake();
    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!self || !person)
        return;
    // The exchange stores the new date and compares the old one, so the places are redrawn only
    // when the date has moved. The tests before it keep a null date from being read, and leave
    // shownAt alone until the first page is there.
    if (const PackedTime* const now = pclClient->GetCurDateTime();
        received && now && std::exchange(shownAt, *now) != *now)
        for (int32_t i = 0; i < kPlaces; i++)
            ShowPlace(i); // the rent runs out while the hall is open
    const bool inBattle = self->IsInBattle(), occupied = FindStored(selected);
    details->SetEnabled(occupied);
    home->SetEnabled(occupied && !IsOver(selected));
    putIn->SetText(InterfaceText(occupied ? kExchange : kPutIn).Get());
    // In battle a mercenary can only be exchanged for one who waits here, so an empty place keeps
    // the button disabled.
    putIn->SetEnabled(received && (occupied || !inBattle));
    takeBack->SetVisible(!inBattle);
    // Enabled by room in the squad alone; TakeBack tells the player when no place is chosen or the
    // place is empty.
    takeBack->SetEnabled(received && person->CountSquad() < cltPersonInfo::kSquad);
    addTime->SetText((selected >= 0 && IsOver(selected) ? MessageBoxText(kRent) : InterfaceText(kProlong)).Get());
    for (CDUIImageStatic* const key : keys)
        key->SetVisible(inBattle);
}

void CFSolHallDlg::Select(int32_t place)
{
    constexpr Color kChosen = 0xFFFFF600, kPlain = 0xFF6A5E4F;
    // Before the first page has come, only a place known to be occupied can be chosen; another
    // choice becomes -1. selected changes before the loop, so ShowPlace draws the old place as
    // unchosen and the new one as chosen.
    const int32_t before = std::exchange(selected, received || FindStored(place) ? place : -1);
    for (const int32_t changed : { before, selected })
        if (changed >= 0)
        {
            const Color colour = changed == selected ? kChosen : kPlain;
            places[changed]->SetTextColor(colour);
            frames[changed]->SetTextColor(colour);
            ShowPlace(changed);
        }
    Action();
}

// --- In and out ------------------------------------------------------------------------------------------------------

static void CloseDetails() { pclClient->CloseDialog(CFSolHallEquipInven::kId); }

// The details window shows somebody from the hall, so it closes with it.
void CFSolHallDlg::OnDestroy() { CloseDetails(); }

void CFSolHallDlg::PutIn()
{
    constexpr int32_t kNotTheHero = 169, kNobody = 170, kFallen = 171, kNoPlace = 172, kPlaceIsOver = 173;
    constexpr int32_t kNotHis = 3176, kNotInBattle = 1194, kNotThere = 1338, kPeriodIsOver = 1191;
    constexpr int32_t kAskExchange = 187, kAskPutIn = 200;
    CloseDetails();
    // The one who goes in is the member selected in the squad, not somebody chosen in this dialog.
    const int32_t place = pclClient->GetSquadSelection().GetSelected();
    const cltPersonInfoChild* const person = FindOwnPerson();
    const cltCharClient* const self = FindOwnChar();
    const cltSolInfo* const sol = person ? person->GetSol(place) : nullptr;
    const cltStoredSolInfo* const stored = FindStored(selected);
    if (!self)
        return;
    // The first row that applies gives the notice, so their order is the order of importance: a
    // fallen member with no place chosen is told of as kFallen, not kNoPlace. All rows are worked
    // out before the loop starts, so each must guard its own pointers and index. Past the loop,
    // person and sol are known to be there and a place is chosen.
    const struct
    {
        bool applies;
        int32_t notice;
    } refusals[] = { { place == 0, kNotTheHero }, { !sol || !sol->IsUsed(), kNobody }, { sol && IsLent(*sol), kNotHis },
        { self->IsInBattle() && ((sol && sol->IsSlot(1)) || (stored && stored->IsSlot(1))), kNotInBattle },
        { self->GetBattlefieldIndex() >= 0, kNotThere }, { sol && sol->GetLife() <= 0, kFallen },
        { selected < 0, kNoPlace }, { selected >= 0 && IsOver(selected), kPlaceIsOver } };
    for (const auto& refusal : refusals)
        if (refusal.applies)
            return Tell(NotifyText(refusal.notice));
    const std::u16string question =
        stored ? MessageBoxText(kAskExchange).With(u"solname", NameOf(*stored), u"solname1", person->GetSolName(place))
               : MessageBoxText(kAskPutIn).With(
                     u"solname", person->GetSolName(place), u"$level", int32_t(sol->GetLevel()));
    const PickedMember member = PickedMember::InSquad(place), there = PickedInHall();
    AskAbout(
        InterfaceText(kPutIn), question,
        [command = stored ? HallCommand::kExchange : HallCommand::kPutIn, member, there]
        {
            // The player may answer much later, so the member is looked up again and his period
            // tested only now. The command was settled when the question was put, by whether the
            // place was occupied.
            const cltPersonInfoChild* const owner = FindOwnPerson();
            const cltSolInfo* const leaver = owner ? owner->GetSol(member.GetPlace()) : nullptr;
            if (!leaver)
                return;
            if (!leaver->IsPeriodActive())
                return Tell(NotifyText(kPeriodIsOver));
            ::Ask(command, HallMove{ member, there });
            // Selection goes back to the hero, since the chosen member is about to leave the
            // squad.
            pclClient->GetSquadSelection().Select(0); // he goes
        },
        member, there);
}

void CFSolHallDlg::TakeBack()
{
    constexpr int32_t kNoPlace = 178, kNobody = 170, kSquadIsFull = 179, kNotInBattle = 1194, kNotThere = 1338;
    constexpr int32_t kTitle = 221, kQuestion = 201;
    const cltCharClient* const self = FindOwnChar();
    const cltStoredSolInfo* const stored = FindStored(selected);
    if (!self || self->IsInBattle())
        return;
    CloseDetails();
    // The first true condition names the notice and 0 means no refusal. An empty place is reported
    // before a full squad, and past this point stored is not null.
    if (const int32_t refusal = selected < 0                                             ? kNoPlace
                                : stored && stored->IsSlot(1) && self->IsInBattle()      ? kNotInBattle
                                : self->GetBattlefieldIndex() >= 0                       ? kNotThere
                                : !stored                                                ? kNobody
                                : FindOwnPerson()->CountSquad() >= cltPersonInfo::kSquad ? kSquadIsFull
                                                                                         : 0)
        return Tell(NotifyText(refusal));
    // The request is built from the place handed to the function, not from selected, which may
    // have changed by then.
    AskToSend(InterfaceText(kTitle),
        MessageBoxText(kQuestion).With(u"solname", NameOf(*stored), u"$level", int32_t(stored->GetLevel())),
        PickedInHall(),
        [](HallPlace who) { return HallRequest<HallPlace8>{ .command = HallCommand::kTakeBack, .value = who }; });
}

void CFSolHallDlg::AddTime()
{
    constexpr int32_t kNoPlace = 177, kNoItem = 817, kTitle = 181, kRent = 197, kProlong = 198, kPeriodItem = 204;
    cltPersonInfoChild* const person = FindOwnPerson();
    cltPItemInfo* const items = person ? person->GetMaster().GetItemInfo() : nullptr;
    if (selected < 0 || !items)
        return Tell(NotifyText(kNoPlace), kLineWhite);
    // A negative position means the player has no item of the kind that pays for rent.
    const int32_t position = items->FindItemByKind(kPeriodItem);
    if (position < 0)
        return Tell(NotifyText(kNoItem));
    // A copy of the item and its position, so that the question and the request speak of the same
    // piece.
    ItemEntry paid;
    paid.slot = int16_t(position);
    paid.item = *items->GetRecord(position);
    // Fixed before the question: a page turn or another choice while it is open must not move the
    // rent to another place. Anybody is used because an empty place can be rented too.
    const auto there = PickedMember::Anybody(PickedMember::Hall, IndexOf(selected));
    AskToSend(MessageBoxText(kTitle),
        MessageBoxText(IsOver(selected) ? kRent : kProlong).With(u"itemname", ItemName(paid.item)), PickedItem(paid),
        [there, unique = paid.item.unique](BagPlace slot)
        {
            return HallRequest<HallRent>{ .command = HallCommand::kRent,
                .value = { .item = unique, .position = slot, .index = there } };
        });
}

void CFSolHallDlg::ShowDetails()
{
    constexpr int32_t kNoPlace = 177, kNobody = 180;
    // An empty place and no choice at all get different notices.
    if (FindStored(selected))
        ::Ask(HallCommand::kDetails, HallPlace8(PickedInHall()));
    else
        Tell(NotifyText(selected < 0 ? kNoPlace : kNobody));
}

void CFSolHallDlg::GoHome()
{
    constexpr int32_t noHouse = 1681;
    // The house is checked before the choice, so a player without one gets the notice even when
    // nothing is chosen.
    if (OwnsNoHouse())
        Tell(NotifyText(noHouse));
    else if (selected >= 0)
        ::Ask(HallCommand::kGoHome, HallPlace8(PickedInHall()));
}
