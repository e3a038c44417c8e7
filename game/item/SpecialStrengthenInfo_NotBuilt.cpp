/*
 * Gives each of these methods a body that only hands its name to NOT_BUILT; the parameters have no
 * names, so no argument is read, and no rows, kinds or values are stored.
 */
#include "game/item/SpecialStrengthenInfo.h"

#include "core/NotBuilt.h"

bool SpecialStrengthenInfo::GetRates(bool, int32_t, int32_t, int32_t*, int32_t*) const
{
    return NOT_BUILT("get rates");
}
std::vector<int32_t> SpecialStrengthenInfo::GetValuesOfGroup(int32_t) const { return NOT_BUILT("get values of group"); }
int32_t SpecialStrengthenInfo::GetKind(int32_t) const { return NOT_BUILT("get kind"); }
void SpecialStrengthenInfo::SetValues10(const int32_t (&)[10]) { NOT_BUILT("set values10"); }
void SpecialStrengthenInfo::SetValues11(const int32_t (&)[kGradeSteps]) { NOT_BUILT("set values11"); }
void SpecialStrengthenInfo::SetRows(bool, const Row*, int32_t) { NOT_BUILT("set rows"); }
