// Everything that moves a model: what is below it, and the looks of all that.
#pragma once

#include "scenegraph/NiNode.h"
#include "scenegraph/NiProperty.h"
#include "scenegraph/NiTimeController.h"

template <class F>
void NiForEachController(NiAVObject* object, F&& visit)
{
    const auto visitAll = [&](const NiObjectNET& part)
    {
        for (NiTimeController* controller = part.GetControllers(); controller; controller = controller->GetNext())
            visit(*controller);
    };
    NiForEach(object,
        [&](NiAVObject& part)
        {
            visitAll(part);
            for (const auto& property : part.GetProperties())
                visitAll(*property);
        });
}
