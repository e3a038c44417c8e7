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

// These stay in the list when they have run out, so that they can be renewed there.
static bool IsRenewable(int32_t buff)
{
    static constexpr int32_t kinds[] = { 0, 1, 3, 6, 15, 47, 55, 89 };
    return std::ranges::find(kinds, buff) != std::end(kinds);
}

std::vector<RunningService> ListServices()
{
    constexpr int32_t neverShown = 34;
    const cltPersonInfoChild* const person = FindOwnPerson();
    const BuffTable* const services = pclClient->GetBuffSubRecords();
    const cltBuffPeriodTable* const periods = pclClient->GetBuffPeriodTable();
    std::vector<RunningService> list;
    for (int32_t buff = 0; person && buff < cltBuffKindTable::kKinds; buff++)
    {
        const bool granted = (services && services->GetType(person->GetBuffSubKind(), buff) >= 0) ||
                             (periods && periods->IsInPeriod(buff, person->GetLevel()));
        const BuffEntry* const entry = person->GetBuffs().GetBuffEntry(buff);
        const bool isKnown = entry && entry->kind != BuffEntry::kNone && entry->end != PackedTime();
        char16_t name[256], rest[128];
        if ((IsRenewable(buff) ? granted || isKnown : !granted && person->HasBuff(buff)) && buff != neverShown &&
            pclClient->GetCharManager()->GetBuffKinds().FillBuffListLine(buff, *person, !granted, name, rest))
            list.push_back({ buff, name, rest });
    }
    return list;
}

bool MayRenewService(int32_t buff)
{
    constexpr int32_t hasService = 2035, forAll = 3094;
    constexpr int16_t refused = 3;
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!person || !pclClient->GetMagicStoneInfo()->FindTimerFunc(buff))
        return false;
    if (pclClient->GetBuffSubRecords()->GetType(person->GetBuffSubKind(), buff) >= 0)
    {
        CDialogInterface::Tell(NotifyText(hasService));
        return false;
    }
    if (!pclClient->GetBuffPeriodTable()->IsInPeriod(buff, person->GetLevel()))
        return true;
    pclClient->QueueEffectSound(refused);
    CDialogInterface::Tell(NotifyText(forAll));
    return false;
}
