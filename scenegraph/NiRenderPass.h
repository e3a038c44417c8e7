// How a material draws a mesh: one pass after the other, each with a program and with what it changes of the state that
// the mesh's properties ask for.
#pragma once

#include "scenegraph/NiShaderProgram.h"

#include <memory>
#include <vector>

// Collects the state changes that one pass makes and lays them over the state given by a mesh's
// properties. Setters store a value and mark its bit in changed; ApplyTo later copies just the
// marked fields, so the others keep what the target held. NiRenderer::DrawMesh goes through the
// passes in the vector's order and applies their states to a new copy of the mesh's state, so no
// change carries over from one pass to the next.
class NiPassStates
{
public:
    using State = platform::gpu::RenderState;

    void SetBlend(bool on) { Set(kBlend, state.blend, on); }
    void SetBlendFunctions(platform::gpu::Blend source, platform::gpu::Blend destination)
    {
        Set(kFunctions, state.source, source);
        state.destination = destination;
    }
    void SetDepthWrite(bool on) { Set(kDepthWrite, state.depthWrite, on); }
    void SetDepthCompare(platform::gpu::Compare value) { Set(kDepthCompare, state.depthCompare, value); }
    void SetCull(platform::gpu::Cull value) { Set(kCull, state.cull, value); }
    void SetColorMask(uint8_t value) { Set(kColorMask, state.colorMask, value); }
    void SetAlphaTest(platform::gpu::Compare compare, uint8_t reference)
    {
        // Comparison and reference share one bit, so they reach the target together.
        Set(kAlphaTest, state.alphaCompare, compare);
        state.alphaReference = reference;
    }
    // Marks the bit like a real test does: that is how a pass turns off a test which the mesh's
    // alpha property asks for.
    void ClearAlphaTest() { SetAlphaTest(platform::gpu::Compare::Always, 0); }

    void ApplyTo(State& target) const
    {
        if (!changed)
            return;
        if (changed & kBlend)
            target.blend = state.blend;
        if (changed & kFunctions)
        {
            target.source = state.source;
            target.destination = state.destination;
        }
        if (changed & kDepthWrite)
            target.depthWrite = state.depthWrite;
        if (changed & kDepthCompare)
            target.depthCompare = state.depthCompare;
        if (changed & kCull)
            target.cull = state.cull;
        if (changed & kColorMask)
            target.colorMask = state.colorMask;
        if (changed & kAlphaTest)
        {
            target.alphaCompare = state.alphaCompare;
            target.alphaReference = state.alphaReference;
        }
    }

private:
    // The seven bits add up to 127, so uint8_t has room for one more.
    enum Change : uint8_t
    {
        kBlend = 1,
        kFunctions = 2,
        kDepthWrite = 4,
        kDepthCompare = 8,
        kCull = 16,
        kColorMask = 32,
        kAlphaTest = 64,
    };
    template <class T>
    void Set(Change change, T& member, T value)
    {
        changed |= change;
        member = value;
    }

    State state;
    uint8_t changed = 0;
};

struct NiRenderPass
{
    std::shared_ptr<NiShaderProgram> program;
    NiPassStates states;
};

struct NiRenderPasses
{
    std::vector<NiRenderPass> passes; // empty: this material cannot draw such a mesh
};
