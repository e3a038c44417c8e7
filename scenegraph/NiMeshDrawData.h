// The renderer's notes on a mesh: which buffers feed it, and the programs it was last drawn with. Render thread.
#pragma once

#include <array>
#include <cstdint>

#include "platform/Gpu.h"

class NiMesh;
struct NiRenderPasses;

struct NiMeshDrawData
{
    // What materials ask about the mesh's streams, and the input made of them; anew when the mesh's layout changes.
    void Refresh(const NiMesh& mesh);
    uint32_t layoutRevision = 0;
    bool hasNormals = false, hasTangents = false, hasColors = false;
    uint8_t texCoordSets = 0;
    platform::gpu::VertexInput input;
    bool isInputSet = false;

    // The last answer of a fragment material, and the descriptor it belongs to.
    const void* material = nullptr;
    std::array<uint32_t, 4> words = {};
    const NiRenderPasses* passes = nullptr;
};
