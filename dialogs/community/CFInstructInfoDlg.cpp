/*
 * Lists what a teacher can give a chosen pupil, either crafts or knowledge of monsters, and sends
 * the selected row as an offer. Open stores the pupil; a subject button then runs Ask, which
 * clears the view and requests what the pupil knows. The answer is kept as a message outside the
 * dialog: OnAnswer only marks it as arrived, and Refresh reads it and fills the list. Sorting,
 * searching and paging run Refresh on the same kept answer, with no new request. A change of
 * subject must pass through SetSubject, which takes back that mark.
 */
#include "dialogs/community/CFInstructInfoDlg.h"

#include "core/Case.h"
#include "game/KeptMsg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "net/GameMsg.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIRadioButton.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <algorithm>
#include <bit>

const DialogLayout& CFInstructInfoDlg::Layout() const
{
    using D = CFInstructInfoDlg;
    static constexpr const char16_t* orderNames[] = { u"name", u"level", u"grade" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::background>(3648, u"statictext_bg", kNoMouse),
        Bind<&D::title>(3631, u"statictext_title", DT_LEFT),
        Unnamed<CDUIStatic>(3632, u"statictext_list"),
        Bind<&D::list>(3634, u"listbox_instruct", kBar275, Change<&D::Choose>),
        Bind<&D::explanation>(3635, u"statictext_explain", DT_WORDBREAK),
        Bind<&D::crafts>(3636, u"button_makeskill", Click<&D::ShowCrafts>),
        Bind<&D::monsters>(3637, u"button_monsterinfo", Click<&D::ShowMonsters>),
        Bind<&D::teach>(3638, u"button_instruct", Click<&D::Offer>),
        PageButton<&D::pager, -1, &D::Refresh>(3639, u"button_pageprev"),
        PageButton<&D::pager, +1, &D::Refresh>(3640, u"button_pagenext"),
        PageText<&D::pager>(3641, u"statictext_pagestate", kNoMouse),
        Bind<&D::searchTitle>(3646, u"statictext_inputtitle"),
        Bind<&D::orders>(3642, u"radiobutton_%ssort", Each{ orderNames }, Click<&D::SortBy>),
        Bind<&D::search>(3645, u"button_search", Click<&D::Search>),
        Bind<&D::wantedName>(3647, u"imeedit_searchinput", Enter<&D::Search>),
        Bind<&D::fold>(3649, u"button_mini", Click<&D::Fold>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/InstructInfo/DLG_InstructInfo.ddf",
        .dialog = u"dialog_TInstructInfo",
        .controls = controls,
        .actionMs = 200,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFInstructInfoDlg, CFInstructInfoDlg::kId);

void CFInstructInfoDlg::OnCreate()
{
    constexpr int32_t longestName = 31;
    ScalePosition(*this);
    // Taken after scaling and before any folding, because Fold restores exactly this size.
    openSize = { GetWidth(), GetHeight() };
    wantedName->SetMaxLength(longestName);
    list->ShowHeader(true);
    list->SetTextColor(0xFFD7ABEC);
    SetSubject(kTeachNothing);
}

void CFInstructInfoDlg::Open(CharId charId, const FullPersonId& who)
{
    pupil = { charId, who.NumberThere(), who.GetServer() };
    // The window opens without a subject; nothing is requested until one of the two subject
    // buttons is pressed.
    SetSubject(kTeachNothing);
    Show();
}

void CFInstructInfoDlg::SetSubject(TeachingSubject newSubject)
{
    struct Column
    {
        int32_t title, width;
    };
    // Crafts need two columns, but SetSubject sets all four each time, so the empty entries wipe
    // the headings and widths that monsters left in the last two.
    static constexpr Column ofCrafts[] = { { 828, 148 }, { 744, 88 }, {}, {} };
    static constexpr Column ofMonsters[] = { { 483, 30 }, { 111, 118 }, { 917, 98 }, { 5586, 98 } };
    subject = newSubject;
    // From here Refresh does nothing until OnAnswer reports the new subject.
    isAnswered = false;
    pager.SetCount(0, 1);
    wanted.clear();
    wantedName->SetText(u"");
    explanation->SetText(u"");
    list->RemoveAllItems();
    for (int32_t i = 0; i < 4; i++)
    {
        const Column& column = subject == kTeachMonster ? ofMonsters[i] : ofCrafts[i];
        list->SetColumn(i, column.width, DT_LEFT, column.title ? GetText_Interface(column.title) : u"");
    }
    crafts->SetSelected(subject == kTeachCraft);
    monsters->SetSelected(subject == kTeachMonster);
    // The assignment in the index resets the order and checks its radio button together, so the
    // two cannot differ.
    orders[order = kByName]->SetChecked(true);
    ShowControls();
}

// The first loop lets everything but the title, the fold button and the close button follow the
// folded state. The second then narrows the controls for search, order and pages to the monster
// list. Run the other way round, the first loop would show them for crafts as well.
void CFInstructInfoDlg::ShowControls()
{
    const bool isOpen = !isFolded, sorts = isOpen && subject == kTeachMonster;
    for (int32_t i = 0; i < GetControlCount(); i++)
        if (CDUIControl* const control = GetControl(i);
            control != title && control != fold && control->GetId() != kCloseButton)
            control->SetVisible(isOpen);
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{
             search, searchTitle, wantedName, orders[0], orders[1], orders[2], pager.back, pager.on, pager.label })
        control->SetVisible(sorts);
}

// Pressing the button of a subject already answered changes nothing, so the page, the order and
// the search survive.
void CFInstructInfoDlg::Ask(TeachingSubject wantedSubject)
{
    static constexpr const char16_t* pictures[] = { u"DUI/Interface/instructinfodlg_327x476_00_000_.TGA",
        u"DUI/Interface/instructinfodlg_327x476_00_001_.TGA" };
    if (subject == wantedSubject && isAnswered) // else the answer was lost
        return;
    // The subject itself is the index, so the two subjects that the buttons pass must number 0 and
    // 1.
    background->SetTexture(pictures[wantedSubject]);
    SetSubject(wantedSubject);
    askedAt = pclClient->GetClock();
    Send(PupilRequest{ .subject = uint8_t(subject), .pupil = pupil });
}

// Else the next lesson would be the one that he has just had.
void CFInstructInfoDlg::AskAnew()
{
    // Unlike Ask, this leaves the rows, page and search as they are; they are brought up to date
    // when OnAnswer runs Refresh.
    if (subject != kTeachNothing)
        Send(PupilRequest{ .subject = uint8_t(subject), .pupil = pupil });
}

// Neither can be pressed again at once.
void CFInstructInfoDlg::Action()
{
    constexpr uint32_t pagePause = 1'499, offerPause = 2'000;
    const uint32_t now = pclClient->GetClock();
    // The unsigned difference stays right when the clock wraps round. After a request at 10'000
    // the buttons are free from 11'500 on, since the pause must be exceeded.
    const bool isFree = now - askedAt > pagePause;
    crafts->SetEnabled(isFree);
    monsters->SetEnabled(isFree);
    teach->SetEnabled(now - offeredAt > offerPause);
}

// --- What can be taught ---

void CFInstructInfoDlg::OnAnswer(TeachingSubject about)
{
    // A late answer about the other subject must not count, or Refresh would take the current one
    // as answered too.
    if (about != subject)
        return;
    isAnswered = true;
    Refresh();
}

void CFInstructInfoDlg::Refresh()
{
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!self || subject == kTeachNothing || !isAnswered) // what is kept may be about another pupil
        return;
    {
        // The block of its own ends the refill before Show runs.
        const ListRefill refill(*list);
        subject == kTeachCraft ? ListCrafts(*self) : ListMonsters(*self);
    }
    Show();
}

