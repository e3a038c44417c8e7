/*
 * Passes the name or purpose of each call to NOT_BUILT and ignores the arguments; no model is
 * made, started or collected here.
 */
#include "core/NotBuilt.h"
#include "engine/world/NModelBirthAndDeath.h"

bool NModelBirthAndDeath::Start(int32_t) { return NOT_BUILT("NModelBirthAndDeath::Start"); }
bool NModelBirthAndDeath::Die(bool) { return NOT_BUILT("NModelBirthAndDeath::Die"); }
NModelBirthAndDeath* CreateKfmModel(NiActorManager*) { return NOT_BUILT("CreateKfmModel"); }
NModelBirthAndDeath* CreateNifModel(NiAVObject*) { return NOT_BUILT("CreateNifModel"); }
void ReleaseModelToCollector(NiObject*) { NOT_BUILT("ReleaseModelToCollector"); }
void UpdateModelCollector() { NOT_BUILT("the release of finished effects"); }
