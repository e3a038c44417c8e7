/*
 * Reports the conversion to decals as not built; the model stays untouched.
 */
#include "core/NotBuilt.h"
#include "engine/world/NDecalCreator.h"

bool NDecalCreator::ConvertToDecalGeometry(NiAVObject*, const std::vector<NDecalCreator*>&)
{
    return NOT_BUILT("NDecalCreator::ConvertToDecalGeometry");
}
