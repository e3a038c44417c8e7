/*
 * Clones objects in two passes: CloneObject copies an object and has it clone its parts, and
 * Finish then re-aims the copies' remaining links at whatever was cloned along.
 */
#include "scenegraph/NiObject.h"

NiPointer<NiObject> NiObject::Clone() const
{
    NiCloningProcess cloning;
    return cloning.Clone(this);
}

NiObject* NiCloningProcess::CloneObject(const NiObject* source)
{
    if (!source)
        return nullptr;
    if (NiObject* clone = FindObject(source))
        return clone;
    NiObject* copy = source->CreateCopy();
    if (!copy)
        return const_cast<NiObject*>(source); // a kind that all share
    // Entered before its parts are cloned, so that a part leading back here finds this copy
    // instead of starting another.
    clones[source] = copy;
    copy->CloneParts(*this);
    unlinked.push_back(copy);
    return copy;
}

NiObject* NiCloningProcess::FindObject(const NiObject* source) const
{
    const auto found = clones.find(source);
    return found == clones.end() ? nullptr : found->second.Get();
}

NiObject* NiCloningProcess::Redirect(NiObject* object)
{
    NiObject* clone = FindObject(object);
    return clone ? clone : object;
}

void NiCloningProcess::Finish()
{
    for (NiObject* copy : std::exchange(unlinked, {}))
        copy->RedirectLinks(*this);
}
