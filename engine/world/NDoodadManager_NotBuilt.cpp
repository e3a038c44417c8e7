/*
 * Its one method answers through NOT_BUILT, naming what was asked for.
 */
#include "core/NotBuilt.h"
#include "engine/world/NDoodadManager.h"

NIgnoreDoodadList* NDoodadManager::GetIgnoreList() { return NOT_BUILT("the list of hidden doodads"); }
