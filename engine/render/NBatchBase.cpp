/*
 * Sorts visible geometry into batches, kept by the derived class, and a rest; the batches are
 * drawn first, then the rest.
 */
#include "engine/render/NBatchBase.h"

const NiFixedString& NBatchBase::GetKeyName()
{
    static const NiFixedString name = "?BatchKey";
    return name;
}

void NBatchBase::DoRender(NiVisibleArray& visible)
{
    PROFILE("NBatchBase::DoRender");
    NiRenderer* renderer = NiRenderer::GetRenderer();
    if (visible.IsEmpty() || !renderer)
        return;
    // Both must be emptied before the loop, or the last call's geometry would be drawn again.
    unbatched.RemoveAll();
    ClearOldData();
    for (NiRenderObject* geometry : visible)
    {
        const SearchKey* key = GetSearchKey(*geometry);
        if (key && key->batchable)
            AddToBatch(*key, *geometry);
        else
            unbatched.Add(*geometry);
    }
    GroupRendering(*renderer);
    renderer->Draw(unbatched);
}
