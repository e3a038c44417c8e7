/*
 * Offers the mercenaries that can fill one place in the team league, eight at a time, from the
 * squad or from the hall. SetTarget names the place and starts with the squad; the hall is asked
 * of the server page by page, and ShowHallPage takes the answer. Both sources fill the same slots
 * array, which ties each shown choice to a squad slot or a hall place, so its numbers mean
 * something only together with source. Select marks a choice, and Apply either writes it into the
 * character's slot list or sends a request to the hall.
 */
#include "dialogs/league/CFBFTeamLeagueSelectSolDlg.h"

#include "dialogs/league/CFBFTeamLeagueShowApplySolDlg.h"
#include "dialogs/mercenary/CFSolHallDlg.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/PickedMember.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "net/records/SolHall.h"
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
    // The order has to match the enum Source, because ShowChoices compares the index of a radio
    // button with source.
    static constexpr const char16_t* sources[] = { u"battlearray", u"solhal" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::buttons>(12947, u"button_sol%d", From{ 0 }, Click<&D::Select>),
        Unnamed<CDUIStatic>(12955, u"statictext_sol%d", Numbers{ 0, 8 }, kNoMouse),
        Bind<&D::portraits>(12963, u"imagestatic_sol%d", From{ 0 }, kNoMouse | kHidden),
        Bind<&D::names>(12971, u"colorstatic_solname%d", From{ 0 }, kNoMouse),
        Unnamed<CDUIStatic>(12979, u"statictext_title"),
        PageText<&D::pager>(12980, u"statictext_pagenum", kHidden), // the squad has one page
        Unnamed<CDUIStatic>(12981, u"statictext_subtitle"),
        Bind<&D::sources>(12982, u"radiobutton_%s", Each{ sources }, kHidden, Click<&D::SetSource>),
        Unnamed<CDUIButton>(12984, u"button_apply", Click<&D::Apply>),
        PageButton<&D::pager, -1, &D::AskForPage>(12985, u"button_prev", kHidden),
        PageButton<&D::pager, +1, &D::AskForPage>(12986, u"button_next", kHidden),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BFTeamLeague/DLG_BFTeamSelectSol.ddf",
        .dialog = u"dialog_bfteamselectsol",
        .controls = controls,
        .opacity = 0.8f };
    return layout;
}
REGISTER_DIALOG(CFBFTeamLeagueSelectSolDlg, CFBFTeamLeagueSelectSolDlg::kId);

void CFBFTeamLeagueSelectSolDlg::OnCreate()
{
    if (const auto* const named = pclClient->GetDialog<CFBFTeamLeagueShowApplySolDlg>())
        PlaceBeside(*named);
}

void CFBFTeamLeagueSelectSolDlg::SetTarget(int32_t newPlace)
{
    place = newPlace;
    SetSource(kSquad);
}

void CFBFTeamLeagueSelectSolDlg::SetSource(int32_t newSource)
{
    source = Source(newSource);
    // selected is an index into slots, which is about to be filled from another source, so an old
    // selection would point at somebody else.
    selected = -1;
    if (source == kHall)
        pager.AskAgain();
    // This does not wait for the server: it draws what is held now, and ShowHallPage draws again
    // when the page arrives.
    ShowChoices();
}

bool CFBFTeamLeagueSelectSolDlg::IsNamed(uint8_t slot) const
{
    // The own character must exist, which FillSquad and Apply check before they call this.
    cltCharClient* const self = FindOwnChar();
    const auto& named = self->GetTeamLeagueSlots();
    // The search ends at the number of places the mode has. Against three opponents that is 2, so
    // slots left over from a mode with 4 places do not count as named.
    const uint8_t* const end = named + GetMercenariesOf(self->GetTeamLeagueMode());
    return std::find(named, end, slot) != end;
}

// --- Who can come ----------------------------------------------------------------------------------------------------

