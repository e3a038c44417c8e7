// The renderer's notes on a mesh: which buffers feed it, and the programs it was last drawn with. Render thread.
#pragma once

#include <cstdint>
#include <vector>

#include "platform/Gpu.h"

struct NiRenderPasses;
class NiDataStream;

struct NiMeshDrawData
{
    platform::gpu::VertexInput input;
    // What the input was made of: it is made anew when one of these differs.
    std::vector<const NiDataStream*> streams;
    uint32_t layoutRevision = 0;

    // The last answer of a fragment material, and the key it belongs to.
    const void* material = nullptr;
    uint64_t key[5] = {};
    const NiRenderPasses* passes = nullptr;
};
