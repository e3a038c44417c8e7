/*
 * Holds the transparency settings of what it is attached to: blending with its two factors, the
 * alpha test with its function and reference, and the sorter switch. The setters only store
 * values. Both effects start switched off.
 */
#pragma once

#include "platform/Gpu.h"
#include "scenegraph/NiProperty.h"

class NiAlphaProperty : public NiProperty
{
    NI_PROPERTY(NiAlphaProperty, Alpha);

public:
    using Factor = platform::gpu::Blend;
    using TestFunction = platform::gpu::Compare;

    bool IsBlending() const { return blending; }
    void SetBlending(bool on) { blending = on; }
    Factor GetSource() const { return source; }
    void SetSource(Factor value) { source = value; }
    Factor GetDestination() const { return destination; }
    void SetDestination(Factor value) { destination = value; }
    bool IsTesting() const { return testing; }
    void SetTesting(bool on) { testing = on; }
    TestFunction GetTestFunction() const { return testFunction; }
    uint8_t GetTestReference() const { return testReference; }
    void SetTestReference(uint8_t value) { testReference = value; }
    bool IsNoSorter() const { return noSorter; } // drawn at once, though transparent
    void SetNoSorter(bool on) { noSorter = on; }

    void Stream(NiArchive&) override;

private:
    bool blending = false, testing = false, noSorter = false;
    // With the usual sum of both terms, an alpha of 0.25 takes a quarter of the new color and
    // three quarters of the old.
    Factor source = Factor::SourceAlpha, destination = Factor::InverseSourceAlpha;
    TestFunction testFunction = TestFunction::Greater;
    // Together with Greater, 0 rejects only wholly transparent pixels once testing is on.
    uint8_t testReference = 0;
};
