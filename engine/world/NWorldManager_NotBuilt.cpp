/*
 * Hands both setters to NOT_BUILT with a short text; their arguments are ignored.
 */
#include "core/NotBuilt.h"
#include "engine/world/NWorldManager.h"

void NWorldManager::SetCharSubsystemOption(uint8_t) { NOT_BUILT("quality of the characters"); }
void NWorldManager::SetHideIgnoredDoodads(bool) { NOT_BUILT("the list of hidden doodads"); }
