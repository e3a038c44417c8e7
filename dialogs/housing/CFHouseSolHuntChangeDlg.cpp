/*
 * Lets the player choose who takes a place in the house's training: someone from the squad, the
 * mercenary hall or the house. SetPlace notes the place and starts with the first source;
 * SetSource drops the old choice and has Refresh collect the candidates into one common list.
 * ShowRows draws the current page of it, and the row handlers find their candidate through the
 * same paging. Commit sends the choice together with the party of the open training window.
 */
#include "dialogs/housing/CFHouseSolHuntChangeDlg.h"

#include "core/Format.h"
#include "dialogs/housing/CFHouseSolHuntDlg.h"
#include "dialogs/housing/HouseSolTexts.h"
#include "dialogs/menu/HelpButton.h"
#include "dialogs/mercenary/CFSolHallEquipInven.h"
#include "dialogs/mercenary/HallPages.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "net/records/SolHall.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIRadioButton.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

static constexpr int32_t kHallPages = 3, kHallPlaces = 30;

const DialogLayout& CFHouseSolHuntChangeDlg::Layout() const
{
    using D = CFHouseSolHuntChangeDlg;
    // The position in this list is the number that SetSource casts to HouseSolSource, so the order
    // must match that enum.
    static constexpr const char16_t* kSources[] = { u"sol", u"solhall", u"housesol" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(7574, u"imagestatic_bg%d", Numbers{ 0, 2 }, kNoMouse),
        Unnamed<CDUIButton>(7573, u"button_help", Help<412>),
        Unnamed<CDUIStatic>(7565, u"statictext_title"),
        PageText<&D::pager>(7566, u"statictext_page"),
        Bind<&D::sources>(7567, u"radiobutton_list%s", Each{ kSources }, Click<&D::SetSource>),
        PageButton<&D::pager, -1, &D::ShowRows>(7570, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowRows>(7571, u"button_next"),
        Unnamed<CDUIButton>(7572, u"button_changehuntsol", Click<&D::Commit>),
        Bind<&D::backs>(7577, u"imagestatic_solbg%d", From(0), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Select>),
        Bind<&D::names>(7584, u"statictext_solname%d", From(0), kNoMouse),
        Bind<&D::levels>(7591, u"statictext_sollevel%d", From(0), kNoMouse),
        Bind<&D::details>(7598, u"button_detailinfo%d", From(0), Click<&D::ShowDetails>),
        Bind<&D::portraits>(7605, u"imagestatic_sol%d", From(0), kNoMouse),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseSolHunt/DLG_HouseSolHuntChange.ddf",
        .dialog = u"dialog_solhuntchange",
        .controls = controls,
        .hidden = true,
        .follows = Follows::Squad,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseSolHuntChangeDlg, CFHouseSolHuntChangeDlg::kId);

void CFHouseSolHuntChangeDlg::SetPlace(int32_t newPlace)
{
    // Only stored here; Commit sends it. Source 0 clears what was selected for an earlier place.
    place = newPlace;
    SetSource(0);
    Show();
}

void CFHouseSolHuntChangeDlg::SetSource(int32_t newSource)
{
    source = HouseSolSource(newSource);
    for (size_t i = 0; i < sources.size(); i++)
        sources[i]->SetChecked(int32_t(i) == newSource);
    // The selection and the page belong to the old list. ShowRows compares only place numbers, so
    // a kept selection could mark a stranger with the same number.
    selected = {};
    pager.page = 0;
    if (source == HouseSolSource::Hall)
        AskForHallPages(kHallPages); // each refreshes the list
    // Shows at once what is already known, without waiting for the hall pages.
    Refresh();
}

// --- Who can come ----------------------------------------------------------------------------------------------------

void CFHouseSolHuntChangeDlg::CollectSquad()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Member 0 is never offered. Without an own person the loop ends before its first pass.
    for (int32_t member = 1; self && member < cltPersonInfo::kSquad; member++)
    {
        const cltSolInfo* const sol = self->GetSol(member);
        // Slot kinds 1 to 4 count as lent and are left out; 0 and 5 would pass.
        const bool isLent = sol && sol->GetSlotKind() >= 1 && sol->GetSlotKind() <= 4;
        if (sol && sol->IsUsed() && sol->GetLife() > 0 && !isLent)
            candidates.push_back(
                { PickedMember::InSquad(member), sol->GetKind(), sol->GetLevel(), self->GetSolName(member) });
    }
}

void CFHouseSolHuntChangeDlg::CollectHall()
{
    const cltPersonInfoManager& persons = pclClient->GetPersonInfoManager();
    for (int32_t index = 0; index < kHallPlaces; index++)
    {
        const cltStoredSolInfo* const sol = persons.GetTableEntry(kOwnSlot, index);
        // Entries not yet current are passed over, so the list can be short at first and grow as
        // pages arrive.
        if (sol && sol->IsUsed() && !IsRented(*sol) && persons.IsTableEntryCurrent(kOwnSlot, index))
            candidates.push_back({ PickedMember::At(PickedMember::Hall, index), sol->GetKind(), sol->GetLevel(),
                NameOf(sol->GetRecord()) });
    }
}

void CFHouseSolHuntChangeDlg::CollectHouse()
{
    // Empty halls are skipped, but the true hall number is kept: with halls 0 and 2 taken, the
    // second candidate has place 2, not 1.
    for (int32_t hall = 0; hall < House().GetHallCapacity(); hall++)
        if (const HouseSolHall* const sol = House().GetSolHall(hall))
            candidates.push_back(
                { PickedMember::At(PickedMember::House, hall), sol->kind, sol->GetLevel(), NameOf(*sol) });
}

void CFHouseSolHuntChangeDlg::Refresh()
{
    // Rebuilds the list from nothing, so a pointer from Find must not be kept across a refresh.
    // The selection survives, as it is held separately.
    candidates.clear();
    if (source == HouseSolSource::Squad)
        CollectSquad();
    else if (source == HouseSolSource::Hall)
        CollectHall();
    else
        CollectHouse();
    // Must come before ShowRows, which asks the pager for the first entry of the page.
    pager.SetCount(int32_t(candidates.size()), kRows);
    ShowRows();
}

const CFHouseSolHuntChangeDlg::Candidate* CFHouseSolHuntChangeDlg::Find(int32_t row) const
{
    const auto number = size_t(pager.First() + row);
    // With First() at 7, row 2 means candidate 9, and null if there are only 9. The test of row
    // itself matters on later pages, where -1 would otherwise reach the last entry of the page
    // before.
    return row >= 0 && number < candidates.size() ? &candidates[number] : nullptr;
}

void CFHouseSolHuntChangeDlg::ShowRows()
{
    constexpr int32_t kWidth = 302, kHeight = 71;
    for (int32_t row = 0; row < kRows; row++)
    {
        const auto at = size_t(row);
        const Candidate* const candidate = Find(row);
        // The pointer serves as the flag. Hiding the background too means that an unused row takes
        // no clicks.
        for (CDUIControl* const part :
            std::initializer_list<CDUIControl*>{ backs[at], portraits[at], names[at], levels[at], details[at] })
            part->SetVisible(candidate);
        if (!candidate)
            continue;
        // The place alone is enough, because the list and the selection come from the same source.
        // The texture holds two states one above the other: top 0 for a normal row, and 71 to 142
        // for the selected one.
        const int32_t top = selected && selected.GetPlace() == candidate->who.GetPlace() ? kHeight : 0;
        backs[at]->SetTexture(u"DUI/image/housesolhuntchange_302x71.tga");
        backs[at]->SetTextureRect({ 0, top, kWidth, top + kHeight });
        SetCharPortrait(portraits[at], candidate->kind, true);
        names[at]->SetText(candidate->name);
        levels[at]->SetText(Format(u"LV %d", candidate->level));
    }
}

// --- What the player does --------------------------------------------------------------------------------------------

void CFHouseSolHuntChangeDlg::Select(int32_t row)
{
    const Candidate* const candidate = Find(row);
    if (!candidate)
        return;
    // Keeps who he is, not the row, so the choice outlasts paging and refreshing.
    selected = candidate->who;
    if (const cltKindInfo* const kind = FindKindInfo(candidate->kind))
        pclClient->QueueEffectSound(int16_t(kind->GetSoundEvent(0)));
    ShowRows();
}

void CFHouseSolHuntChangeDlg::ShowDetails(int32_t row)
{
    const Candidate* const candidate = Find(row);
    if (!candidate)
        return;
    // Details of those in the hall or the house are requested by message; a squad member's record
    // is at hand and goes straight to the window.
    if (source == HouseSolSource::Hall)
        Send(HallRequest<HallPlace8>{ .command = HallCommand::kDetails, .value = candidate->who });
    else if (source == HouseSolSource::House)
        Send(HouseHallDetails::kRequest, HallPlace8(candidate->who));
    else if (const cltSolInfo* const sol = FindOwnPerson()->GetSol(candidate->who.GetPlace()))
        if (auto* const shown = pclClient->GetOrOpenDialog<CFSolHallEquipInven>())
            shown->ShowHallSolRecord(*sol);
}

void CFHouseSolHuntChangeDlg::Commit()
{
    const auto* const training = pclClient->GetDialog<CFHouseSolHuntDlg>();
    // The training window must still be open, as it supplies the party. IsThere is asked again
    // because the chosen one may have gone since the click. If anything is lacking, nothing is
    // sent, yet the window closes all the same.
    if (training && selected && selected.IsThere())
        Send(HouseTraineeIn{ .source = source,
            .index = selected,
            .party = uint16_t(training->GetParty().number),
            .place = uint16_t(place) });
    CloseDialog();
}
