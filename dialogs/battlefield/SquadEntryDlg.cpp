/*
 * Shows the squad in nine rows, where row 0 is the leader, and lets the player tick who goes
 * along. GetMember decides who can be listed at all. RefreshRows compares each row with whom it
 * last showed, refills it if that changed, and selects anew if the chosen figure is concerned.
 * SelectRow in turn calls RefreshRows for the highlight. Derived windows set the limit of
 * mercenaries, may refuse members through MayGoAlong, and learn of a selection through OnSelected.
 */
#include "dialogs/battlefield/SquadEntryDlg.h"

#include "dialogs/mercenary/SolTexts.h"
#include "engine/render/ModelLoading.h"
#include "game/char/KindVoices.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/ClassTypes.h"
#include "present/ShapeRequest.h"
#include "scenegraph/NiAVObject.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

// The layout has one row for all.
void SquadEntryDlg::OnCreate()
{
    constexpr float size = 2.73f, behind = 400;
    constexpr Point middle{ 135, 145 };
    // All rows start at the same place and are moved down by their index: at a height of 59, row 2
    // moves by 118 and row 0 stays.
    for (int32_t row = 0; row < kRows; row++)
        for (CDUIControl* const control : std::initializer_list<CDUIControl*>{
                 rowFaces[row], rowButtons[row], portraits[row], names[row], ticks[row], tickButtons[row] })
            control->MoveBy(0, row * rowFaces[0]->GetHeight());
    const NiPointer<NiAVObject> walls = LoadNif("NGImg\\TROY_ENTRY_BACKGROUND.nif");
    if (!walls)
        return;
    walls->SetScale(size);
    Attach3DObject(walls);
    SetNodePosition(walls, stage->GetX() + middle.x, stage->GetY() + middle.y);
    // Adds to the translation that SetNodePosition has just set, so it must follow it.
    walls->SetTranslate(walls->GetTranslate() + NiPoint3{ 0, behind, 0 });
}

void SquadEntryDlg::ShowSquad()
{
    // Forgetting who was shown makes RefreshRows fill each row again and reset its tick. With
    // selected at -1 no row counts as the chosen one, so the selection is left to the SelectRow
    // below.
    shown = {};
    selected = -1;
    RefreshRows();
    SelectRow(0);
    RefreshCount();
}

void SquadEntryDlg::Hide()
{
    SetVisible(false);
    // The figure is dropped with the window; ShowSquad puts up a new one through SelectRow.
    view.Clear();
}

cltSolInfo* SquadEntryDlg::GetMember(int32_t row) const
{
    cltPersonInfoChild* const person = FindOwnPerson();
    cltSolInfo* const sol = person && row >= 0 && row < kRows ? person->GetSol(row) : nullptr;
    return sol && sol->IsUsed() && sol->GetKindInfo() && sol->IsPeriodActive() ? sol : nullptr; // nobody who is away
}

void SquadEntryDlg::RefreshRows()
{
    constexpr Color kLiving = 0xFFFFFFFF, kFallen = 0xFF5A5A5A;
    constexpr int32_t kWidth = 219, kHeight = 59, kPortraitMode = 5;
    bool hasOthers = false, isOther = false;
    for (int32_t row = 0; row < kRows; row++)
    {
        const cltSolInfo* const sol = GetMember(row);
        // A fallen member keeps his row, but greyed and with its button disabled.
        const bool living = sol && sol->GetLife() > 0;
        rowButtons[row]->SetEnabled(living);
        names[row]->SetTextColor(living ? kLiving : kFallen);
        // The picture holds four looks one below the other: 0 ticked, 1 ticked and selected, 2
        // unticked, 3 unticked and selected. Look 3 is cut from 177 to 236.
        const int32_t look = 2 * !ticks[row]->IsChecked() + (row == selected);
        rowFaces[row]->SetTextureRect({ 0, look * kHeight, kWidth, (look + 1) * kHeight });
        std::optional<PickedMember>& who = shown[size_t(row)];
        // A row is left alone if it was filled before, is as empty or taken as then, and its
        // member is still in place. That keeps the player's ticks through repeated refreshes.
        if (who && bool(*who) == bool(sol) && (!sol || who->IsInPlace()))
            continue;
        who = sol ? PickedMember::InSquad(row) : PickedMember();
        hasOthers = true;
        isOther |= row == selected;
        for (CDUIControl* const control :
            std::initializer_list<CDUIControl*>{ rowFaces[row], rowButtons[row], portraits[row], names[row] })
            control->SetVisible(sol);
        // The leader gets no tick to click, since he goes in any case.
        const bool mayGo = sol && row > 0 && MayGoAlong(*sol);
        ticks[row]->SetVisible(mayGo);
        tickButtons[row]->SetVisible(mayGo);
        // A new member starts unticked. Row 0 is set as ticked, though its box stays hidden, so
        // that it is drawn with the ticked look.
        ticks[row]->SetChecked(row == 0);
        if (!sol)
            continue;
        SetCharPortraitSmall(kPortraitMode, portraits[row], sol->GetKind());
        DescribeRow(row);
    }
    if (hasOthers)
        RefreshCount();
    // SelectRow calls this method again, but shown is up to date by then, so the second pass finds
    // no change and the recursion ends. If the chosen member has gone, the leader is selected.
    if (isOther && IsVisible()) // the figure is of whoever stood there before
        SelectRow(GetMember(selected) ? selected : 0);
}

