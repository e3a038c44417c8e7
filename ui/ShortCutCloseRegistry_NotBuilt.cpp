/*
 * Defines the registry for a build that does without it: both methods call NOT_BUILT, and no step
 * is ever run.
 */
#include "core/NotBuilt.h"
#include "ui/ShortCutCloseRegistry.h"

ShortCutCloseRegistry& ShortCutCloseRegistry::Get()
{
    NOT_BUILT("get of short cut close registry");
    // Get returns a reference, so there must be an object that outlives the call.
    static ShortCutCloseRegistry none;
    return none;
}
void ShortCutCloseRegistry::Notify(int32_t) const { NOT_BUILT("notify of short cut close registry"); }