void CFBFTeamLeagueSelectSolDlg::AskForPage(int32_t wanted)
{
    // Pages count from 0 here and from 1 in the request, so the first page is asked for as 1.
    Send(HallRequest<uint8_t>{ .command = HallCommand::kLeaguePage, .value = uint8_t(wanted + 1) });
}

void CFBFTeamLeagueSelectSolDlg::ShowHallPage(int32_t page)
{
    constexpr int32_t places = 24;
    isHallKnown = true;
    source = kHall;
    selected = -1;
    // The 24 places of the hall at 8 a page make 3 pages.
    pager.Arrived(page, Pager::CountPages(places, int32_t(kChoices)));
    ShowChoices();
    SetVisible(true);
}

void CFBFTeamLeagueSelectSolDlg::ShowChoices()
{
    const bool isHall = source == kHall;
    for (size_t i = 0; i < sources.size(); i++)
    {
        // The switch between squad and hall appears with the first page from the hall, as
        // ShowHallPage sets isHallKnown before it draws.
        sources[i]->SetVisible(isHallKnown);
        sources[i]->SetChecked(int32_t(i) == source);
    }
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ pager.label, pager.back, pager.on })
        control->SetVisible(isHall);
    isHall ? FillHall() : FillSquad();
}

static std::u16string Described(const cltSolInfo& sol)
{
    constexpr int32_t plain = 23, rented = 278;
    // One without a name of his own is shown under the name of his kind.
    const char16_t* const name = *sol.GetName() ? sol.GetName() : FindKindName(sol.GetKind());
    return StructureText(IsRented(sol) ? rented : plain).With(u"solname", name, u"$sollevel", int32_t(sol.GetLevel()));
}

void CFBFTeamLeagueSelectSolDlg::ShowChoice(
    size_t choice, const cltSolInfo* sol, const std::u16string& name, bool isTaken)
{
    constexpr Color free = 0xFFFFFFFF, taken = 0xFFFF0000;
    portraits[choice]->SetVisible(sol);
    names[choice]->SetVisible(sol);
    // Done before the return below, so that an empty choice loses its selected look too.
    buttons[choice]->SetSelected(int32_t(choice) == selected);
    if (!sol)
        return;
    SetCharPortrait(portraits[choice], sol->GetKind(), sol->GetLife() > 0);
    names[choice]->SetText(name);
    names[choice]->SetTextColor(isTaken ? taken : free);
}

// As they stand in battle, without gaps.
void CFBFTeamLeagueSelectSolDlg::FillSquad()
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!person || !FindOwnChar())
        return;
    // Whatever is not overwritten below stays kNobody, which Select refuses.
    slots.fill(kNobody);
    size_t choice = 0;
    for (uint8_t position = 0; position < cltPersonInfo::kSquad && choice < kChoices; position++)
    {
        const int32_t slot = person->FindSolBySlotByte(position, false);
        // A negative result means that nobody stands at this position, and 0 is the leader.
        if (slot < 1) // the leader goes in any case
            continue;
        const cltSolInfo& sol = *person->GetSol(slot);
        const bool isTaken = IsNamed(uint8_t(slot)), isRented = IsRented(sol);
        // A rented one is shown, but his entry stays kNobody and he cannot be selected. One
        // already named can be selected, yet Apply passes over him.
        if (!isRented)
            slots[choice] = uint8_t(slot);
        // choice moves on just for those shown, which closes the gaps: members at positions 1, 3
        // and 6 become choices 0, 1 and 2.
        ShowChoice(choice++, &sol,
            isTaken    ? InterfaceText(2987).Get()
            : isRented ? InterfaceText(5088).Get()
                       : Described(sol),
            isTaken || isRented);
    }
    // The remaining choices are emptied, or they would still show members from the previous
    // drawing.
    for (; choice < kChoices; choice++)
        ShowChoice(choice, nullptr, u"", false);
}

