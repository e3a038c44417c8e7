#pragma once

#include "scenegraph/NiRenderedTexture.h"

#include <array>

// What is drawn into at once: up to four textures of one size and a depth buffer, which groups may share.
class NiRenderTargetGroup : public NiRefObject
{
public:
    // A depth buffer of its own when none is given and withDepth is set.
    static NiPointer<NiRenderTargetGroup> Create(
        NiRenderedTexture* color, bool withDepth = true, NiRenderedTexture* depth = nullptr);
    static NiPointer<NiRenderTargetGroup> Create(
        std::span<NiRenderedTexture* const> colors, bool withDepth = true, NiRenderedTexture* depth = nullptr);

    int32_t GetWidth() const;
    int32_t GetHeight() const;
    NiRenderedTexture* GetTexture(size_t index = 0) const
    {
        return index < colors.size() ? colors[index].Get() : nullptr;
    }
    NiRenderedTexture* GetDepthTexture() const { return depth; }
    platform::gpu::Target* GetGpuTarget() const { return target.get(); } // null: the window's main target

private:
    friend class NiRenderer;
    NiRenderTargetGroup() = default;

    std::vector<NiPointer<NiRenderedTexture>> colors;
    NiPointer<NiRenderedTexture> depth;
    std::unique_ptr<platform::gpu::Target> target;
};
