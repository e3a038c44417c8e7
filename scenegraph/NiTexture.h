// Textures are made on any thread and sent to the graphics card when they are first drawn with.
#pragma once

#include "platform/Gpu.h"
#include "scenegraph/NiObjectNET.h"

#include <memory>
#include <string>

class NiTexture : public NiObjectNET
{
    NI_ABSTRACT(NiTexture, NiObjectNET);

public:
    virtual int32_t GetWidth() const = 0;
    virtual int32_t GetHeight() const = 0;
    // For drawing; null when there is no picture, which then reads white.
    virtual platform::gpu::Texture* GetGpuTexture() = 0;
};
