/*
 * Gives these entry points of N3DCAppearanceInfo a body that consists of the NOT_BUILT marker with
 * the method's own name. The arguments are not looked at, and no entry or scale is changed here.
 */
#include "core/NotBuilt.h"
#include "engine/char3d/N3DCAppearanceInfo.h"

void N3DCAppearanceInfo::AddSubSystem(N3DCGESubSystem*) { NOT_BUILT("N3DCAppearanceInfo::AddSubSystem"); }
void N3DCAppearanceInfo::RegisterPart(const char*) { NOT_BUILT("N3DCAppearanceInfo::RegisterPart"); }
void N3DCAppearanceInfo::RegisterSlot(const char*) { NOT_BUILT("N3DCAppearanceInfo::RegisterSlot"); }
void N3DCAppearanceInfo::SetPartModel(const char*, const char*) { NOT_BUILT("N3DCAppearanceInfo::SetPartModel"); }
void N3DCAppearanceInfo::SetItem(const char*, const char*, const char*) { NOT_BUILT("N3DCAppearanceInfo::SetItem"); }
void N3DCAppearanceInfo::ClearItem(const char*) { NOT_BUILT("N3DCAppearanceInfo::ClearItem"); }
void N3DCAppearanceInfo::SetPartTexture(const char*, const char*) { NOT_BUILT("N3DCAppearanceInfo::SetPartTexture"); }
void N3DCAppearanceInfo::ClearPartTexture(const char*) { NOT_BUILT("N3DCAppearanceInfo::ClearPartTexture"); }
void N3DCAppearanceInfo::SetOverallScale(float) { NOT_BUILT("N3DCAppearanceInfo::SetOverallScale"); }
void N3DCAppearanceInfo::SetItemScale(const char*, float) { NOT_BUILT("N3DCAppearanceInfo::SetItemScale"); }
void N3DCAppearanceInfo::SetItemScaleFactor(float) { NOT_BUILT("N3DCAppearanceInfo::SetItemScaleFactor"); }
// The marker's result is returned here, so it has to convert to a pointer; in the void methods
// above it stands as a statement.
N3DCAppearanceInfo* CreateAppearanceInfo() { return NOT_BUILT("CreateAppearanceInfo"); }
