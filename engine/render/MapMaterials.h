// How a map's scenery looks where its material is not the usual one.
#pragma once

#include "engine/render/NDefaultMaterial.h"

// Scenery in the fog of war. The dark map is what is lit, seen from above.
class NDefaultMaterialTB : public NDefaultMaterial
{
    NI_ABSTRACT(NDefaultMaterialTB, NDefaultMaterial);

public:
    explicit NDefaultMaterialTB(NiFragmentLibrary* library) : NDefaultMaterialTB("NDefaultMaterialTB", library) {}

protected:
    NDefaultMaterialTB(const NiFixedString& name, NiFragmentLibrary* library) : NDefaultMaterial(name, library) {}
    void AddOutputs(VertexState& state) override;
    void ApplyDarkMap(PixelState&) override {}
    void ApplyWarFog(PixelState& state) override;
};

// The same for a map that is one model: neither shadows nor glow.
class NDefaultMaterial_TBSWholeMap : public NDefaultMaterialTB
{
    NI_ABSTRACT(NDefaultMaterial_TBSWholeMap, NDefaultMaterialTB);

public:
    explicit NDefaultMaterial_TBSWholeMap(NiFragmentLibrary* library)
        : NDefaultMaterialTB("NDefaultMaterial_TBSWholeMap", library)
    {
    }

protected:
    void ComposeFinalColor(PixelState& state) override;
};

// Two textures, blended by the vertices' alpha: shader map 0 where it is 1, shader map 1 where it is 0.
class NTexBlendingMaterial : public NDefaultMaterial
{
    NI_ABSTRACT(NTexBlendingMaterial, NDefaultMaterial);

public:
    explicit NTexBlendingMaterial(NiFragmentLibrary* library) : NTexBlendingMaterial("NTexBlendingMaterial", library) {}

protected:
    NTexBlendingMaterial(const NiFixedString& name, NiFragmentLibrary* library) : NDefaultMaterial(name, library) {}
    bool UsesVertexColors() const override { return false; }
    void AddOutputs(VertexState& state) override;
    void ComposeFinalColor(PixelState& state) override;
};

// The same in the fog of war.
class NTexBlendingMaterialTB : public NTexBlendingMaterial
{
    NI_ABSTRACT(NTexBlendingMaterialTB, NTexBlendingMaterial);

public:
    explicit NTexBlendingMaterialTB(NiFragmentLibrary* library)
        : NTexBlendingMaterial("NTexBlendingMaterialTB", library)
    {
    }

protected:
    void AddOutputs(VertexState& state) override;
    void ApplyDarkMap(PixelState& state) override;
};

// Plants that the wind moves.
class NSpeedTreeMaterial : public NDefaultMaterialTB
{
    NI_ABSTRACT(NSpeedTreeMaterial, NDefaultMaterialTB);

public:
    explicit NSpeedTreeMaterial(NiFragmentLibrary* library) : NDefaultMaterialTB("NSpeedTreeMaterial", library) {}

protected:
    void BuildPositionPipeline(VertexState& state) override;
};
