// Owns a share of a counted object. Converts to a plain pointer, which borrows.
#pragma once

#include <functional>
#include <type_traits>
#include <utility>

template <class T>
class NiPointer
{
public:
    NiPointer() = default;
    NiPointer(std::nullptr_t) {}
    // Adds a reference, so a fresh object goes from 0 to 1.
    NiPointer(T* object) : object(object)
    {
        if (object)
            object->IncRefCount();
    }
    NiPointer(const NiPointer& other) : NiPointer(other.object) {}
    // Takes over the other's reference without touching the count.
    NiPointer(NiPointer&& other) noexcept : object(std::exchange(other.object, nullptr)) {}
    template <class U>
    requires std::is_convertible_v<U*, T*> NiPointer(const NiPointer<U>& other) : NiPointer(other.Get()) {}
    // Giving back the last reference deletes the object.
    ~NiPointer()
    {
        if (object)
            object->DecRefCount();
    }
    // The parameter is already a copy or a moved value; after the swap it releases the old object
    // on return. This also makes self-assignment work.
    NiPointer& operator=(NiPointer other) noexcept
    {
        std::swap(object, other.object);
        return *this;
    }

    T* Get() const { return object; }
    operator T*() const { return object; }
    T* operator->() const { return object; }
    T& operator*() const { return *object; }

private:
    T* object = nullptr;
};

template <class T>
struct std::hash<NiPointer<T>>
{
    // Hashes the address, in line with comparing by identity.
    size_t operator()(const NiPointer<T>& pointer) const { return std::hash<T*>()(pointer.Get()); }
};
