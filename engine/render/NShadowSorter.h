// Accumulators that draw geometry at once with programs of their own: as a caster of shadows, or as a flat shape.
#pragma once

#include "scenegraph/NiAccumulator.h"
#include "scenegraph/NiMaterial.h"
#include "scenegraph/NiPointer.h"

class NiPropertyState;

class NPlainSorter : public NiAccumulator
{
    NI_ABSTRACT(NPlainSorter, NiAccumulator);

public:
    void RegisterObjectArray(NiVisibleArray& array) override;

protected:
    NPlainSorter(const char* rigid, const char* skinned); // materials by name
    virtual bool Accepts(const NiRenderObject& geometry, const NiPropertyState& properties) const;

private:
    NiPointer<NiMaterial> rigid, skinned;
};

class NShadowSorter final : public NPlainSorter
{
public:
    NShadowSorter();

private:
    bool Accepts(const NiRenderObject& geometry, const NiPropertyState& properties) const override;
};

// The colour is the geometry's extra data "SILHOUETTE_COLOR"; black without it.
class NSilhouetteSort final : public NPlainSorter
{
public:
    NSilhouetteSort();
};
