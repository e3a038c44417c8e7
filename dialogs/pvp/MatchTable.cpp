/*
 * Shows one page of fights in two lists side by side, the fighters in one and the maps in the
 * other. A derived window asks for a page and hands the answer to ShowPage, which keeps the fights
 * in shown. Row numbers tie it all together: both lists and shown must have the same order, as the
 * selection is copied by index and travelling and watching find their fight by it.
 */
#include "dialogs/pvp/MatchTable.h"

#include "dialogs/map/TravelRules.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "ui/ListRefill.h"

#include <algorithm>

void MatchTable::SetTitle(const char16_t* text) { title->SetText(text); }

void MatchTable::SetRankTitle(const char16_t* text)
{
    // The two rank columns, one for each fighter.
    for (const int32_t column : { 0, 3 })
        fights->SetColumnTitle(column, text);
}

// The winner stands out; while they fight, the sign between them does.
static void ColourFight(CDUIListBoxItem& row, bool isRunning, int32_t result)
{
    // With result 1 columns 3 and 4 stay plain and the others fade; with 2 all fade, with 3 none
    // does. A running fight is plain whatever its result, apart from the sign.
    constexpr Color plain = 0xFFFFFFFF, faded = 0xFF808080, running = 0xFFFF0000;
    constexpr int32_t sign = 2, columns = 5, firstWon = 0, secondWon = 1, toCome = 3;
    if (!isRunning && (result < firstWon || result > toCome))
        return; // as the list has it
    for (int32_t column = 0; column < columns; column++)
    {
        const bool hasWon = result == (column < sign ? firstWon : secondWon) && column != sign;
        row.SetColumnColor(column, isRunning || result == toCome || hasWon ? plain : faded);
    }
    if (isRunning)
        row.SetColumnColor(sign, running);
}

void MatchTable::ShowPage(std::vector<Fight> told, int32_t newPage, int32_t newLastPage)
{
    constexpr int32_t maps = 4200;
    // Pages count from 0, so the last page's number plus one is their count.
    if (!pager.Arrived(newPage, newLastPage + 1))
        return;
    // Dropped before the rows are made, so that a row's index is also its index in shown.
    std::erase_if(told, [](const Fight& fight) { return fight.map < 1 || fight.map > maps; });
    shown = std::move(told);
    fights->SetLinkedListBox(villages); // the chosen row's frame spans both
    villages->SetLinkedListBox(fights);
    villages->RemoveAllItems();
    std::optional<ListRefill> refill(std::in_place, *fights);
    for (const Fight& fight : shown)
    {
        CDUIListBoxItem row, village;
        row.SetColumnTextAndValue(0, fight.firstRank, fight.id);
        row.SetColumnText(1, fight.first);
        row.SetColumnText(2, texts::Versus.Get());
        row.SetColumnText(3, fight.secondRank);
        row.SetColumnText(4, fight.second);
        ColourFight(row, fight.isRunning, fight.result);
        fights->AddItem(row);
        const char16_t* const map = pclClient->GetMapManager().GetMapName(fight.map);
        village.SetColumnText(0, map ? map : u"");
        villages->AddItem(village);
    }
    // Ends the refill before FollowFight copies the selection of the fights to the villages.
    refill.reset();
    FollowFight();
    SetVisible(true);
}

void MatchTable::FollowFight() { villages->SetSelectedIndex(fights->GetSelectedIndex()); }
void MatchTable::FollowVillage() { fights->SetSelectedIndex(villages->GetSelectedIndex()); }

const MatchTable::Fight* MatchTable::GetSelected() const
{
    const int32_t row = fights->GetSelectedIndex();
    return row >= 0 && size_t(row) < shown.size() ? &shown[size_t(row)] : nullptr;
}

void MatchTable::Travel()
{
    // Body of the request: the map and a second number that stays 0.
    struct
    {
        int32_t map = 0, unused4 = 0;
    } where;
    const Fight* const fight = GetSelected();
    // Without a chosen fight, or with a map he cannot warp to or has not installed, nothing is
    // sent.
    if (!fight || !pclClient->GetMapManager().CanWarpTo(fight->map) || !IsMapInstalled(fight->map))
        return;
    where.map = fight->map;
    Send(GAMEMSG_REQUEST_HUNTMAPWARP, where);
}

void MatchTable::Observe()
{
    if (pclClient->GetBattleManager().IsRunning())
        return Tell(texts::NotDuringBattle);
    if (FindOwnChar() && FindOwnChar()->GetWatchBlock() == 1)
        return Tell(NotifyText(1881));
    if (const Fight* const fight = GetSelected())
        RequestSeat(fight->id);
    else
        Tell(texts::ChooseFight);
}
