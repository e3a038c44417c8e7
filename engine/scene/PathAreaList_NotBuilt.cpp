/*
 * Defines LocalizeTexts through NOT_BUILT, leaving the areas as they are.
 */
#include "core/NotBuilt.h"
#include "engine/scene/PathAreaList.h"

bool PathAreaList::LocalizeTexts(NTextManager*) { return NOT_BUILT("names of the path areas"); }
