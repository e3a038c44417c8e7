// What a character counts: its will, effects and buffs that run out, items to wait for, and events.
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/battle/cltPvPBalanceInfo.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharCommon.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/DateTexts.h"

#include <algorithm>

// Keeps the hero's running values: the will that charges with time, effect timers, buffs with an
// end date, item cooldowns, gauge bonuses and event counters. Will and cooldowns are stored as the
// clock reading at which they began, and what has passed is worked out on demand, whereas effect
// timers hold the seconds left and need UpdateEffectTimers to run them down. TickWill has to be
// called regularly, since it starts the charge and adds the equipment bonus. Several stores use 0
// as their mark for empty, so a start time is kept at 1 or more where 0 would mislead.
static constexpr size_t kCooldowns = 10;
// In milliseconds, and used only by IsCooldownOver.
static constexpr int32_t kShortestCooldown = 500;

static uint32_t Now() { return pclLogic->GetClock(); }

// --- Will ------------------------------------------------------------------------------------------------------------

int32_t cltCharCommon::GetWillLimit() const
{
    // Each level above 50 adds one percent of the period, up to level 100. With a period of 600
    // and level 80 this is 30 * 600 / 100 = 180, so the limit is 780 before the equipment bonus.
    const int32_t above = std::max(0, std::min<int32_t>(GetLevel(), 100) - 50) * hero.WillPeriod / 100;
    return hero.WillPeriod + (GetLevel() > 49 ? above : 0) + 6 * GetEquipBonus(0, 30);
}

int32_t cltCharCommon::GetChargeSeconds() const
{
    // A start of 0 means that the charge has not begun.
    if (hero.WillStart == 0)
        return 0;
    // The charge stops growing at the limit, however long ago it began.
    return int32_t(std::min<int64_t>((Now() - hero.WillStart) / 1000, std::max(0, GetWillLimit())));
}

// Compares in whole seconds and hands the part cut off to rest. For 25 percent of a period of 250
// the product is 6250, so 62 seconds are needed and rest is 50.
bool cltCharCommon::HasElapsedPercent(int32_t percent, int32_t* rest) const
{
    const int64_t product = int64_t(percent) * hero.WillPeriod;
    if (rest)
        *rest = int32_t(product % 100);
    return GetChargeSeconds() >= product / 100;
}

void cltCharCommon::TickWill()
{
    constexpr uint32_t pause = 1000; // what a single frame would add is lost in rounding
    if (hero.WillStart == 0)
        hero.WillStart = std::max<uint32_t>(1, Now());
    else if (Now() - hero.willTick < pause)
        return;
    else if (const int32_t bonus = GetEquipBonus(0, 31); bonus > 0)
        hero.WillStart -=
            uint32_t(std::min<uint64_t>(hero.WillStart - 1, uint64_t(bonus) * (Now() - hero.willTick) / 100));
    // Not reached when the pause has not passed, so short frames add up until they make a full
    // second.
    hero.willTick = Now();
}

// When a charge began that has grown for so long; also before the clock's begin: only differences count.
static uint32_t StartOf(int64_t seconds, int32_t limit)
{
    // The seconds are held between 0 and the limit, so spending too much leaves an empty charge,
    // not a negative one.
    return std::max(Now() - uint32_t(std::clamp<int64_t>(seconds, 0, std::max(0, limit))) * 1000, 1u);
}

// With a period of 600 and 400 seconds charged, using 50 percent takes 300 and sets the start to
// 100 seconds ago. The part of a second already gained is lost.
void cltCharCommon::UseWill(int32_t percent)
{
    const int64_t used = int64_t(percent) * hero.WillPeriod / 100;
    hero.WillStart = StartOf(int64_t(GetChargeSeconds()) - used, GetWillLimit());
    hero.willTick = Now();
}

// The percentage is of the period, not of the limit, so 100 can leave room to grow when level or
// equipment raises the limit.
void cltCharCommon::SetWill(int32_t percent)
{
    hero.WillStart = StartOf(int64_t(percent) * hero.WillPeriod / 100, GetWillLimit());
    hero.willTick = Now();
}

int32_t cltCharCommon::GetTypeValue(int32_t type) const
{
    static constexpr int32_t percents[] = { 0, 20, 125, 10, 100, 100, 10, 5, 10, 10 };
    if (type < 1 || type > 9)
        return 0;
    const int32_t bonus = type == 1 ? std::max(0, GetEquipBonus(0, 22)) : 0;
    // Only type 1 is lowered by equipment: a bonus of 10 takes 20 * 10 / 100 = 2 from its 20 and
    // leaves 18. The division cuts off, so a bonus below 5 changes nothing.
    return percents[type] - bonus * percents[type] / 100;
}

// --- Effects and buffs -----------------------------------------------------------------------------------------------

