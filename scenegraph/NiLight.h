/*
 * Holds the brightness and colours that lights have in common. The setters all pass through one
 * function that counts changes, so a user can compare revisions instead of values.
 */
#pragma once

#include "scenegraph/NiColor.h"
#include "scenegraph/NiDynamicEffect.h"

class NiLight : public NiDynamicEffect
{
    NI_ABSTRACT(NiLight, NiDynamicEffect);

public:
    float GetDimmer() const { return dimmer; }
    void SetDimmer(float value) { Change(dimmer, value); }
    const NiColor& GetAmbient() const { return ambient; }
    void SetAmbient(const NiColor& value) { Change(ambient, value); }
    const NiColor& GetDiffuse() const { return diffuse; }
    void SetDiffuse(const NiColor& value) { Change(diffuse, value); }
    const NiColor& GetSpecular() const { return specular; }
    void SetSpecular(const NiColor& value) { Change(specular, value); }
    uint32_t GetRevision() const { return revision; } // grows with each change

    void Stream(NiArchive&) override;

private:
    // Counts each call, also one that sets the value already there. A member changed without it
    // leaves users with the old state.
    template <class T>
    void Change(T& member, const T& value)
    {
        member = value;
        revision++;
    }

    float dimmer = 1;
    NiColor ambient = NiColor::Black(), diffuse = NiColor::White(), specular = NiColor::White();
    uint32_t revision = 0;
};
