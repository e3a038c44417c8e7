/*
 * Holds the surface colours, specular power and alpha of a mesh as one property. The setters all
 * pass through Change, which stores the value and raises the revision, so code that keeps
 * something derived from the property can compare revisions instead of values.
 */
#pragma once

#include "scenegraph/NiColor.h"
#include "scenegraph/NiProperty.h"

class NiMaterialProperty : public NiProperty
{
    NI_PROPERTY(NiMaterialProperty, Material);

public:
    const NiColor& GetAmbient() const { return ambient; }
    void SetAmbient(const NiColor& value) { Change(ambient, value); }
    const NiColor& GetDiffuse() const { return diffuse; }
    void SetDiffuse(const NiColor& value) { Change(diffuse, value); }
    const NiColor& GetSpecular() const { return specular; }
    void SetSpecular(const NiColor& value) { Change(specular, value); }
    const NiColor& GetEmissive() const { return emissive; }
    void SetEmissive(const NiColor& value) { Change(emissive, value); }
    float GetGlossiness() const { return glossiness; } // the specular power
    float GetAlpha() const { return alpha; }
    void SetAlpha(float value) { Change(alpha, value); }
    uint32_t GetRevision() const { return revision; } // grows with each change

    void Stream(NiArchive&) override;

private:
    template <class T>
    void Change(T& member, const T& value)
    {
        // There is no comparison first: setting an equal value raises the revision too.
        member = value;
        revision++;
    }

    NiColor ambient = NiColor::White(), diffuse = NiColor::White(), specular, emissive;
    float glossiness = 10, alpha = 1;
    uint32_t revision = 0;
};
