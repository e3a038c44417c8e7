#include "ui/ShortCutCloseRegistry.h"

ShortCutCloseRegistry& ShortCutCloseRegistry::Get()
{
    static ShortCutCloseRegistry registry;
    return registry;
}

void ShortCutCloseRegistry::Notify(int32_t dialogId) const
{
    const auto found = steps.find(dialogId);
    if (found != steps.end() && found->second)
        found->second();
}
