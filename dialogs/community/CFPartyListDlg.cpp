/*
 * Draws up to three party members with a name and a life bar beside the left menu. SetMembers
 * copies the party window's slots into the rows, and PlaceRows closes the gaps and applies
 * folding. Action keeps the window next to its menu button and updates the player's own bar from
 * local data. The original row tops and bar width are measured once in OnCreate and are the basis
 * for all later placing.
 */
#include "dialogs/community/CFPartyListDlg.h"

#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/dungeon/cltMaxlev_IndunManagerClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFPartyListDlg::Layout() const
{
    using D = CFPartyListDlg;
    static constexpr const char16_t* names[] = { u"leadername", u"leaderhpbg", u"leaderhp", u"member1name",
        u"member1hpbg", u"member1hp", u"member2name", u"member2hpbg", u"member2hp" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(234, u"button_partyinfo", kAnyName, Click<&D::ToggleParty>),
        Unnamed<CDUIButton>(235, u"button_fold", kAnyName, Click<&D::Fold>),
        Bind<&D::parts>(237, u"statictext_%s", Each{ names }, kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Party/DLG_PartyList.ddf",
        .dialog = u"dialog_partylist",
        .controls = controls,
        .actionMs = 30,
        .hidden = true,
        .away = Away::InLeagueMatches };
    return layout;
}
REGISTER_DIALOG(CFPartyListDlg, CFPartyListDlg::kId);

void CFPartyListDlg::OnCreate()
{
    // The full width has to be kept before SetMemberLife shortens the bar, or later percentages
    // would be taken of a shortened one.
    barWidth = Part(0, kBar).GetWidth();
    constexpr int32_t outlined = 2; // they stand over the game
    for (int32_t row = 0; row < kRows; row++)
    {
        tops[size_t(row)] = Part(row, kName).GetY();
        Part(row, kName).SetTextEffect(outlined);
    }
    // No row is used yet, so this hides them all.
    PlaceRows();
}

void CFPartyListDlg::SetMembers(const CFPartyDlg& party)
{
    // Cleared first, so that Action stops writing to a row the player no longer holds.
    ownRow = -1;
    for (int32_t slot = 0; slot < kRows; slot++)
    {
        // GetMember gives null outside the party's slots; the dereference relies on kRows not
        // exceeding CFPartyDlg::kMembers, and both are 3.
        const PartyMemberEntry& member = *party.GetMember(slot);
        used[size_t(slot)] = member.isUsed;
        Part(slot, kName).SetText(member.name);
        if (member.isUsed && pclClient->IsClientCharUnique(member.charId))
            ownRow = slot;
        if (member.maxLife > 0)
            SetMemberLife(slot, member.maxLife, member.life);
        else
            SetMemberLife(slot, 1, 1); // whose life has not been told yet is taken for well
    }
    PlaceRows();
}

// Without gaps: who stands below moves up.
void CFPartyListDlg::PlaceRows()
{
    size_t place = 0;
    for (int32_t row = 0; row < kRows; row++)
    {
        // The shift is measured from the present position, so repeated calls do not add up. With
        // tops 10, 40, 70 and row 1 unused, row 2 moves up 30 to 40; once row 1 is used again, the
        // shift is -30 and row 2 returns to 70.
        const int32_t up = Part(row, kName).GetY() - tops[place];
        for (const PartOfRow kind : { kName, kBack, kBar })
        {
            CDUIStatic& part = Part(row, kind);
            part.SetVisible(used[size_t(row)] && !folded);
            part.SetLocation(part.GetX(), part.GetY() - up);
        }
        // Only a used row takes up a place, so place never runs ahead of row and stays inside
        // tops.
        place += used[size_t(row)];
    }
}

void CFPartyListDlg::SetMemberLife(int32_t slot, int32_t maxLife, int32_t life)
{
    // Refusing a maximum below 1 also keeps the division below from dividing by zero.
    if (slot < 0 || slot >= kRows || maxLife < 1)
        return;
    CDUIStatic& bar = Part(slot, kBar);
    // Multiplied in 64 bits before dividing, so large life values do not overflow. A bar of 100
    // with life 30 of 120 becomes 25 wide.
    const int64_t width = int64_t(barWidth) * std::clamp(life, 0, maxLife) / maxLife;
    bar.SetLocationAndSize(bar.GetX(), bar.GetY(), int32_t(width), bar.GetHeight());
}

void CFPartyListDlg::Show()
{
    if (!pclClient->GetMaxlevIndunManager().IsRunning()) // the training shows its own
        SetVisible(true);
}

void CFPartyListDlg::Action()
{
    constexpr Point besideIt{ 45, -25 };
    const auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>();
    if (int32_t left, top; menu && menu->GetButtonPos(kLeftPartyButton, left, top))
        SetPosition(left + besideIt.x, top + besideIt.y);
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!self || ownRow < 0)
        return;
    cltParametaBox values;
    values.Set(&self->GetMaster());
    // The player's own life comes from the local person and not from the party's member table.
    if (values.Action())
        SetMemberLife(ownRow, values.maxLife, self->GetMaster().GetLife());
}

void CFPartyListDlg::ToggleParty()
{
    if (auto* const party = pclClient->GetOrOpenDialog<CFPartyDlg>())
        party->IsVisible() ? party->Hide() : party->Show();
}

void CFPartyListDlg::Fold()
{
    folded = !folded;
    PlaceRows();
}
