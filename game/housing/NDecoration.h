// A piece of furniture or a cover of floor and wall, in the house that is shown. NDecorationSystem makes and keeps
// them.
#pragma once

#include "game/housing/NDecorationSpec.h"
#include "game/housing/NMethod.h"
#include "scenegraph/NiAVObject.h"

#include <memory>

namespace DECSYS
{
    class NDecorationSpace;
    class NDecorationSystem;
    class NEntity;

    enum class EditorKind
    {
        Placement,
        Paint,
        Running,
        Disable,
    };

    class NDecoration
    {
    public:
        NDecoration(NDecorationSystem& system, const NDecorationSpec& spec);
        virtual ~NDecoration();
        NDecoration(const NDecoration&) = delete;
        NDecoration& operator=(const NDecoration&) = delete;

        virtual EditorKind GetEditorKind() const = 0;
        virtual NiAVObject* GetNode() const = 0;  // null: none yet
        virtual uint32_t GetUniqueId() const = 0; // the number by which a house is stored
        virtual void OnCreated();
        virtual bool AttachToSpace(NDecorationSpace& newSpace); // false: it may not be there
        virtual void DetachFromSpace();

        const NDecorationSpec& GetSpec() const { return spec; }
        NDecorationSpace* GetSpace() const { return space; }
        NEntity* GetEntity() const { return entity.get(); } // null: nobody can use it
        NDecorationSystem& GetSystem() const { return system; }
        bool Accepts(const NDecorationSpace& wanted) const;
        bool Invoke(std::string_view method, const MethodArguments& arguments = {});

        NPropertyList properties;

    protected:
        NDecorationSystem& system;
        const NDecorationSpec& spec;
        NDecorationSpace* space = nullptr;

    private:
        std::unique_ptr<NEntity> entity;
    };
}
