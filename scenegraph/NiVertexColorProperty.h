/*
 * Holds two independent choices about vertex colours, where they go and how lighting treats them;
 * the setters only store, so no combination is refused.
 */
#pragma once

#include "scenegraph/NiProperty.h"

class NiVertexColorProperty : public NiProperty
{
    NI_PROPERTY(NiVertexColorProperty, VertexColor);

public:
    enum class Source : uint8_t
    {
        Ignore,
        Emissive,
        AmbientDiffuse,
    };
    enum class Lighting : uint8_t
    {
        Emissive,
        EmissiveAmbientDiffuse,
    };

    Source GetSource() const { return source; }
    void SetSource(Source value) { source = value; }
    Lighting GetLighting() const { return lighting; }
    void SetLighting(Lighting value) { lighting = value; }

    void Stream(NiArchive&) override;

private:
    /* A new property ignores vertex colours until a source is set. */
    Source source = Source::Ignore;
    Lighting lighting = Lighting::EmissiveAmbientDiffuse;
};
