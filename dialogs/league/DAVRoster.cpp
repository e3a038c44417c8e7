/*
 * Turns the league's table of kinds into cells of a scrolling grid. Build makes the entries and
 * ties each to a group of the caller's pictures, Attach connects the grid to its scroll control,
 * and each Filter marks the entries and lets Flow close the gaps. An entry's index is also the
 * index of its pictures, and it stays the same while the pictures move.
 */
#include "dialogs/league/DAVRoster.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/league/cltDAVCharInfo.h"
#include "ui/CDUIColorStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

static constexpr int32_t kColumns = 8, kGap = 4;

static WeaponType WeaponOf(int32_t kind)
{
    const cltKindInfo* const info = FindKindInfo(kind);
    // A kind without info gets the zero value of WeaponType.
    return info ? info->GetWeaponType() : WeaponType();
}

// Meant for one call: entries are added, not replaced. Each set of pictures needs kCells controls,
// and at least one set must be given.
void DAVRoster::Build(CDUIControl& cell, std::span<const std::span<CDUIControl* const>> pictures)
{
    cellPlace = { cell.GetX(), cell.GetY(), cell.GetX() + cell.GetWidth(), cell.GetY() + cell.GetHeight() };
    // The cell is only a pattern; its place was read above and serves Flow later.
    cell.SetVisible(false);
    const auto& table = pclClient->GetDAVChars();
    // Heroes first, then mercenaries, until the kCells pictures are used up; further kinds are
    // left out.
    for (const bool areMercenaries : { false, true })
        for (const int32_t kind : areMercenaries ? table.GetMercenaries() : table.GetHeroes())
            if (entries.size() < size_t(kCells))
                entries.push_back({ .kind = kind, .isMercenary = areMercenaries, .weapon = WeaponOf(kind) });
    for (size_t i = 0; i < size_t(kCells); i++)
    {
        // The vector is complete by now, so pointers into it stay valid. Pictures beyond the last
        // entry are hidden and join no group.
        Entry* const entry = i < entries.size() ? &entries[i] : nullptr;
        if (entry)
            entry->group = grid.AddGroup();
        for (const auto& picture : pictures)
        {
            picture[i]->SetVisible(false);
            if (entry)
                grid.AddControlRelative(entry->group, picture[i], &cell);
        }
        if (!entry)
            continue;
        CDUIControl& portrait = *pictures[0][i];
        entry->isMercenary ? SetCharPortrait(&portrait, entry->kind, true)
                           : SetHeroPortraitLarge(&portrait, entry->kind);
        portrait.SetTipText(FindKindName(entry->kind));
    }
}

void DAVRoster::Attach(CDUIColorStatic* host, CDUIControl* above, CDUIControl* below)
{
    grid.Attach(host, above, below);
}

void DAVRoster::Flow()
{
    int32_t place = 0;
    for (const Entry& entry : entries)
    {
        grid.SetGroupVisible(entry.group, entry.isShown);
        if (!entry.isShown)
            continue;
        // Counts only shown entries. The eleventh has place 10: column 10 % 8 = 2, row 10 / 8 = 1.
        // With cells 60 wide it lies 2 * (60 + 4) = 128 to the right of the first.
        grid.SetGroupPosition(entry.group, cellPlace.left + place % kColumns * (cellPlace.Width() + kGap),
            cellPlace.top + place / kColumns * (cellPlace.Height() + kGap));
        place++;
    }
    grid.Update(true);
}

void DAVRoster::Hide()
{
    Filter([](const Entry&) { return false; });
}

int32_t DAVRoster::FindKind(int32_t kind) const
{
    const auto found = std::ranges::find(entries, kind, &Entry::kind);
    // The result fits GetEntries and the dialogs' picture arrays alike.
    return found == entries.end() ? -1 : int32_t(found - entries.begin());
}
