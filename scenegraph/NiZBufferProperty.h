/*
 * Keeps depth testing and depth writing as separate switches, next to the comparison; setting one
 * leaves the other alone.
 */
#pragma once

#include "platform/Gpu.h"
#include "scenegraph/NiProperty.h"

class NiZBufferProperty : public NiProperty
{
    NI_PROPERTY(NiZBufferProperty, ZBuffer);

public:
    using TestFunction = platform::gpu::Compare;

    bool IsTesting() const { return testing; }
    void SetTesting(bool on) { testing = on; }
    bool IsWriting() const { return writing; }
    void SetWriting(bool on) { writing = on; }
    TestFunction GetTestFunction() const { return testFunction; }

    void Stream(NiArchive&) override;

private:
    bool testing = true, writing = true;
    /* LessEqual lets a fragment at equal depth pass too. */
    TestFunction testFunction = TestFunction::LessEqual;
};