void CFBFTeamLeagueSelectSolDlg::FillHall()
{
    constexpr int32_t isOver = 12;
    const cltPersonInfoManager& persons = pclClient->GetPersonInfoManager();
    for (uint8_t choice = 0; choice < kChoices; choice++)
    {
        // Page 2 and choice 3 give place 2 * 8 + 3 = 19. The last of the 24 places is 23, so an
        // index fits into a byte and cannot be mistaken for kNobody.
        const int32_t index = pager.GetPage() * int32_t(kChoices) + choice;
        const cltStoredSolInfo* const stored = persons.GetTableEntry(kOwnSlot, index);
        const cltSolInfo* const sol = stored && stored->IsUsed() ? stored : nullptr;
        const bool isCurrent = persons.IsTableEntryCurrent(kOwnSlot, index);
        slots[choice] = sol ? uint8_t(index) : kNobody;
        // stored may be null here. The lambda puts off reading it until the call below, which is
        // made just when sol is set.
        const auto rest = [&]
        { return isCurrent ? DescribeHallRest(stored->storedPeriod) : ToolTipText(isOver).Get(); };
        ShowChoice(choice, sol, sol ? Described(*sol) + u"\n" + rest() : std::u16string(), !isCurrent);
    }
}

// --- The choice ------------------------------------------------------------------------------------------------------

void CFBFTeamLeagueSelectSolDlg::Select(int32_t choice)
{
    // A click on an empty or rented choice takes back the earlier selection. ShowChoices then
    // redraws all eight, since the old mark has to go as well.
    selected = slots[size_t(choice)] == kNobody ? -1 : choice;
    ShowChoices();
}

// He changes places with the one who was to go along, or joins the squad. False: that one's time is over.
bool CFBFTeamLeagueSelectSolDlg::TakeFromHall()
{
    constexpr int32_t timeIsOver = 1191;
    // Apply calls this with the hall as source and a selection made, so slots holds a place of the
    // hall here, while member is a slot of the squad.
    const uint8_t member = FindOwnChar()->GetTeamLeagueSlots()[place], index = slots[size_t(selected)];
    const PickedMember stored = PickedMember::At(PickedMember::Hall, index);
    const cltSolInfo* const sol = member >= 1 && member <= kChoices ? FindOwnPerson()->GetSol(member) : nullptr;
    // With no usable member named for this place there is nobody to exchange, and the stored one
    // is simply taken back.
    if (!sol || !sol->IsUsed())
    {
        Send(HallRequest<HallPlace8>{ .command = HallCommand::kTakeBack, .value = stored });
        return true;
    }
    // This looks at the member who would go into the hall, not at the one who comes out of it.
    if (!sol->IsPeriodActive())
    {
        Tell(NotifyText(timeIsOver));
        return false;
    }
    Send(HallRequest<HallMove>{
        .command = HallCommand::kLeagueExchange, .value = { PickedMember::InSquad(member), stored } });
    pclClient->GetSquadSelection().Select(0);
    return true;
}

void CFBFTeamLeagueSelectSolDlg::Apply()
{
    cltCharClient* const self = FindOwnChar();
    if (self && selected >= 0 && source == kHall)
    {
        // A refused exchange leaves the dialog open, so that another choice can be made.
        if (!TakeFromHall())
            return;
    }
    else if (self && selected >= 0 && !IsNamed(slots[size_t(selected)]))
    {
        // This changes the list held by the character and sends nothing. The dialog of named
        // mercenaries sends it on confirmation, and its SetMode redraws the places. Without a
        // selection, or with one already named, the list stays as it is and the dialog just
        // closes.
        self->GetTeamLeagueSlots()[place] = slots[size_t(selected)];
        if (auto* const named = pclClient->GetDialog<CFBFTeamLeagueShowApplySolDlg>())
            named->SetMode(self->GetTeamLeagueMode());
    }
    CloseDialog();
}
