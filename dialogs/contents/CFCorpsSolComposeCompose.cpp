/*
 * Lists the corps' mercenaries from the hall, five to a page, and lets the player tick them into a
 * lesson. The first one ticked is the learner, those after him are the teachers. Each change of
 * the lesson redraws the rows and the preview, and the preview tells the parent window whether the
 * lesson may run. Both lists hold pointers to the stored mercenaries, so Rebuild has to follow
 * when the hall changes.
 */
#include "dialogs/contents/CFCorpsSolComposeCompose.h"

#include "client/cltClient.h"
#include "dialogs/contents/CFCorpsSolComposeBase.h"
#include "dialogs/contents/CFCorpsSolDirectingCompose.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/world/cltCorpsManager.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

namespace
{
    // Sort reads the key from "at least kByLevel" and the direction from odd or even, so both
    // grade values must stay below kByLevel.
    enum Order : int32_t // odd ones begin with the highest
    {
        kByGrade = 0,
        kByLevel = 2,
    };
}

const DialogLayout& CFCorpsSolComposeCompose::Layout() const
{
    using D = CFCorpsSolComposeCompose;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(15705, u"imagestatic_LeftMainBg", kNoMouse),
        Unnamed<CDUIImageStatic>(15706, u"imagestatic_TextFrame", kNoMouse),
        Unnamed<CDUIImageStatic>(15710, u"imagestatic_Symbol", kNoMouse),
        Unnamed<CDUIImageStatic>(15713, u"imagestatic_TargetSolBg", kNoMouse),
        Bind<&D::learner>(15712, u"imagestatic_TargetSol", kNoMouse | kHidden),
        Bind<&D::learnerLevel>(15845, u"statictext_TargetSolLevel", kLineCentre, kNoMouse),
        Unnamed<CDUIImageStatic>(15719, u"img_SolLBg1", kNoMouse),
        Unnamed<CDUIImageStatic>(15720, u"img_SolLBg2", kNoMouse),
        Unnamed<CDUIImageStatic>(15721, u"img_SolLBg3", kNoMouse),
        Unnamed<CDUIImageStatic>(15722, u"img_SolLBg4", kNoMouse),
        Unnamed<CDUIImageStatic>(15723, u"img_SolLBg5", kNoMouse),
        Bind<&D::teachers>(15714, u"imagestatic_SolL%d", From(1), kNoMouse | kHidden),
        Unnamed<CDUIStatic>(15724, u"statictext_Text1", kLineCentre, kNoMouse),
        Unnamed<CDUIStatic>(15725, u"statictext_Text2", kLineCentre, kNoMouse),
        Unnamed<CDUIStatic>(15726, u"statictext_Text3", kNoMouse),
        Unnamed<CDUIStatic>(15727, u"statictext_Text4", kNoMouse),
        Unnamed<CDUIStatic>(15728, u"statictext_Text5", kNoMouse),
        Unnamed<CDUIColorStatic>(15730, u"colorstatic_Comment"),
        Bind<&D::levels>(15731, u"colorstatic_Result1"),
        Bind<&D::exp>(15732, u"colorstatic_Result2"),
        Bind<&D::cost>(15733, u"colorstatic_Result3"),
        Bind<&D::rowBacks>(15740, u"imagestatic_SolListBg%d", From(1), kNoMouse),
        Bind<&D::rowFrames>(15746, u"img_SolRBg%d", From(1), kNoMouse),
        Bind<&D::rowPortraits>(15735, u"imagestatic_SolR%d", From(1), kNoMouse),
        Bind<&D::rowNames>(15751, u"statictext_SolName%d", From(1), kNoMouse),
        Bind<&D::rowLevels>(15756, u"statictext_SolLevel%d", From(1), kNoMouse),
        Bind<&D::rowCovers>(15836, u"imagestatic_SolListCover%d", From(1), kNoMouse | kHidden),
        Bind<&D::ticks>(15766, u"checkbox_Check%d", From(1), Change<&D::Choose>),
        Unnamed<CDUIColorStatic>(15771, u"colorstatic_pageInfo"),
        PageButton<&D::pager, -1, &D::ShowRows>(15772, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowRows>(15773, u"button_next"),
        Bind<&D::nobody>(15841, u"statictext_ListEmpty", kHidden),
        Bind<&D::order>(15734, u"combobox_Sort", Change<&D::Sort>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/Corps/CorpsSolComposeCompose.ddf", .dialog = u"dialog_child_CSCC", .controls = controls
    };
    return layout;
}

void CFCorpsSolComposeCompose::OnCreate()
{
    constexpr int32_t lineHeight = 20;
    // Rebuild selects the first entry, so the list opens with the lowest level on top, which is
    // also what Sort falls back to without a selection.
    constexpr struct
    {
        int32_t text, order;
    } orders[] = { { 6160, kByLevel }, { 6159, kByLevel + 1 }, { 6157, kByGrade }, { 6158, kByGrade + 1 } };
    pager.label = FindControl(15771);
    order->SetItemHeight(lineHeight);
    for (const auto& entry : orders)
        order->AddTextItem(InterfaceText(entry.text).Get(), entry.order);
}

// --- Who is there ----------------------------------------------------------------------------------------------------

void CFCorpsSolComposeCompose::Rebuild()
{
    constexpr int32_t places = 120;
    const auto* const persons = pclClient->GetPersonInfoManager();
    members.clear();
    // Without a corps manager the list stays empty. CanChoose, ShowRow and GetReachedLevel rely on
    // that, as they use the manager unchecked.
    for (int32_t index = 0; persons && pclClient->GetCorpsManager() && index < places; index++)
    {
        const cltStoredSolInfo* const sol = persons->GetSecondTableEntry(1, index);
        // The kind info is checked here because GetReachedLevel later follows it without asking.
        if (sol && sol->IsUsed() && sol->GetKindInfo() && sol->GetKindInfo()->HasAtbFlag(KindFlag::CORPSSOL))
            members.push_back({ index, sol });
    }
    // Emptied before the rows are drawn, or they would still be compared with the old choice.
    lesson.clear();
    order->SetSelectedIndex(0);
    Sort();
    ShowPreview();
}

// Orders the members by the chosen key and returns to the first page. The lesson is kept, since it
// does not depend on places in the list.
void CFCorpsSolComposeCompose::Sort()
{
    const auto* const item = order->GetSelectedItem();
    const auto chosen = item ? int32_t(item->data) : int32_t(kByLevel);
    std::ranges::sort(members,
        [=](const HallMember& a, const HallMember& b)
        {
            const auto key = [=](const HallMember& member)
            {
                const int32_t level = member.sol->GetLevel(), grade = member.sol->GetGrade();
                // The second value settles ties: of two at level 20 with grades 3 and 1, kByLevel
                // puts grade 1 first, kByLevel + 1 puts grade 3 first.
                return chosen >= kByLevel ? std::pair(level, grade) : std::pair(grade, level);
            };
            // Swapping the sides, rather than negating the result, keeps equal members equal,
            // which the sort requires.
            return chosen % 2 ? key(b) < key(a) : key(a) < key(b);
        });
    pager.SetCount(int32_t(members.size()), kRows);
    pager.SetPage(0);
    ShowRows();
}

bool CFCorpsSolComposeCompose::IsChosen(const HallMember& member) const
{
    // Looked up by the stored mercenary, not by position, because sorting moves the members.
    return std::ranges::find(lesson, member.sol, &HallMember::sol) != lesson.end();
}

// Who knows everything already can only teach.
bool CFCorpsSolComposeCompose::CanChoose(const HallMember& member) const
{
    // The first choice is the learner, who must not be at his cap. After that sizes 1 to 5 take
    // one more, so a lesson ends at six: the learner and five teachers.
    const int32_t cap = pclClient->GetCorpsManager()->GetLevelCap(member.sol->GetKind());
    return !IsChosen(member) && (lesson.empty() ? member.sol->GetLevel() != cap : lesson.size() <= kTeachers);
}

void CFCorpsSolComposeCompose::ShowRows()
{
    // Goes through all five rows, as those past the end of the list must be hidden.
    for (int32_t row = 0; row < kRows; row++)
        ShowRow(row);
    for (CDUIControl* const control :
        { pager.label, static_cast<CDUIControl*>(pager.back), static_cast<CDUIControl*>(pager.on) })
        control->SetVisible(!members.empty());
    nobody->SetVisible(members.empty());
}

void CFCorpsSolComposeCompose::ShowRow(int32_t row)
{
    // With seven members and a page that begins at 5, rows 0 and 1 show members 5 and 6, and the
    // other three are hidden.
    const size_t at = size_t(row), index = size_t(pager.First() + row);
    const bool isTaken = index < members.size();
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{
             rowBacks[at], rowFrames[at], rowPortraits[at], rowNames[at], rowLevels[at], ticks[at] })
        control->SetVisible(isTaken);
    // isTaken has to be tested first, since index may lie past the end. Members already chosen are
    // covered too, because CanChoose refuses them.
    rowCovers[at]->SetVisible(isTaken && !CanChoose(members[index]));
    if (!isTaken)
        return;
    const cltStoredSolInfo& sol = *members[index].sol;
    SetCharPortrait(rowPortraits[at], sol.GetKind(), true);
    // A mercenary without a name of his own goes by that of his kind.
    rowNames[at]->SetText(*sol.GetName() ? sol.GetName() : FindKindName(sol.GetKind()));
    rowLevels[at]->SetText(InterfaceText(6163).With(
        u"$Level", int32_t(sol.GetLevel()), u"$MaxLevel", pclClient->GetCorpsManager()->GetLevelCap(sol.GetKind())));
    ticks[at]->SetChecked(IsChosen(members[index]));
    // A chosen row is ticked and locked, so a single choice cannot be taken back; ClearLesson
    // drops them all.
    ticks[at]->SetEnabled(CanChoose(members[index]));
}

