/*
 * Turns a mesh into a descriptor, and the descriptor into passes with their programs. GetPasses
 * first tries the passes noted at the mesh, then the material's own table, and runs GeneratePasses
 * and the two program builders just for a descriptor that is new. A failure is kept too, as an
 * empty list of passes, so it is not tried again and gives null from then on.
 */
#include "scenegraph/NiFragmentMaterial.h"

#include "core/Log.h"
#include "scenegraph/NiDynamicEffectState.h"
#include "scenegraph/NiMeshDrawData.h"
#include "scenegraph/NiShaderGraph.h"

NiFragmentMaterial::NiFragmentMaterial(const NiFixedString& name, NiFragmentLibrary* library)
    : NiMaterial(name), library(library)
{
}

size_t NiFragmentMaterial::Hash::operator()(const NiMaterialDescriptor& descriptor) const
{
    // The name counts by its address, in step with the descriptor's operator==, which compares the
    // pointers. Two equal texts at different addresses would make two entries.
    uint64_t hash = uint64_t(uintptr_t(descriptor.name));
    for (const uint32_t word : descriptor.words)
        hash = (hash ^ word) * 0x9E3779B97F4A7C15u;
    return hash ^ hash >> 32;
}

const NiRenderPasses* NiFragmentMaterial::GetPasses(NiMesh& mesh, const NiRenderer& renderer)
{
    const NiPropertyState* properties = mesh.GetPropertyState();
    if (!properties)
        return nullptr;
    NiMaterialDescriptor descriptor;
    if (!GenerateDescriptor({ mesh, *properties, mesh.GetEffectState(), renderer }, descriptor))
        return nullptr;

    // Nearly always the same as in the draw before.
    NiMeshDrawData& notes = mesh.GetDrawData();
    if (notes.passes && notes.material == this && notes.words == descriptor.words)
        return notes.passes->passes.empty() ? nullptr : notes.passes;

    auto [entry, isNew] = known.try_emplace(descriptor);
    // The mesh keeps a pointer to this value. An unordered_map does not move its values when it
    // grows, so the pointer outlasts the adding of further descriptors.
    NiRenderPasses& made = entry->second;
    if (isNew)
    {
        std::vector<NiPassDescriptor> passes;
        bool good = GeneratePasses(descriptor, passes);
        for (const NiPassDescriptor& pass : passes)
        {
            NiShaderGraph vertex(NiShaderGraph::Stage::Vertex, *library), pixel(NiShaderGraph::Stage::Pixel, *library);
            if (!BuildVertexProgram(pass, vertex) || vertex.HasFailed())
            {
                ReportFailure(kVertexStage, vertex.GetError());
                good = false;
                break;
            }
            // The pixel program takes its inputs from what the vertex program puts out, so the
            // vertex graph must be complete by now.
            pixel.SetVertexOutputs(vertex);
            if (!BuildPixelProgram(pass, pixel) || pixel.HasFailed())
            {
                ReportFailure(kPixelStage, pixel.GetError());
                good = false;
                break;
            }
            made.passes.push_back({ NiShaderProgram::Make(vertex, pixel), pass.states });
        }
        // One failed pass drops those made before it: a mesh gets all of its passes or none.
        if (!good)
            made.passes.clear();
    }
    notes.material = this;
    notes.words = descriptor.words;
    notes.passes = &made;
    return made.passes.empty() ? nullptr : &made;
}

void NiFragmentMaterial::ReportFailure(Stage stage, const std::string& reason)
{
    LogError("material %s has no %s program: %s", GetName().View(), stage == kVertexStage ? "vertex" : "pixel",
        reason.empty() ? "it cannot draw such meshes" : reason);
}
