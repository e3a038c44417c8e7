/*
 * Gives methods of the system character class bodies that ignore their arguments and hand a label
 * to NOT_BUILT. FillMenu does not touch the list box, and Load does not change the givers.
 */
#include "game/world/cltSystemNPCInfo.h"

#include "core/NotBuilt.h"

void cltSystemNPCInfo::OnNPCClick(int32_t, int32_t) { NOT_BUILT("on NPC Click"); }
bool cltSystemNPCInfo::FillMenu(int32_t, CDUIListBox*) { return NOT_BUILT("fill Menu"); }
int32_t cltSystemNPCInfo::RunFunction(int32_t, int32_t, int32_t, int32_t) { return NOT_BUILT("run Function"); }
const char16_t* cltSystemNPCInfo::GetKindText(int32_t) const { return NOT_BUILT("get Kind Text"); }
bool cltSystemNPCInfo::HasFunctions(int32_t) const { return NOT_BUILT("has Functions"); }
bool cltSystemNPCInfo::Load(bool) { return NOT_BUILT("load"); }
