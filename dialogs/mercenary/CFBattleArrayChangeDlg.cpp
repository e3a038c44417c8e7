/*
 * Shows who of the squad stands at which position and lets the player move members, rest them or
 * set them to semi-automatic fighting. Clicks on positions and member switches send requests and
 * leave the squad's data as it is; Action compares that data with what was last shown and calls
 * Refresh when it differs. Positions are places on the board, while a member's place is his index
 * in the squad, with the hero at 0; FindMemberAt leads from one to the other. A switch at the
 * hero's position stands for the group.
 */
#include "dialogs/mercenary/CFBattleArrayChangeDlg.h"

#include "core/Format.h"
#include "dialogs/mercenary/SolTexts.h"
#include "game/char/CharCommand.h"
#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/PickedMember.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "net/records/Battle.h"
#include "net/records/Mercenaries.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>
#include <utility>

static constexpr int32_t kMarker = 0;

const DialogLayout& CFBattleArrayChangeDlg::Layout() const
{
    using D = CFBattleArrayChangeDlg;
    // Static like the layout itself, which refers to it and is handed out by reference.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(2820, u"statictext_title"),
        Unnamed<CDUIStatic>(2821, u"statictext_explain", InterfaceText(1002)),
        Bind<&D::autoBattle>(2822, u"checkbox_autobattle", Change<&D::OnAutoBattle>),
        Bind<&D::autoBattles>(2823, u"statictext_autobattlecount"),
        Bind<&D::positions>(2834, u"button_sol_%d", From(0), Click<&D::OnPosition>),
        Bind<&D::portraits>(2824, u"imagestatic_sol_%d", From(0), kNoMouse),
        Bind<&D::rests>(2844, u"button_enable%d", From(1), Tip{ ToolTipText(339) }, Click<&D::OnRest>),
        Bind<&D::semiAutos>(2854, u"button_semiauto%d", From(1), Tip{ ToolTipText(340) }, Click<&D::OnSemiAuto>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/BattleArrayChange/DLG_BattleArrayChange.ddf",
        .dialog = u"dialog_battlearraychange",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 100,
    };
    return layout;
}
REGISTER_DIALOG(CFBattleArrayChangeDlg, CFBattleArrayChangeDlg::kId, Made::BeforeNeeded);

void CFBattleArrayChangeDlg::OnCreate()
{
    constexpr float kSize = 3, kSpeed = 7.9f;
    // The marker is made ready before Refresh, which can reach it through Select.
    marker.SetOwner(this);
    marker.LoadModel(kMarker, u"NGimg\\BattleArrayChange\\ant_line.nif", kSize, kSpeed);
    SetPosition(460, 135);
    Refresh();
}

void CFBattleArrayChangeDlg::Show()
{
    // Refresh keeps a choice while the same members stand in the same positions, so one left from
    // the last time has to be cleared here.
    Select(-1);
    Refresh();
    SetVisible(true);
}

void CFBattleArrayChangeDlg::Action()
{
    const cltCharClient* const self = FindOwnChar();
    if (self && self->IsInBattle())
        CloseDialog();
    else if (Look() != shown)
        Refresh();
}

// --- What it shows ---------------------------------------------------------------------------------------------------

static cltSolInfo* FindMemberAt(int32_t position, int32_t* place = nullptr)
{
    // Without a person or a member the place is -1 and the result null. A non-null result
    // therefore also means that there is a person.
    cltPersonInfoChild* const self = FindOwnPerson();
    const int32_t found = self ? self->FindSolBySlotByte(uint8_t(position), false) : -1;
    if (place)
        *place = found;
    return found < 0 ? nullptr : self->GetSol(found);
}

CFBattleArrayChangeDlg::Formation CFBattleArrayChangeDlg::Look()
{
    Formation formation;
    // Positions nobody stands at are skipped and keep the value the new Formation gave them.
    for (int32_t i = 0; i < kPositions; i++)
        if (int32_t place; const cltSolInfo* const sol = FindMemberAt(i, &place))
            formation[size_t(i)] = { place, sol->GetKind(), sol->GetLife(), sol->GetTakePart(), sol->GetSemiAuto() };
    return formation;
}

// The switch at the hero speaks for his mercenaries: it is on when all of them rest.
static bool DoAllRest()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    bool any = false;
    // Starts behind the hero at place 0. With no mercenaries at all the answer is no.
    for (int32_t place = 1; self && place < cltPersonInfo::kSquad; place++)
    {
        const cltSolInfo& sol = *self->GetSol(place);
        // Despite its name, GetTakePart is nonzero for a member who rests, here and in the rest of
        // the dialog.
        if (sol.IsUsed() && !sol.GetTakePart())
            return false;
        any |= sol.IsUsed();
    }
    return any;
}