void SquadEntryDlg::DescribeRow(int32_t row)
{
    constexpr int32_t kNameText = 4002, kRangesText = 268;
    cltSolInfo* const sol = GetMember(row);
    if (!sol)
        return;
    const cltKindInfo& info = *sol->GetKindInfo();
    // A member without a name of his own goes by the name of his kind.
    names[row]->SetText(InterfaceText(kNameText).With(u"name",
        *sol->GetName() ? sol->GetName() : FindKindName(sol->GetKind()), u"$level", int32_t(sol->GetLevel()), u"job",
        GetClassName(info.GetSelectedValue64(), info.GetClassVariant())));
    rowButtons[row]->SetToolTipText(MakeSummaryText(*sol, FindOwnPerson()->GetSolName(row)) + u"\r\n" +
                                    ToolTipText(kRangesText)
                                        .With(u"$movedistance", info.GetBfMoveRange(), u"$attackdistance",
                                            info.GetBfAttackRange(), u"$viewdistance", info.GetBfSightRange()));
}

void SquadEntryDlg::Refresh()
{
    // Only texts and tooltips are written anew here; a change of members is noticed by
    // RefreshRows.
    for (int32_t row = 0; row < kRows; row++)
        DescribeRow(row);
}

void SquadEntryDlg::SelectRow(int32_t row)
{
    constexpr int32_t kSound = 111;
    const cltSolInfo* const sol = GetMember(row);
    if (!sol)
        return;
    // Set before OnSelected and RefreshRows, which rely on the new row. An empty row returned
    // above, leaving the old selection.
    selected = row;
    const cltCharClient* const own = FindOwnChar();
    cltCharAppearance look;
    const bool known = own && own->GetSolAppearance(look, row);
    // If the appearance is not known, the figure is shown by its kind alone.
    view.Show(*figure, sol->GetKind(), known ? &look : nullptr, kShowAll);
    OnSelected();
    RefreshRows();
    pclClient->QueueEffectSound(kSound);
    if (const int32_t voice = sol->GetKindInfo()->GetSoundEvent(kindvoice::kIsSelected); voice > 0)
        pclClient->QueueEffectSound(int16_t(voice));
}

void SquadEntryDlg::ToggleRow(int32_t row)
{
    constexpr int32_t kTooMany = 1326;
    constexpr int32_t kWithoutStrength = 3098;
    if (row < 1 || !GetMember(row) || !ticks[row]->GetVisible())
        return;
    // A fallen member cannot be ticked, but one who fell after being ticked can still be taken
    // out.
    if (GetMember(row)->GetLife() < 1 && !ticks[row]->IsChecked())
        return Tell(NotifyText(kWithoutStrength));
    ticks[row]->SetChecked(!ticks[row]->IsChecked());
    // The tick is set first and then counted: with a limit of 3, a fourth makes 4 and is taken
    // back. At a limit of 0, not yet known, no tick stays.
    if (CountTicked() > GetMaxMercenaries())
    {
        ticks[row]->SetChecked(false);
        return Tell(NotifyText(kTooMany));
    }
    RefreshCount();
    SelectRow(row);
}

// Row 0 gives false although its hidden box is ticked, so callers must add the leader themselves.
bool SquadEntryDlg::IsTicked(int32_t row) const { return row >= 1 && row < kRows && ticks[row]->IsChecked(); }

int32_t SquadEntryDlg::CountTicked() const
{
    return int32_t(std::count_if(ticks + 1, ticks + kRows, [](const CDUICheckBox* tick) { return tick->IsChecked(); }));
}

void SquadEntryDlg::RefreshCount()
{
    constexpr int32_t kText = 4570;
    // Both numbers include the leader: 2 ticked with a limit of 3 reads as 3 of 4. Until the limit
    // is known the text is left as it is.
    if (const int32_t max = GetMaxMercenaries(); max > 0)
        count->SetText(InterfaceText(kText).With(u"$solnum", CountTicked() + 1, u"$solmax", max + 1));
}
