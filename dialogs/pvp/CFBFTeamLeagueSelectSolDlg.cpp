/*
 * Lets the player put one mercenary of his squad into a place of the team league line-up.
 * SetTarget notes the place and draws the squad, a click runs Select, which draws it again, and
 * Apply writes the choice into the own character's team league slots. The slots array ties the
 * eight buttons to squad slots, with kNobody for a choice that cannot be taken.
 */
#include "dialogs/pvp/CFBFTeamLeagueSelectSolDlg.h"

#include "dialogs/pvp/CFBFTeamLeagueShowApplySolDlg.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIRadioButton.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

const DialogLayout& CFBFTeamLeagueSelectSolDlg::Layout() const
{
    using D = CFBFTeamLeagueSelectSolDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::buttons>(12947, u"button_sol%d", From{ 0 }, Click<&D::Select>),
        Unnamed<CDUIStatic>(12955, u"statictext_sol%d", Numbers{ 0, 8 }, kNoMouse),
        Bind<&D::portraits>(12963, u"imagestatic_sol%d", From{ 0 }, kNoMouse | kHidden),
        Bind<&D::names>(12971, u"colorstatic_solname%d", From{ 0 }, kNoMouse),
        Unnamed<CDUIStatic>(12979, u"statictext_title"),
        Unnamed<CDUIStatic>(12980, u"statictext_pagenum", kHidden), // the squad has one page
        Unnamed<CDUIStatic>(12981, u"statictext_subtitle"),
        Unnamed<CDUIRadioButton>(12982, u"radiobutton_battlearray", kHidden),
        Unnamed<CDUIRadioButton>(12983, u"radiobutton_solhal", kHidden),
        Unnamed<CDUIButton>(12984, u"button_apply", Click<&D::Apply>),
        Unnamed<CDUIButton>(12985, u"button_prev", kHidden),
        Unnamed<CDUIButton>(12986, u"button_next", kHidden),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BFTeamLeague/DLG_BFTeamSelectSol.ddf",
        .dialog = u"dialog_bfteamselectsol",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFBFTeamLeagueSelectSolDlg, CFBFTeamLeagueSelectSolDlg::kId);

void CFBFTeamLeagueSelectSolDlg::OnCreate()
{
    if (const auto* const named = pclClient->GetDialog<CFBFTeamLeagueShowApplySolDlg>())
        PlaceBeside(*named);
}

// Apply later uses newPlace as an index into the team league slots, so it must lie within them.
void CFBFTeamLeagueSelectSolDlg::SetTarget(int32_t newPlace)
{
    place = newPlace;
    // A choice made for the former place must not carry over to the new one.
    selected = -1;
    FillSquad();
}

// Uses the own character without a null check, so callers make sure first that there is one.
bool CFBFTeamLeagueSelectSolDlg::IsNamed(uint8_t slot) const
{
    cltCharClient* const self = FindOwnChar();
    const auto& named = self->GetTeamLeagueSlots();
    // The mode decides how many entries count; whatever lies behind them is not compared.
    const uint8_t* const end = named + GetMercenariesOf(self->GetTeamLeagueMode());
    return std::find(named, end, slot) != end;
}

void CFBFTeamLeagueSelectSolDlg::FillSquad()
{
    constexpr Color free = 0xFFFFFFFF, taken = 0xFFFF0000;
    const cltPersonInfoChild* const person = FindOwnPerson();
    // The character is checked here as well because IsNamed, called in the loop, relies on it.
    if (!person || !FindOwnChar())
        return;
    for (uint8_t choice = 0; choice < kChoices; choice++)
    {
        // Choice 0 stands for squad slot 1 and choice 7 for slot 8.
        const uint8_t slot = choice + 1; // the leader goes in any case
        const cltSolInfo* const sol = person->GetSol(slot);
        const bool isThere = sol && sol->IsUsed();
        slots[choice] = isThere ? slot : kNobody;
        portraits[choice]->SetVisible(isThere);
        names[choice]->SetVisible(isThere);
        buttons[choice]->SetVisible(isThere);
        buttons[choice]->SetSelected(choice == selected);
        if (!isThere)
            continue;
        SetCharPortrait(portraits[choice], sol->GetKind(), sol->GetLife() > 0);
        // A mercenary with an empty name goes by the name of his kind.
        const char16_t* const name = *sol->GetName() ? sol->GetName() : FindKindName(sol->GetKind());
        const bool isRented = IsRented(*sol);
        // Being named comes first, so a rented mercenary who is also named gets the text for the
        // named.
        names[choice]->SetText(IsNamed(slot) ? std::u16string(InterfaceText(2987).Get())
                               : isRented
                                   ? std::u16string(InterfaceText(5088).Get())
                                   : StructureText(23).With(u"solname", name, u"$sollevel", int32_t(sol->GetLevel())));
        names[choice]->SetTextColor(IsNamed(slot) || isRented ? taken : free);
        // A rented mercenary stays visible, but Select finds kNobody here and clears the choice.
        if (isRented)
            slots[choice] = kNobody;
    }
}

void CFBFTeamLeagueSelectSolDlg::Select(int32_t choice)
{
    selected = slots[size_t(choice)] == kNobody ? -1 : choice;
    FillSquad();
}

void CFBFTeamLeagueSelectSolDlg::Apply()
{
    cltCharClient* const self = FindOwnChar();
    // A named mercenary can be selected, yet he is not written a second time; the dialog closes
    // all the same.
    if (self && selected >= 0 && !IsNamed(slots[size_t(selected)]))
    {
        self->GetTeamLeagueSlots()[place] = slots[size_t(selected)];
        // If the line-up dialog is open, it is given the mode again after the slot has changed.
        if (auto* const named = pclClient->GetDialog<CFBFTeamLeagueShowApplySolDlg>())
            named->SetMode(self->GetTeamLeagueMode());
    }
    CloseDialog();
}
