// The renderer's notes on a mesh: which buffers feed it, and the programs it was last drawn with. Render thread.
#pragma once

#include "platform/Gpu.h"
#include "scenegraph/NiMesh.h"

#include <array>
#include <cstdint>
#include <memory>
#include <vector>

struct NiRenderPasses;

struct NiMeshDrawData
{
    // What materials ask about the mesh's streams; anew when the mesh's layout changes.
    void Refresh(const NiMesh& mesh);
    uint32_t layoutRevision = 0;
    bool hasNormals = false, hasTangents = false, hasColors = false;
    uint8_t texCoordSets = 0;

    // For drawing. Meshes with the same streams share one input.
    std::shared_ptr<platform::gpu::VertexInput> input;
    const NiDataStream *positions = nullptr, *indices = nullptr;
    uint32_t positionRegions = 0, indexRegions = 0; // revisions that the ranges were made of
    std::vector<NiMesh::SubmeshRange> ranges;
    void RefreshRanges(const NiMesh& mesh);

    // The last answer of a fragment material, and the descriptor it belongs to.
    const void* material = nullptr;
    std::array<uint32_t, 4> words = {};
    const NiRenderPasses* passes = nullptr;
};