void cltCharCommon::BeginTimedState(bool on, int32_t instance, int32_t team)
{
    if (on)
        status.SetFlags(cltCharStatus::Battleground);
    else
        status.ClearFlags(cltCharStatus::Battleground);
    values.BattlegroundInstance = instance;
    values.BattlegroundTeam = team;
}

void cltCharCommon::EndTimedState()
{
    for (int32_t i = 0; i < int32_t(effectTimers.size()); i++)
        StopEffectTimer(i);
    BeginTimedState(false, -1, -1);
}

// The result tells whether the timer number is known, not whether something was started. Timer 0
// starts on code 1 and stops on code 2, timers 1 to 4 start on code 5, and timer 5 starts on code
// 6.
bool cltCharCommon::ApplyEffectTimer(const EffectTimerRecord& record, int32_t code)
{
    if (record.timer == 0)
    {
        if (code == 1)
            StartEffectTimer(record);
        else if (code == 2)
            StopEffectTimer(0);
        return true;
    }
    if (record.timer < 1 || record.timer > 5)
        return false;
    if (code == (record.timer == 5 ? 6 : 5))
        StartEffectTimer(record);
    return true;
}

void cltCharCommon::StartEffectTimer(const EffectTimerRecord& record)
{
    if (record.timer >= 0 && record.timer < int32_t(effectTimers.size()))
        effectTimers[size_t(record.timer)] = { record.seconds >= 0, record.value, record.seconds };
}

// True only if the timer was running, in which case its value is cleared as well.
bool cltCharCommon::StopEffectTimer(int32_t timer)
{
    const EffectTimer* const found = GetEffectTimer(timer);
    const bool running = found && found->running;
    if (running)
        effectTimers[size_t(timer)] = {};
    return running;
}

const EffectTimer* cltCharCommon::GetEffectTimer(int32_t timer) const
{
    return timer >= 0 && timer < int32_t(effectTimers.size()) ? &effectTimers[size_t(timer)] : nullptr;
}

void cltCharCommon::UpdateEffectTimers()
{
    const uint32_t now = Now();
    // Time is taken off only while the Battleground flag is set, and once per clock reading.
    if (!status.Test(cltCharStatus::Battleground) || now == effectTimerClock)
        return;
    // A clock of 0 means there was no update before, so nothing is taken off the first time.
    // Otherwise milliseconds become seconds: 500 passed turns 2.0 into 1.5.
    const float passed = effectTimerClock == 0 ? 0 : float(now - effectTimerClock) * 0.001f;
    effectTimerClock = now;
    for (int32_t i = 0; i < int32_t(effectTimers.size()); i++)
    {
        EffectTimer& timer = effectTimers[size_t(i)];
        if (timer.running && timer.seconds > 0)
            timer.seconds -= passed;
        if (timer.running && timer.seconds <= 0)
            StopEffectTimer(i);
    }
}

TimedBuff* cltCharCommon::GetTimedBuff(int32_t index)
{
    return index >= 0 && index < kTimedBuffs ? &hero.timedBuffs[size_t(index)] : nullptr;
}

// The server tells only now and then which have ended.
bool IsRunning(const TimedBuff& buff)
{
    const PackedTime* const now = pclLogic->GetCurDateTime();
    // Compared in whole minutes, so a buff is over as soon as its end minute begins. While the
    // date is not known, a buff of a valid kind counts as running.
    return buff.kind >= 0 && (buff.endless || !now || PackedDateToMinutes(buff.end) > PackedDateToMinutes(*now));
}

int32_t cltCharCommon::SumBuffValue1(int32_t buffKind) const
{
    int32_t sum = 0;
    for (const TimedBuff& buff : hero.timedBuffs)
        sum += buff.kind == buffKind && IsRunning(buff) ? buff.value1 : 0;
    return sum;
}

int32_t cltCharCommon::SumBuffValue2(int32_t buffKind) const
{
    int32_t sum = 0;
    for (const TimedBuff& buff : hero.timedBuffs)
        sum += buff.kind == buffKind && IsRunning(buff) ? buff.value2 : 0;
    return sum;
}

bool cltCharCommon::CanAddBuffKind(int32_t source) const
{
    // Of these four, and of the next four, one at a time.
    const auto group = [](int32_t one) { return one >= 28 && one <= 35 ? (one - 28) / 4 - 3 : one; };
    // Sources 28 to 31 map to -3 and 32 to 35 to -2, while others stand for themselves. So a
    // running buff from source 29 blocks 31 but not 32, and one that has ended blocks nothing.
    return std::ranges::none_of(
        hero.timedBuffs, [&](auto& buff) { return IsRunning(buff) && group(buff.source) == group(source); });
}

// --- Items to wait for -----------------------------------------------------------------------------------------------