void CFInstructInfoDlg::ListCrafts(const cltPersonInfoChild& self)
{
    const cltMsg* const kept = FindKeptMsg(GAMEMSG_RESPONSE_INSTRUCTMAKESKILLINFO);
    const auto known = kept ? kept->Body<PupilSkills>() : std::nullopt;
    if (known && known->personId == pupil.personId)
        pupil.id = known->pupil;
    for (int32_t skill = 0; known && skill < PupilSkills::kSkills; skill++)
    {
        const char16_t* const name = cltSkillManager::GetMakeSkillName(uint8_t(skill));
        // Leaves out a craft without a name, one where the pupil's level is negative, and one in
        // which the teacher's own grade is below 1. A pupil's level of 0 still gets a row.
        if (!name || known->levels[skill] < 0 || cltSkillManager::GetSkillGrade(self.GetMakeSkill(skill)->level) < 1)
            continue;
        CDUIListBoxItem row;
        // Offer reads the subject from the value of column 0 and the level from that of column 1,
        // so ListMonsters has to fill the same two places with kind and grade.
        row.SetColumnTextAndValue(0, name, skill);
        row.SetColumnTextAndValue(
            1, Format(u"%d/%d", known->levels[skill], pclClient->GetMaxLevel()), known->levels[skill]);
        list->AddItem(row);
    }
}

// Grades are tried from 0 upwards, and one that the teacher lacks is passed over: if the pupil has
// grade 0 and the teacher has 0 and 2, the result is 2.
int32_t GetTeachableGrade(int32_t kind, const cltMonsterBook& teacher, const cltMonsterBook& pupil)
{
    for (int32_t grade = 0; grade < cltMonsterBook::kLists; grade++)
        if (!pupil.Test(kind, grade) && teacher.Test(kind, grade))
            return grade;
    return -1;
}

