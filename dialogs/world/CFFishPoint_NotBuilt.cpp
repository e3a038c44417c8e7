/*
 * Both member functions here only pass their own qualified names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFFishPoint.h"

void CFFishPoint::SelectFromInventory() { NOT_BUILT("CFFishPoint::SelectFromInventory"); }
void CFFishPoint::ShowFishPoint(int32_t) { NOT_BUILT("CFFishPoint::ShowFishPoint"); }
