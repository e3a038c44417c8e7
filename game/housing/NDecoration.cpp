/*
 * Holds what furniture and covers share: cloned properties, the link to a surface, and the calling
 * of methods by name. A decoration and its space point at each other, so AttachToSpace and
 * DetachFromSpace change both sides together. The destructor detaches too, which keeps a dead
 * decoration out of the list of its space.
 */
#include "game/housing/NDecoration.h"

#include "game/housing/NDecorationSpace.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/NEntity.h"

#include <algorithm>

namespace DECSYS
{
    NDecoration::NDecoration(NDecorationSystem& system, const NDecorationSpec& spec) : system(system), spec(spec)
    {
        for (const auto& property : spec.properties)
            properties.Add(property->Clone());
    }

    NDecoration::~NDecoration() { NDecoration::DetachFromSpace(); }

    void NDecoration::OnCreated()
    {
        if (!spec.behaviors.empty())
            entity = std::make_unique<NEntity>(*this);
    }

    bool NDecoration::Accepts(const NDecorationSpace& wanted) const { return wanted.CanCarry(spec.spaces, spec.zones); }

    bool NDecoration::AttachToSpace(NDecorationSpace& newSpace)
    {
        if (!Accepts(newSpace))
            return false;
        // Attaching again to the same space skips the detaching, and LinkDecoration then leaves
        // the decoration at its old place in the list.
        if (space != &newSpace)
            NDecoration::DetachFromSpace();
        space = &newSpace;
        newSpace.LinkDecoration(*this);
        return true;
    }

    void NDecoration::DetachFromSpace()
    {
        if (space)
            space->UnlinkDecoration(*this);
        space = nullptr;
    }

    bool NDecoration::Invoke(std::string_view method, const MethodArguments& arguments)
    {
        const NMethod* const known = FindMethod(method);
        return known && std::ranges::find(spec.methods, known) != spec.methods.end() && known->invoke(*this, arguments);
    }
}