std::vector<CFInstructInfoDlg::Monster> CFInstructInfoDlg::CollectMonsters(
    const cltMonsterBook& teacher, const cltMonsterBook& pupilBook) const
{
    std::vector<Monster> found;
    for (int32_t kind = 1; kind <= cltKindInfoSet::kMaxKind; kind++)
    {
        const cltKindInfo* const info = FindKindInfo(kind);
        const int32_t grade =
            info && info->HasAtbFlag(KindFlag::MONSTER) ? GetTeachableGrade(kind, teacher, pupilBook) : -1;
        const std::u16string name = grade >= 0 ? FindKindName(kind) : u"";
        // An empty search text is found in any name, even an empty one, so without a search all
        // teachable kinds pass.
        if (grade >= 0 && LowerCase(name).find(wanted) != name.npos)
            found.push_back({ kind, grade, info->GetLevel(), name });
    }
    // In each pair false sorts before true, so levels 0, 7, 3 come out as 3, 7, 0. The stable
    // sorts leave equal names or levels in order of kind; by grade the highest comes first, and no
    // two entries tie because each kind occurs once.
    if (order == kByName) // whatever lacks a name or a level comes last
        std::ranges::stable_sort(
            found, {}, [](const Monster& each) { return std::pair(each.name.empty(), each.name); });
    else if (order == kByLevel)
        std::ranges::stable_sort(found, {}, [](const Monster& each) { return std::pair(each.level < 1, each.level); });
    else
        std::ranges::sort(found, std::greater(), [](const Monster& each) { return std::pair(each.grade, each.kind); });
    return found;
}

void CFInstructInfoDlg::ListMonsters(cltPersonInfoChild& self)
{
    constexpr int32_t rows = 128;
    const cltMsg* const kept = FindKeptMsg(GAMEMSG_RESPONSE_INSTRUCTMONSTERINFO);
    const auto known = kept ? kept->Body<PupilMonsters>() : std::nullopt;
    if (!known)
        return;
    pupil.id = known->pupil;
    cltMonsterBook& book = self.GetMonsterBook();
    // The bytes of the answer are read as a monster book. This compiles only while both types have
    // the same size and are trivially copyable, so a change to the book's layout must match the
    // message.
    const std::vector<Monster> found = CollectMonsters(book, std::bit_cast<cltMonsterBook>(known->known));
    // With 128 rows a page, 300 monsters fill two pages and leave 44 for a third.
    pager.SetCount(int32_t(found.size()), rows);
    for (int32_t i = pager.First(); i < pager.End(); i++)
    {
        const Monster& each = found[size_t(i)];
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, Format(u"%d", each.level), each.kind);
        row.SetColumnTextAndValue(1, each.name, each.grade);
        row.SetColumnText(2, book.GetListTitle(each.grade));
        row.SetColumnText(3, book.GetListTitle(book.GetGrade(each.kind)));
        list->AddItem(row);
    }
}

void CFInstructInfoDlg::SortBy(int32_t newOrder)
{
    order = newOrder;
    pager.SetPage(0);
    // A new order lists everything again: the filter is dropped, while the typed words stay in the
    // box until Search takes them up once more.
    wanted.clear();
    Refresh();
}

void CFInstructInfoDlg::Search()
{
    // Lowered once here, because CollectMonsters compares it with names in lower case.
    wanted = LowerCase(wantedName->GetText());
    pager.SetPage(0);
    Refresh();
}

// --- Teaching ---

void CFInstructInfoDlg::Choose()
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    if (!row)
        return explanation->ClearText();
    const bool isMonster = subject == kTeachMonster;
    // The name is in column 1 for monsters, whose column 0 shows the level, but in column 0 for
    // crafts.
    explanation->SetText(isMonster ? InterfaceText(3191).With(u"monster", row->columns[1].text)
                                   : InterfaceText(382).With(u"skill", row->columns[0].text));
}

void CFInstructInfoDlg::Offer()
{
    constexpr int32_t halfOfWill = 50;
    const cltCharClient* const self = FindOwnChar();
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    if (!self || !row || row->columns[0].userValue < 1)
        return;
    // Below 50 percent the player only gets a message; as nothing is sent, no pause begins.
    if (!self->HasElapsedPercent(halfOfWill))
        return Tell(MessageBoxText(88));
    Send(TeachingRequest{ .subject = subject,
        .pupil = pupil.id,
        .personId = pupil.personId,
        .what = int32_t(row->columns[0].userValue),
        .level = int32_t(row->columns[1].userValue),
        .server = pupil.server });
    // Setting both times makes the subject buttons pause along with the offer button. Action is
    // called directly so that they are disabled at once, not at its next turn.
    offeredAt = askedAt = pclClient->GetClock();
    Action();
}

// Only its title stays.
void CFInstructInfoDlg::Fold()
{
    constexpr Size bar{ 208, 27 };
    isFolded = !isFolded;
    const Size size = isFolded ? bar : openSize;
    isFolded ? SetBackgroundTextureRect(78, 0, 102, 24) : SetBackgroundTextureRect(0, 0, 78, 78);
    // Must be taken before the size changes. Folding from a width of 327 to 208 moves the button
    // 119 to the left; opening gives -119 and moves it back.
    const int32_t narrower = GetWidth() - size.width;
    SetLocationAndSize(GetX(), GetY(), size.width, size.height);
    fold->MoveBy(-narrower, 0); // as the close button has done by itself
    ShowControls();
    KeepOnScreen();
}
