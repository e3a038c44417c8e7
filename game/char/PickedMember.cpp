#include "game/char/PickedMember.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"

PickedMember PickedMember::At(Group group, int32_t place)
{
    PickedMember picked;
    picked.group = group;
    picked.place = place;
    const auto take = [&](int64_t id, int32_t kind, std::u16string_view name)
    {
        picked.id = id;
        picked.kind = kind;
        picked.name = name.empty() ? std::u16string_view(FindKindName(kind)) : name;
    };
    if (group == House)
    {
        auto* const house = pclClient ? pclClient->GetHousingManager() : nullptr;
        if (const HouseSolHall* const sol = house ? house->GetSolHall(place) : nullptr)
            take(sol->solId, sol->kind, sol->name);
        return picked;
    }
    const cltPersonInfoManager* const persons = pclLogic ? pclLogic->GetPersonInfoManager() : nullptr;
    const cltSolInfo* const sol = !persons         ? nullptr
                                  : group == Squad ? persons->GetSolInfo(kOwnSlot, place)
                                  : group == Hall  ? persons->GetTableEntry(kOwnSlot, place)
                                                   : persons->GetSecondTableEntry(kOwnSlot, place);
    if (sol && sol->IsUsed())
        take(sol->GetSolId(), sol->GetKind(), sol->GetName());
    return picked;
}

bool PickedMember::IsInPlace() const
{
    const PickedMember now = At(group, place);
    return now.id == id && now.kind == kind;
}