void CFBattleArrayChangeDlg::Refresh()
{
    ShowAutoBattles();
    for (int32_t i = 0; i < kPositions; i++)
    {
        int32_t place;
        cltSolInfo* const sol = FindMemberAt(i, &place);
        ShowPosition(i, sol);
        positions[i]->SetToolTipText(
            sol ? MakeSummaryText(*sol, FindOwnPerson()->GetSolName(place)) : std::u16string());
    }
    // Leaves out life and switches: a wounded member or a switched one redraws the dialog without
    // taking away the player's choice.
    const auto isSame = [](const Seen& a, const Seen& b) { return a.place == b.place && a.kind == b.kind; };
    const Formation before = std::exchange(shown, Look());
    if (!std::ranges::equal(before, shown, isSame)) // else the player goes on with his choice
        Select(-1);
}

void CFBattleArrayChangeDlg::ShowPosition(int32_t position, const cltSolInfo* sol)
{
    for (CDUIControl* const part :
        std::initializer_list<CDUIControl*>{ portraits[position], rests[position], semiAutos[position] })
        part->SetVisible(sol != nullptr);
    if (!sol)
        return;
    // The flag is set for a living member who is not resting.
    SetCharPortrait(portraits[position], sol->GetKind(), sol->GetLife() > 0 && !sol->GetTakePart());
    ShowTakePart(position, sol->GetTakePart());
    ShowSemiAuto(position, sol->GetSemiAuto());
}

// The switch pictures lie below each other in one texture, 26 apart, so top alone selects one.
static void ShowSwitch(CDUIButton& button, int32_t top)
{
    constexpr int32_t kWidth = 112, kHeight = 26;
    button.SetTextureRect({ 0, top, kWidth, top + kHeight });
}

static bool IsHeroAt(int32_t position)
{
    int32_t place;
    return FindMemberAt(position, &place) && place == 0;
}

void CFBattleArrayChangeDlg::ShowTakePart(int32_t position, int32_t resting)
{
    // At the hero the value passed in is ignored and the mercenaries decide: 156 when they all
    // rest, 182 otherwise. A mercenary has 0 when resting and 26 when not.
    if (position >= 0 && position < kPositions)
        ShowSwitch(*rests[position], IsHeroAt(position) ? (DoAllRest() ? 156 : 182) : resting ? 0 : 26);
}

void CFBattleArrayChangeDlg::ShowSemiAuto(int32_t position, int32_t on)
{
    // Gives 52 for off and 78 for on, and at the hero 104 and 130.
    if (position >= 0 && position < kPositions)
        ShowSwitch(*semiAutos[position], 52 + (on ? 26 : 0) + (IsHeroAt(position) ? 52 : 0));
}

// Takes a place in the squad, not a position, and refuses the hero. It changes the data alone; the
// picture follows when Action sees the difference.
void CFBattleArrayChangeDlg::SetTakePart(int32_t member, uint8_t resting)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    if (self && member > 0 && member < cltPersonInfo::kSquad)
        self->GetSol(member)->SetTakePart(resting);
}

// --- Places ----------------------------------------------------------------------------------------------------------

void CFBattleArrayChangeDlg::Select(int32_t position)
{
    // The old button is released before the new one is taken, so at most one stays selected. A
    // position of -1 means no choice.
    if (selected >= 0)
        positions[selected]->SetSelected(false);
    selected = position;
    marker.HideAll();
    if (position < 0)
        return;
    const CDUIButton& button = *positions[position];
    positions[position]->SetSelected(true);
    marker.PlaceModel(kMarker, button.GetX() + button.GetWidth() / 2, button.GetY() + button.GetHeight() / 2);
    marker.ShowModel(kMarker);
}

void CFBattleArrayChangeDlg::OnPosition(int32_t position)
{
    constexpr CharCommand kChanged = { .type = 1, .subtype = 4, .size = 4 };
    // The first click picks a member, and an empty position can't be picked. The second click
    // names the target, which may be empty or taken; the same position again just drops the
    // choice.
    if (selected < 0)
    {
        if (FindMemberAt(position))
            Select(position);
        return;
    }
    const int32_t from = selected;
    Select(-1);
    if (from == position)
        return;
    // Nothing is moved here. The board changes once the squad's data does.
    Send(FormationRequest{ from, position });
    if (cltCharClient* const self = FindOwnChar())
        self->QueueCommand(kChanged);
}

