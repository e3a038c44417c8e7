/*
 * Keeps one step for each dialog id in a single shared registry and runs it when Notify gets that
 * id; registering an id again replaces its step.
 */
#include "ui/ShortCutCloseRegistry.h"

ShortCutCloseRegistry& ShortCutCloseRegistry::Get()
{
    static ShortCutCloseRegistry registry;
    return registry;
}

void ShortCutCloseRegistry::Notify(WindowId dialogId) const
{
    const auto found = steps.find(dialogId);
    // An id without a step is passed over, and so is an empty function, which would throw when
    // called.
    if (found != steps.end() && found->second)
        found->second();
}
