/*
 * Common ground for dungeon stays: it finds the gate that leads to a dungeon, keeps a stay's
 * countdown, decides whether the player may set out, and turns dungeon events into menu marks and
 * dialogs. A stay is filled by Enter, read through GetRemainingTime and emptied again when
 * kIndunClosed arrives. Times are milliseconds of the game logic's clock. The pause at the end
 * holds back rank requests that come too quickly one after another.
 */
#include "game/dungeon/IndunTypes.h"

#include "dialogs/pvp/CFHallofFameDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/dungeon/cltIndunSuccess.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapManager.h"

#include <algorithm>
#include <utility>

IndunTypeInfo::IndunTypeInfo() = default;
IndunTypeInfo::~IndunTypeInfo() = default;
IndunTypeInfo::IndunTypeInfo(IndunTypeInfo&&) noexcept = default;
IndunTypeInfo& IndunTypeInfo::operator=(IndunTypeInfo&&) noexcept = default;

int32_t IndunTypeInfo::GetConditionKind() const { return condition ? condition->GetKind() : 1; }

bool IndunEntrance::Find(int32_t dungeon)
{
    const cltMapManager& maps = pclLogic->GetMapManager();
    const std::vector<Gate>& gates = maps.GetGateManager().GetGates();
    const auto gate = std::ranges::find_if(
        gates, [&](const Gate& each) { return each.IsUsed() && each.destination.dungeon == dungeon; });
    // A number below 1 is refused even if a used gate carries it as its destination.
    if (dungeon < 1 || gate == gates.end())
        return false;
    // The cell is filled before the warp is made, so go by the return value and not by whether the
    // cell is set.
    cell = { int16_t(gate->source.map), int16_t(gate->source.x), int16_t(gate->source.y) };
    return maps.MakeReturnWarp(gate->id, warp);
}

int32_t IndunStay::GetRemainingTime() const
{
    // Unsigned subtraction stays right when the clock wraps: start 4294967000 and clock 704 give
    // 1000 ms passed. A start of 0 means that no timer runs.
    const uint32_t passed = pclLogic->GetClock() - start;
    return start == 0 || duration <= 0 || passed >= uint32_t(duration) ? 0 : duration - int32_t(passed);
}

void IndunStay::RestartTimer(int32_t milliseconds)
{
    start = pclLogic->GetClock();
    duration = milliseconds;
}

void IndunStay::Enter(const IndunInfo& info)
{
    // The map survives entering the same dungeon again; another dungeon number sets it back to 0.
    if (std::exchange(key, info.dungeon) != info.dungeon)
        map = 0; // it is told when somebody goes in
    monsters = info.course.monsters;
    goal = info.course.goal;
    rewardItem = info.course.rewardItem;
    rewardCount = info.course.rewardCount;
    rewardRate = info.course.rewardRate;
    entrance = { info.course.map, info.course.x, info.course.y };
    RestartTimer(info.milliseconds);
}

// The checks run in order and the player is told the first one that fails. Level 19 is refused,
// level 20 passes. Without an own character the answer is a silent false.
bool MayTravelToDungeon(int32_t willType)
{
    constexpr int32_t notHere = 12, levelTooLow = 521, noWill = 43, lowestLevel = 20;
    constexpr int16_t refused = 4731;
    const cltCharClient* const own = FindOwnChar();
    if (!own)
        return false;
    const int32_t percent = own->GetTypeValue(willType);
    if (own->IsOnMapWithFlag())
        CDialogInterface::Tell(NotifyText(notHere));
    else if (own->GetLevel() < lowestLevel)
    {
        CDialogInterface::Tell(NotifyText(levelTooLow));
        pclClient->QueueEffectSound(refused);
    }
    else if (!own->HasElapsedPercent(percent))
        CDialogInterface::Tell(NotifyText(noWill).WithValues(percent));
    else
        return true;
    return false;
}

void ShowIndunEvent(int32_t event, IndunStay& stay, LeftMenuButton menuButton, WindowId dungeonDialog)
{
    switch (event)
    {
        case kIndunOpened:
            MarkLeftMenu({ menuButton });
            ShowDialog(dungeonDialog);
            break;
        case kIndunChanged:
            // Unlike the rank list below, a change opens the dialog if it is not there yet.
            if (CDialogInterface* const dialog = pclClient->GetOrOpenDialog(dungeonDialog))
                dialog->Refresh();
            break;
        case kIndunClosed:
            pclClient->CloseDialog(dungeonDialog);
            MarkLeftMenu({ menuButton }, false);
            stay = {};
            break;
        case kIndunRankList:
            if (auto* const ranks = pclClient->GetDialog<CFHallofFameDlg>())
                ranks->Refresh();
            break;
    }
}

bool IndunRankPause::MayAsk(int32_t key)
{
    const uint32_t now = pclLogic->GetClock();
    // The key is remembered even when the answer is no, but the time is not, so repeated refused
    // requests don't lengthen the pause. Only the last key counts: asking for 3, then 4, then 3
    // again passes each time without waiting.
    const bool may = lastTime == 0 || now - lastTime > kPause || key != lastKey;
    lastKey = key;
    if (may)
        lastTime = now;
    return may;
}
