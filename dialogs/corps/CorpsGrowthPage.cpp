/*
 * Lists the suitable members of the corps' hall in pages of five and collects the ticked ones into
 * a lesson. Rebuild reads the hall and drops the old lesson, then Sort orders the list and returns
 * to the first page. A tick goes through Choose, which adds the member if the derived page agrees,
 * and redraws the rows and the preview. What may be chosen and what the preview shows is left to
 * the derived pages.
 */
#include "dialogs/corps/CorpsGrowthPage.h"

#include "dialogs/corps/CFCorpsSolComposeBase.h"
#include "dialogs/corps/CorpsGrades.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "game/community/cltCorpsManager.h"
#include "ui/ControlFillers.h"

#include <algorithm>

void CorpsGrowthPage::OnCreate()
{
    constexpr int32_t lineHeight = 20;
    pager.label = pageText;
    order->SetItemHeight(lineHeight);
    for (const OrderEntry& entry : GetOrders())
        order->AddTextItem(InterfaceText(entry.text).Get(), entry.order);
}

int32_t CorpsGrowthPage::GetLevelCap(const HallMember& member)
{
    return pclClient->GetCorpsManager().GetLevelCap(member.sol->GetKind());
}

// The cast is unchecked, so such a page may only be a child of CFCorpsSolComposeBase.
void CorpsGrowthPage::AllowRun() const { static_cast<CFCorpsSolComposeBase*>(GetParent())->AllowRun(); }

void CorpsGrowthPage::Rebuild()
{
    constexpr int32_t places = 120;
    members.clear();
    for (int32_t index = 0; index < places; index++)
    {
        const cltStoredSolInfo* const sol = pclClient->GetPersonInfoManager().GetSecondTableEntry(kOwnSlot, index);
        // The tests run from left to right: the kind info must be there before its flag is asked
        // for, and IsCandidate sees only used records of a corps kind.
        if (sol && sol->IsUsed() && sol->GetKindInfo() && sol->GetKindInfo()->HasAtbFlag(KindFlag::CORPSSOL) &&
            IsCandidate(*sol))
            members.push_back({ index, sol });
    }
    // The lesson points into the same table as the list, so it starts anew along with it.
    lesson.clear();
    order->SetSelectedIndex(int32_t(GetFirstOrder()));
    Sort();
    ShowPreview();
}

void CorpsGrowthPage::Sort()
{
    const auto* const item = order->GetSelectedItem();
    // The data of an entry holds its order value; with nothing selected, the page's first order
    // applies.
    const int32_t chosen = item ? int32_t(item->data) : GetOrders()[GetFirstOrder()].order;
    std::ranges::sort(members,
        [=](const HallMember& a, const HallMember& b)
        {
            const auto key = [=](const HallMember& member)
            {
                const int32_t level = member.sol->GetLevel(), grade = member.sol->GetGrade();
                // Only the value 6 sorts by kind, and the negated grade then puts the best of each
                // kind first. From 2 on the level leads, below that the grade.
                return chosen == kByKind    ? std::pair(member.sol->GetKind(), -grade)
                       : chosen >= kByLevel ? std::pair(level, grade)
                                            : std::pair(grade, level);
            };
            // Odd values swap the sides: 2 starts with the lowest level, 3 with the highest.
            // Members with equal keys may come in any order.
            return chosen % 2 ? key(b) < key(a) : key(a) < key(b);
        });
    pager.SetCount(int32_t(members.size()), kRows);
    pager.SetPage(0);
    ShowRows();
}

bool CorpsGrowthPage::IsChosen(const HallMember& member) const
{
    // Compares records rather than positions, so ticks survive sorting and paging.
    return std::ranges::find(lesson, member.sol, &HallMember::sol) != lesson.end();
}

void CorpsGrowthPage::ShowRows()
{
    for (int32_t row = 0; row < kRows; row++)
        ShowRow(row);
    for (CDUIControl* const control :
        { pager.label, static_cast<CDUIControl*>(pager.back), static_cast<CDUIControl*>(pager.on) })
        control->SetVisible(!members.empty());
    nobody->SetVisible(members.empty());
}

void CorpsGrowthPage::ShowRow(int32_t row)
{
    const size_t at = size_t(row), index = size_t(pager.First() + row);
    const bool isTaken = index < members.size();
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{
             rowBacks[at], rowFrames[at], rowPortraits[at], rowNames[at], rowLevels[at], ticks[at] })
        control->SetVisible(isTaken);
    // Whoever is ticked already is covered as well, since CanChoose refuses him. isTaken has to
    // come first, as it keeps the index within the list.
    rowCovers[at]->SetVisible(isTaken && !CanChoose(members[index]));
    if (rowGrades[at])
        rowGrades[at]->SetVisible(isTaken);
    if (!isTaken)
        return;
    const cltStoredSolInfo& sol = *members[index].sol;
    if (rowGrades[at])
        ShowGradeBar(*rowGrades[at], sol.GetGrade());
    SetCharPortrait(rowPortraits[at], sol.GetKind(), true);
    rowNames[at]->SetText(*sol.GetName() ? sol.GetName() : FindKindName(sol.GetKind()));
    rowLevels[at]->SetText(
        InterfaceText(6163).With(u"$Level", int32_t(sol.GetLevel()), u"$MaxLevel", GetLevelCap(members[index])));
    // Set from the lesson each time, so a tick that Choose refused goes out again with the redraw.
    ticks[at]->SetChecked(IsChosen(members[index]));
    ticks[at]->SetEnabled(CanChoose(members[index]));
}

void CorpsGrowthPage::Choose(int32_t row)
{
    const size_t index = size_t(pager.First() + row);
    // The order of ticking matters: the first one added becomes the learner.
    if (index < members.size() && CanChoose(members[index]))
        lesson.push_back(members[index]);
    ShowRows();
    ShowPreview();
}

void CorpsGrowthPage::ClearLesson()
{
    lesson.clear();
    ShowRows();
    ShowPreview();
}