// --- The lesson ------------------------------------------------------------------------------------------------------

void CFCorpsSolComposeCompose::Choose(int32_t row)
{
    const size_t index = size_t(pager.First() + row);
    if (index < members.size() && CanChoose(members[index]))
        lesson.push_back(members[index]);
    // Redrawn even when nothing was added, which sets the tick back to what the lesson really
    // holds.
    ShowRows();
    ShowPreview();
}

void CFCorpsSolComposeCompose::ClearLesson()
{
    lesson.clear();
    ShowRows();
    ShowPreview();
}

// The level the learner would have after the lesson. The lesson must not be empty.
int32_t CFCorpsSolComposeCompose::GetReachedLevel() const
{
    const cltStoredSolInfo& sol = *lesson.front().sol;
    const cltCorpsManager& corps = *pclClient->GetCorpsManager();
    const int32_t cap = corps.GetLevelCap(sol.GetKind());
    // Experience beyond what the level cap needs is not counted.
    const int64_t all = std::min(sol.GetExp() + GetLessonExp(lesson), corps.GetLevelCapExp(sol.GetKind()));
    const int32_t reached = GetLevelFromExp(sol.GetKindInfo()->GetExpTable(), all);
    // A 0 from the table counts as the cap, and the result never falls below the present level.
    // With level 20 and cap 50, a reached 23 gives 23, while 0 or 55 gives 50.
    return std::max<int32_t>(sol.GetLevel(), reached == 0 ? cap : std::min(reached, cap));
}

