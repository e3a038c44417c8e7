// The look of a mesh: picks the programs and passes that draw it. One instance a name, kept in a registry for the life
// of the process; a material registers itself when it is made.
#pragma once

#include "scenegraph/NiFixedString.h"
#include "scenegraph/NiObject.h"

class NiMesh;
class NiRenderer;
struct NiRenderPasses;

class NiMaterial : public NiObject
{
    NI_ABSTRACT(NiMaterial, NiObject);

public:
    const NiFixedString& GetName() const { return name; }

    static NiMaterial* GetMaterial(const NiFixedString& name); // null for an unknown name

    // What to draw the mesh with now; null when this material cannot, and the standard look takes its place.
    virtual const NiRenderPasses* GetPasses(NiMesh& mesh, const NiRenderer& renderer) = 0;

protected:
    explicit NiMaterial(const NiFixedString& name);

private:
    NiFixedString name;
};
