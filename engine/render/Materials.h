// The program's materials by name. One object a name, shared by all meshes.
#pragma once

#include "engine/Forward.h"

NiMaterial* FindOrCreateMaterial(const char* name); // null: unknown
void InitMaterialNames();
void ReleaseMaterialNames();
void RegisterMaterialLibrary();
