/*
 * Works out which timed services the player has, where each comes from and whether he may buy
 * more. ListServices collects candidate buffs by origin, asks FindServiceSwitch whether each is
 * granted, and keeps those that suit the chosen list and yield a line of text. MayRenewService
 * checks the same two sources of grants before it allows a purchase. Without the player's own
 * person the results are empty or false.
 */
#include "dialogs/mercenary/ServiceList.h"

#include "game/battle/cltBuffPeriodTable.h"
#include "game/char/Lookups.h"
#include "game/char/cltBuffKindTable.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/BuffTable.h"
#include "game/starstone/CKZStoneUseManager.h"
#include "ui/CDialogInterface.h"

#include <algorithm>
#include <array>
#include <utility>

static bool IsRenewable(int32_t buff)
{
    static constexpr int32_t kinds[] = { 0, 1, 3, 6, 15, 55 };
    return std::ranges::find(kinds, buff) != std::end(kinds);
}

// These stay in the list when they have run out.
static bool StaysListed(int32_t buff, Services which)
{
    static constexpr int32_t kinds[] = { 0, 1, 3, 6, 15, 47, 89 };
    // The full list keeps 81 and the shorter one keeps 55. A 55 of his own that has run out
    // therefore leaves Services::All, although it can be renewed.
    return buff == (which == Services::All ? 81 : 55) || std::ranges::find(kinds, buff) != std::end(kinds);
}

// Its place among the services of where he plays; -1: it is none of them.
static int32_t FindPremiumPlace(const cltPersonInfoChild& person, int32_t buff)
{
    return pclClient->GetBuffSubRecords().GetType(person.GetBuffSubKind(), buff);
}

ServiceSwitch FindServiceSwitch(int32_t buff)
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    const BuffEntry* const entry = person ? person->GetBuffs().GetBuffEntry(buff) : nullptr;
    if (!entry)
        return {};
    const bool canRest = pclClient->GetCharManager().GetBuffKinds().HasFlag(buff, BuffKind::Suspendable);
    // The place where he plays is asked first. If it grants the buff, resting is read from the
    // premium flags and not from the entry's own flags, even when a general period grants it too.
    if (const int32_t place = FindPremiumPlace(*person, buff); place >= 0)
        return { true, canRest, person->GetBuffs().TestPremiumFlags(place, BuffEntry::Suspended) };
    return { pclClient->GetBuffPeriodTable().IsInPeriod(buff, person->GetLevel()),
        canRest && entry->kind != BuffEntry::kNone, bool(entry->flags & BuffEntry::Suspended) };
}

// What he is granted where he plays, then what everybody has for a while, then his own.
static std::vector<int32_t> ListBuffs(const cltPersonInfoChild& person)
{
    std::vector<int32_t> buffs;
    std::array<bool, cltBuffKindTable::kKinds> isListed{};
    const auto add = [&](int32_t buff)
    {
        // The bounds come first because the number indexes the array. exchange returns the old
        // mark, so a buff that has several origins is added once, at its earliest place.
        if (buff >= 0 && buff < cltBuffKindTable::kKinds && !std::exchange(isListed[size_t(buff)], true))
            buffs.push_back(buff);
    };
    const BuffTable& services = pclClient->GetBuffSubRecords();
    const int32_t service = person.GetBuffSubKind();
    for (int32_t i = 0; i < services.GetCount(service); i++)
        add(services.GetKindAt(service, i));
    const cltBuffPeriodTable& periods = pclClient->GetBuffPeriodTable();
    for (int32_t i = 0; i < periods.GetCount(); i++)
        if (const int32_t buff = periods.GetRow(i)->kind; periods.IsInPeriod(buff, person.GetLevel()))
            add(buff);
    // Adds every kind not yet listed, whether he has it or not; ListServices drops those that
    // don't apply.
    for (int32_t buff = 0; buff < cltBuffKindTable::kKinds; buff++)
        add(buff);
    return buffs;
}

std::vector<RunningService> ListServices(Services which)
{
    constexpr int32_t neverShown = 34;
    const cltPersonInfoChild* const person = FindOwnPerson();
    std::vector<RunningService> list;
    for (const int32_t buff : person ? ListBuffs(*person) : std::vector<int32_t>())
    {
        const bool granted = FindServiceSwitch(buff).isGranted;
        const BuffEntry* const entry = person->GetBuffs().GetBuffEntry(buff);
        // An entry without a kind or with a default end time counts as absent, so even the kinds
        // that stay listed are left out.
        const bool isKnown = entry && entry->kind != BuffEntry::kNone && entry->end != PackedTime();
        // A granted 47 appears only in Services::All, since it isn't renewable. A 47 of his own
        // that has run out appears in both lists, since StaysListed names it.
        const bool isListed = granted ? IsRenewable(buff) || which == Services::All
                                      : isKnown && (StaysListed(buff, which) || person->HasBuff(buff));
        // Left unset, because they are read only after FillBuffListLine has returned true.
        char16_t name[256], rest[128];
        if (isListed && buff != neverShown &&
            pclClient->GetCharManager().GetBuffKinds().FillBuffListLine(buff, *person, !granted, name, rest))
            list.push_back({ buff, name, rest });
    }
    return list;
}

bool MayRenewService(int32_t buff)
{
    constexpr int32_t hasService = 2035, forAll = 3094;
    constexpr int16_t refused = 3;
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!person || !pclClient->GetMagicStoneInfo().FindTimerFunc(buff))
        return false;
    if (FindPremiumPlace(*person, buff) >= 0)
    {
        CDialogInterface::Tell(NotifyText(hasService));
        return false;
    }
    if (!pclClient->GetBuffPeriodTable().IsInPeriod(buff, person->GetLevel()))
        return true;
    pclClient->QueueEffectSound(refused);
    CDialogInterface::Tell(NotifyText(forAll));
    return false;
}
