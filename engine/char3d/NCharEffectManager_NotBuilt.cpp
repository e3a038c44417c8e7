/*
 * Switching, setting up and shutting down effects here only pass their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "engine/char3d/NCharEffectManager.h"

void NCharEffectManager::SetEffectSwitch(bool) { NOT_BUILT("NCharEffectManager::SetEffectSwitch"); }
void InitCharEffectTables() { NOT_BUILT("InitCharEffectTables"); }
void ShutdownCharEffectTables() { NOT_BUILT("ShutdownCharEffectTables"); }
