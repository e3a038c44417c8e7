// What the sources of the graphics device share. For platform/ only.
#pragma once

#include "platform/Gpu.h"

#include <epoxy/gl.h>

namespace platform::gpu
{
    enum class Kind : uint8_t
    {
        Buffer,
        Texture,
        VertexInput,
        Framebuffer,
        Program,
    };

    // Any thread: the object is deleted at the next Present.
    void Release(Kind kind, uint32_t handle);
    void DeleteReleased();

    // What OpenGL has bound, so that nothing is bound twice. Deleting an object unbinds it.
    struct Bindings
    {
        uint32_t program = 0, vertexInput = 0, framebuffer = 0;
        uint32_t textures[kTextureUnits + 1] = {}, samplers[kTextureUnits] = {};
        uint32_t elements = 0; // buffer
        int32_t unit = 0;
    };
    extern Bindings bound;

    // Pictures are numbered; one is done when the card has drawn all that was sent before its Present.
    uint64_t GetPicture();
    void WaitForPicture(uint64_t picture);

    void ReleaseCompiler(); // its memory; it comes back with the next program that is made

    bool PaintsInSoftware(); // then each texture that a pixel may read costs, and triangles do

    void UseProgram(uint32_t handle);
    void CountProgram();                  // one more was compiled
    void BindForChange(uint32_t texture); // on a unit that no draw reads

    struct PixelTransfer
    {
        GLenum inner, format, type;
    };
    void FlushCanvas(); // what the device's canvas has gathered, before the picture is shown or read

    PixelTransfer TransferOf(PixelFormat format);
}
