/*
 * Gives each member of the class a body that is a single NOT_BUILT with a readable label, so
 * slots, experience and skills are neither read nor stored here.
 */
#include "game/world/CCorpsPersonInfoClient.h"

#include "core/NotBuilt.h"

// The one result that has to convert to a pointer; the other getters need an int32_t.
CorpsSlot* CCorpsPersonInfoClient::GetSlot(int32_t) { return NOT_BUILT("get Slot"); }
int32_t CCorpsPersonInfoClient::GetSelectedCorps() const { return NOT_BUILT("get Selected Corps"); }
int32_t CCorpsPersonInfoClient::GetActiveSkill(int32_t) const { return NOT_BUILT("get Active Skill"); }
void CCorpsPersonInfoClient::SetSlotExp(int32_t, int64_t) { NOT_BUILT("set Slot Exp"); }
void CCorpsPersonInfoClient::SelectCorps(int32_t) { NOT_BUILT("select Corps"); }
void CCorpsPersonInfoClient::AddActiveSkill(int32_t) { NOT_BUILT("add Active Skill"); }
void CCorpsPersonInfoClient::ClearActiveSkills() { NOT_BUILT("clear Active Skills"); }
