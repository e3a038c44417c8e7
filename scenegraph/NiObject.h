// The base of all kinds that have a type record: scene objects, properties, streams, controllers and the program's own.
//
//     class NWaterNode : public NiNode
//     {
//         NI_OBJECT(NWaterNode, NiNode);
//     public: …
//
//     if (auto* node = NiCast<NiNode>(object)) …
//
// NI_OBJECT is for kinds that can be made and copied, NI_ABSTRACT for the others. The class's name is also the kind's
// name in model files.
#pragma once

#include "scenegraph/NiPointer.h"
#include "scenegraph/NiRefObject.h"

#include <memory>
#include <unordered_map>
#include <vector>

class NiArchive;
class NiCloningProcess;
class NiLinkMap;

struct NiType
{
    const char* name;
    const NiType* base;

    bool IsKindOf(const NiType& other) const
    {
        for (const NiType* type = this; type; type = type->base)
            if (type == &other)
                return true;
        return false;
    }
};

#define NI_ABSTRACT(Class, Base)                                                                                       \
public:                                                                                                                \
    using Super = Base;                                                                                                \
    static constexpr NiType kType{ #Class, &Base::kType };                                                             \
    const NiType& GetType() const override { return kType; }                                                           \
                                                                                                                       \
private:

#define NI_OBJECT(Class, Base)                                                                                         \
    NI_ABSTRACT(Class, Base)                                                                                           \
protected:                                                                                                             \
    NiObject* CreateCopy() const override { return new Class(*this); }                                                 \
                                                                                                                       \
private:

class NiObject : public NiRefObject
{
public:
    static constexpr NiType kType{ "NiObject", nullptr };
    virtual const NiType& GetType() const { return kType; }

    // A copy of the object with all it owns; what it only points at is shared.
    NiPointer<NiObject> Clone() const;

    // The fields of a kind, in file order: one description for reading and for writing (NiArchive.h).
    virtual void Stream(NiArchive&) {}
    // After a file's objects have all been read: set what was not stored.
    virtual void OnLoaded() {}

protected:
    friend class NiCloningProcess;
    friend class NiStreamReader;

    // First pass: a plain copy, which still shares everything. Null: this kind is shared, never copied.
    virtual NiObject* CreateCopy() const { return nullptr; }
    // Called on the copy: replaces what it owns by clones.
    virtual void CloneParts(NiCloningProcess&) {}
    // Second pass, on every copy: hands over each pointer to something that the object does not own, so that it can be
    // re-aimed at what was cloned along. Reading a file uses it too.
    virtual void RedirectLinks(NiLinkMap&) {}
};

class NiLinkMap
{
public:
    template <class T>
    void operator()(T*& link)
    {
        if (link)
            link = static_cast<T*>(Redirect(link));
    }

protected:
    ~NiLinkMap() = default;
    virtual NiObject* Redirect(NiObject* object) = 0;
};

// One run of cloning: an object met twice is cloned once, and the clones can be asked for afterwards.
class NiCloningProcess : private NiLinkMap
{
public:
    ~NiCloningProcess() { Finish(); }

    template <class T>
    NiPointer<T> Clone(const T* source)
    {
        return static_cast<T*>(CloneObject(source));
    }
    template <class T>
    NiPointer<T> Clone(const NiPointer<T>& source)
    {
        return Clone(source.Get());
    }
    // The clone of an object, null when it was not cloned.
    template <class T>
    T* Find(const T* source) const
    {
        return static_cast<T*>(FindObject(source));
    }
    void Finish(); // the second pass; runs by itself at the end of the process's life

private:
    NiObject* CloneObject(const NiObject* source);
    NiObject* FindObject(const NiObject* source) const;
    NiObject* Redirect(NiObject* object) override;

    std::unordered_map<const NiObject*, NiPointer<NiObject>> clones;
    std::vector<NiObject*> unlinked;
};

template <class T, class U>
auto* NiCast(U* object)
{
    using Target = std::conditional_t<std::is_const_v<U>, const T, T>;
    return object && object->GetType().IsKindOf(T::kType) ? static_cast<Target*>(object) : nullptr;
}
template <class T, class U>
T* NiCast(const NiPointer<U>& object)
{
    return NiCast<T>(object.Get());
}

template <class T>
NiPointer<T> NiClone(const T* source)
{
    return source ? static_cast<T*>(source->Clone().Get()) : nullptr;
}