// Shows the learner, his teachers and, once there is at least one teacher, what the lesson brings
// and costs.
void CFCorpsSolComposeCompose::ShowPreview()
{
    const bool isReady = lesson.size() > 1;
    learner->SetVisible(!lesson.empty());
    learnerLevel->SetText(lesson.empty() ? std::u16string() : Format(u"Lv%d", int32_t(lesson.front().sol->GetLevel())));
    if (!lesson.empty())
        SetCharPortrait(learner, lesson.front().sol->GetKind(), true);
    for (size_t i = 0; i < teachers.size(); i++)
    {
        // Place 0 of the lesson is the learner, so teacher i stands at i + 1: a lesson of three
        // shows teachers 0 and 1.
        teachers[i]->SetVisible(i + 1 < lesson.size());
        if (i + 1 < lesson.size())
            SetCharPortrait(teachers[i], lesson[i + 1].sol->GetKind(), true);
    }
    // Blanked before the early return, so that no figures of an earlier lesson stay on screen.
    for (CDUIColorStatic* const result : { levels, exp, cost })
        result->SetText(u"");
    // The cast holds only while this page is created as a child of CFCorpsSolComposeBase.
    static_cast<CFCorpsSolComposeBase*>(GetParent())->AllowRun(isReady);
    if (!isReady)
        return;
    const int32_t level = lesson.front().sol->GetLevel(), reached = GetReachedLevel();
    // The new level is coloured only if it is higher than the present one.
    levels->SetText(Format(reached > level ? u"Lv %d -> <C07>Lv %d" : u"Lv %d -> Lv %d", level, reached));
    exp->SetText(GroupedNumber(GetLessonExp(lesson)));
    // A price of zero or less leaves the field blank.
    if (const int64_t price = GetLessonCost(lesson); price > 0)
        SetMoney(cost, price);
}

void CFCorpsSolComposeCompose::Run()
{
    // The preview enables the button by the size of the lesson alone, so whether it can be paid is
    // decided here, at the click.
    if (!CanPayLesson(lesson))
        return;
    if (auto* const scene = pclClient->GetOrOpenDialog<CFCorpsSolDirectingCompose>())
        scene->SetLesson(lesson);
}