// --- Switches --------------------------------------------------------------------------------------------------------

// The members that a switch at this position means: at the hero's all of them.
template <class F>
static void ForMembersOf(int32_t position, bool withHero, F call)
{
    int32_t place;
    if (!FindMemberAt(position, &place))
        return;
    // A mercenary's switch means himself alone. At the hero the call goes to each used place, with
    // place 0 included only if withHero asks for it.
    if (place != 0)
        return call(place);
    for (int32_t one = withHero ? 0 : 1; one < cltPersonInfo::kSquad; one++)
        if (FindOwnPerson()->GetSol(one)->IsUsed())
            call(one);
}

void CFBattleArrayChangeDlg::OnRest(int32_t position)
{
    constexpr int32_t kNotThere = 3114, kLocked = 3003;
    cltCharClient* const self = FindOwnChar();
    const cltSolInfo* const sol = FindMemberAt(position);
    if (!self || !sol)
        return;
    if (self->GetStatus().Test(cltCharStatus::Battleground))
        return Tell(NotifyText(kNotThere));
    // A lock left over outside the restricted state is cleared first, so that the check below
    // refuses only while that state lasts.
    if (!self->IsInRestrictedState())
        self->SetBattleLock(0);
    if (self->GetBattleLock())
        return Tell(NotifyText(kLocked));
    // Worked out once, so the whole group gets the same value: if one of three mercenaries still
    // fights, all three are told to rest, and if all rest, all are called back.
    const bool resting = IsHeroAt(position) ? !DoAllRest() : !sol->GetTakePart();
    ForMembersOf(position, false,
        [&](int32_t place) { Send(RestRequest{ .place = PickedMember::InSquad(place), .rests = uint8_t(resting) }); });
}

void CFBattleArrayChangeDlg::OnSemiAuto(int32_t position)
{
    constexpr int32_t kLocked = 2063;
    const cltCharClient* const self = FindOwnChar();
    const cltSolInfo* const sol = FindMemberAt(position);
    if (!self || !sol)
        return;
    // State byte 1 lets the change through in spite of the lock.
    if (self->GetBattleLock() && self->GetStateByte() != 1)
        return Tell(NotifyText(kLocked));
    // At the hero his own setting is turned round and sent for everybody, himself included, even
    // where a mercenary already has it.
    const uint8_t on = !sol->GetSemiAuto();
    ForMembersOf(position, true,
        [&](int32_t place) { Send(SemiAutoRequest{ .place = PickedMember::InSquad(place), .on = on }); });
}

// --- Battles that run by themselves ----------------------------------------------------------------------------------

void CFBattleArrayChangeDlg::ShowAutoBattles()
{
    constexpr int32_t kLeft = 1005;
    const cltCharClient* const self = FindOwnChar();
    // The lock counts only in the restricted state. It shows the box as unchecked and greyed,
    // whatever the client's own setting is.
    const bool locked = self && self->IsInRestrictedState() && self->GetBattleLock();
    autoBattle->SetChecked(pclClient->IsAutoBattle() && !locked);
    autoBattle->SetEnabled(!locked);
    autoBattles->SetText(InterfaceText(kLeft).WithValues(pclClient->GetAutoBattleCount()));
}

void CFBattleArrayChangeDlg::OnAutoBattle()
{
    constexpr int32_t kNoneLeft = 543, kNotBought = 303;
    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    // The box has already changed when this runs, so this is what the player wants now, and a
    // refusal must set it back.
    const bool on = autoBattle->IsChecked();
    if (!self || !person)
        return;
    // In this state it can't be turned off: the check mark returns and nothing is sent.
    if (!on && self->GetStatus().Test(entered::Third) && self->GetStateByte() == 1)
        return autoBattle->SetChecked(true);
    const bool hasAny = pclClient->GetAutoBattleCount() > 0;
    // Needs both battles left and buff 1. The same message goes out for on and for off.
    if (hasAny && person->HasBuff(1))
    {
        Send(kRequestAutoBattle, int32_t(0));
    }
    else if (on)
    {
        // With battles left it is the buff that is missing, otherwise the battles. Turning it off
        // without them sends nothing and needs no notice.
        Tell(NotifyText(hasAny ? kNotBought : kNoneLeft));
        autoBattle->SetChecked(false);
    }
}
