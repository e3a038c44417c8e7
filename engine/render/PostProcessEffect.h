// An effect over the whole picture. While it shows, the scene is drawn into a picture of its own, from which the effect
// draws the next effect's picture or, as the last one, what the player sees.
#pragma once

#include "scenegraph/NiMeshScreenElements.h"
#include "scenegraph/NiRenderTargetGroup.h"

class NiMaterial;

class PostProcessEffect
{
public:
    virtual ~PostProcessEffect() = default;
    void SetEnabled(bool on) { enabled = on; }
    bool IsEnabled() const { return enabled; }

    virtual bool OnFrameStart(float time) = 0;               // false: there is nothing to see of it in this frame
    virtual NiRenderTargetGroup* GetRenderTargetGroup() = 0; // where it wants the scene
    virtual void RenderFrame(NiRenderer& renderer, NiRenderTargetGroup* target) = 0; // null: the window's

private:
    bool enabled = false;
};

// A picture to draw into, as large as the window's or a part of it; a new one after the window's size has changed.
class NScreenTarget
{
public:
    explicit NScreenTarget(int32_t part, platform::PixelFormat format = platform::PixelFormat::Rgba8)
        : part(part), format(format)
    {
    }
    NiRenderTargetGroup* Get(); // its content is gone when it is a new one
    NiTexture* GetTexture() { return Get()->GetTexture(); }

private:
    const int32_t part;
    const platform::PixelFormat format;
    NiPointer<NiRenderTargetGroup> group;
};

// Covers a target by a technique of the fragment file, which reads one picture or two.
class NScreenPass
{
public:
    explicit NScreenPass(const char* material, bool blended = false);
    void Draw(NiRenderer& renderer, NiRenderTargetGroup* target, NiTexture* first, NiTexture* second = nullptr);

private:
    const NiPointer<NiMeshScreenElements> quad;
};