int32_t cltCharCommon::AddCooldown(int32_t itemKind)
{
    for (int32_t i = 0; i < int32_t(kCooldowns); i++)
        IsItemCooldownOver(i); // what has rested makes room
    // The first pass looks for an entry of the same item and restarts it, and only the second
    // takes an empty one. The other order could list an item twice. If all ten are still waiting
    // for other items, the result is -1.
    for (const int32_t wanted : { itemKind, 0 })
        for (size_t i = 0; i < kCooldowns; i++)
            if (hero.cooldowns[i].itemKind == wanted)
            {
                hero.cooldowns[i] = { itemKind, Now() };
                return int32_t(i);
            }
    return -1;
}

// The caller gives the waiting time, which is raised to at least 500 if it is above 0: 200 is
// treated as 500. An item that is not listed is free to use. A finished entry is cleared here, so
// asking also makes room.
bool cltCharCommon::IsCooldownOver(int32_t itemKind, int32_t milliseconds)
{
    const auto entry = std::ranges::find(hero.cooldowns, itemKind, &Cooldown::itemKind);
    if (milliseconds <= 0 || itemKind == 0 || entry == hero.cooldowns.end())
        return true;
    if (Now() - entry->start < uint32_t(std::max(milliseconds, kShortestCooldown)))
        return false;
    *entry = {};
    return true;
}

// Takes the index of an entry, not an item, and uses the rest time of the item itself. An empty
// entry or an index out of range counts as over; an entry whose item has no information stays.
bool cltCharCommon::IsItemCooldownOver(int32_t entry)
{
    if (entry < 0 || entry >= int32_t(kCooldowns) || hero.cooldowns[size_t(entry)].itemKind == 0)
        return true;
    Cooldown& cooldown = hero.cooldowns[size_t(entry)];
    const cltItemInfo* const info = FindItemInfo({ cooldown.itemKind });
    if (!info || Now() - cooldown.start < uint32_t(info->GetRestTime()))
        return false;
    cooldown = {};
    return true;
}

// --- Gauge skills ----------------------------------------------------------------------------------------------------

void cltCharCommon::SetGaugeBonuses(std::span<const GaugeBonus> rows)
{
    constexpr size_t kMax = 200;
    // The new rows replace the old ones entirely. Only the first 200 are read, rows of unknown
    // skills among them, and of two rows for one skill the later stays.
    hero.gaugeBonuses.clear();
    for (const GaugeBonus& row : rows.first(std::min(rows.size(), kMax)))
        if (pclLogic->GetBattleGageSkillManager().FindEntry(row.skill))
            hero.gaugeBonuses[row.skill] = row;
}

int32_t cltCharCommon::GetGaugeBonus(int32_t place, int32_t statistic) const
{
    constexpr int32_t kFactorColumn = 3, kWhole = 10'000;
    const cltSolInfo* const member = person ? person->GetSol(place) : nullptr;
    if (!member || !member->IsUsed() || statistic < 0 || statistic >= GaugeBonus::kStatistics)
        return 0;
    int64_t sum = 0;
    for (const auto& [skill, row] : hero.gaugeBonuses)
        sum += row.kind == 0 || row.kind == member->GetKind() ? row.values[statistic] : 0;
    // The factor is in ten-thousandths: a sum of 150 with a factor of 8000 gives 120. The sum is
    // kept in 64 bits so that the product has room.
    return int32_t(sum * cltPvPBalanceInfo::GetValue(member->GetMemberType(), kFactorColumn) / kWhole);
}

// --- Events ----------------------------------------------------------------------------------------------------------

int64_t cltCharCommon::GetPassState(int32_t pass) const
{
    constexpr int64_t unknown = -2;
    const auto found = hero.passStates.find(pass);
    return found == hero.passStates.end()
               ? unknown
               : int64_t(uint64_t(uint32_t(found->second.state)) << 32 | uint32_t(found->second.step));
}

void cltCharCommon::SetPassState(int32_t pass, int32_t step, int32_t state) { hero.passStates[pass] = { step, state }; }

int32_t cltCharCommon::GetJarCounter(int32_t area, int32_t index) const
{
    constexpr int32_t empty = 3; // whatever it holds
    const auto found = hero.jarCounters.find(area);
    if (found == hero.jarCounters.end() || index < 0 || index >= 3)
        return 0;
    const JarCounter& counter = found->second[size_t(index)];
    // A counter whose resetKind is 3 reads as 0, as does an area that was never set.
    return counter.resetKind == empty ? 0 : counter.value;
}

void cltCharCommon::SetJarCounter(int32_t area, int32_t index, int32_t value, int32_t resetKind)
{
    if (index >= 0 && index < 3)
        hero.jarCounters[area][size_t(index)] = { value, resetKind };
}

void cltCharCommon::ResetJarCounters(int32_t resetKind)
{
    for (auto& [area, counters] : hero.jarCounters)
        for (JarCounter& counter : counters)
            if (counter.resetKind == resetKind)
                counter = {};
}

// Removes the entries themselves, so GetPassState answers -2 again and the jar counters read as 0.
void cltCharCommon::ResetPersonalSlots()
{
    hero.passStates.clear();
    hero.jarCounters.clear();
}
