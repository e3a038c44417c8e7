// The properties that one mesh draws with, one of each kind. What nobody set has its default: opaque, lit, depth
// tested.
#pragma once

#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiFogProperty.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiShadeProperty.h"
#include "scenegraph/NiSpecularProperty.h"
#include "scenegraph/NiStencilProperty.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiVertexColorProperty.h"
#include "scenegraph/NiWireframeProperty.h"
#include "scenegraph/NiZBufferProperty.h"

#include <array>

// A table indexed by kind; each slot holds a counted reference, so a state keeps its properties
// alive.
class NiPropertyState : public NiRefObject
{
public:
    template <class T>
    T* Get() const
    {
        // The unchecked cast is right because Set files a property under its own GetKind, which
        // must agree with T::kKind. An unfilled slot gives null.
        return static_cast<T*>(properties[size_t(T::kKind)].Get());
    }
    NiAlphaProperty* GetAlpha() const { return Get<NiAlphaProperty>(); }
    NiFogProperty* GetFog() const { return Get<NiFogProperty>(); }
    NiMaterialProperty* GetMaterial() const { return Get<NiMaterialProperty>(); }
    NiSpecularProperty* GetSpecular() const { return Get<NiSpecularProperty>(); }
    NiStencilProperty* GetStencil() const { return Get<NiStencilProperty>(); }
    NiVertexColorProperty* GetVertexColor() const { return Get<NiVertexColorProperty>(); }
    NiWireframeProperty* GetWireframe() const { return Get<NiWireframeProperty>(); }
    NiZBufferProperty* GetZBuffer() const { return Get<NiZBufferProperty>(); }
    NiTexturingProperty* GetTexturing() const { return Get<NiTexturingProperty>(); } // null when there is none

    // Replaces an earlier property of the same kind and releases it. The property must not be
    // null, since its kind is asked first.
    void Set(NiProperty* property) { properties[size_t(property->GetKind())] = property; }

    // One object for all callers: changing a property in it changes the default everywhere.
    static const NiPointer<NiPropertyState>& GetDefault();

private:
    // Count comes last in the enum, so a new kind placed before it gets its slot automatically.
    std::array<NiPointer<NiProperty>, size_t(NiPropertyKind::Count)> properties;
};
