#pragma once

#include "engine/Forward.h"
#include "engine/render/NBatchBase.h"

#include <compare>

struct NCharacterGroupKey
{
    static constexpr const char* kSection = "NTBatch<struct NCharacterGroupKey>::GroupRendering";

    uint32_t model = 0; // whose geometry it is
    uint32_t texture = 0;
    uint32_t index = 0;
    auto operator<=>(const NCharacterGroupKey&) const = default;
};

// Draws characters' meshes together, as long as they are whole and in their plain colours.
class NCharacterGroup : public NTBatch<NCharacterGroupKey>
{
protected:
    SearchKey* GetSearchKey(NiRenderObject& geometry) override;
};

// Gives the opaque meshes of a loaded model their keys. A model with particles gets none.
void AssignCharacterBatchKeys(NiAVObject* root, uint32_t owner);
