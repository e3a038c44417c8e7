/*
 * Answers LoadTree with NOT_BUILT, whose result LoadModel passes on for .spt paths.
 */
#include "core/NotBuilt.h"
#include "engine/render/ModelLoading.h"

NiPointer<NiAVObject> LoadTree(const char*) { return NOT_BUILT("tree models"); }
