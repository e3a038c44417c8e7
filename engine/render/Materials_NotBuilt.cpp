/*
 * Gives the material lookup and the three functions for names and registration one body: NOT_BUILT
 * with their own name.
 */
#include "core/NotBuilt.h"
#include "engine/render/Materials.h"

NiMaterial* FindOrCreateMaterial(const char*) { return NOT_BUILT("FindOrCreateMaterial"); }
void InitMaterialNames() { NOT_BUILT("InitMaterialNames"); }
void ReleaseMaterialNames() { NOT_BUILT("ReleaseMaterialNames"); }
void RegisterMaterialLibrary() { NOT_BUILT("RegisterMaterialLibrary"); }
