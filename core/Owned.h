// An owning pointer whose class may stay a mere name where it is held and destroyed: it remembers how to delete what it
// was made with. For owners of many classes, whose headers they would otherwise all need. Written out, since a hundred
// std::unique_ptr in one header cost each file that includes it half its build time.
//
//     Owned<cltMapManager> maps = MakeOwned<cltMapManager>(…);
//     Owned<Shape> shape = MakeOwned<Circle>(…);
#pragma once

#include <cstddef>
#include <utility>

template <class T>
class Owned
{
public:
    Owned() = default;
    Owned(std::nullptr_t) {}
    Owned(Owned&& other) noexcept : object(other.object), made(other.made), destroy(other.destroy)
    {
        other.object = nullptr;
    }
    template <class Made>
    Owned(Owned<Made>&& other) noexcept : object(other.object), made(other.made), destroy(other.destroy)
    {
        other.object = nullptr;
    }
    Owned& operator=(Owned other) noexcept
    {
        std::swap(object, other.object);
        std::swap(made, other.made);
        std::swap(destroy, other.destroy);
        return *this;
    }
    ~Owned()
    {
        if (object)
            destroy(made);
        object = nullptr;
    }

    void reset() { *this = Owned(); }
    T* get() const { return object; }
    T* operator->() const { return object; }
    T& operator*() const { return *object; }
    explicit operator bool() const { return object; }

private:
    template <class>
    friend class Owned;
    template <class Made, class... Args>
    friend Owned<Made> MakeOwned(Args&&... args);

    T* object = nullptr;
    void* made = nullptr; // the same object as the class that it was made with
    void (*destroy)(void*) = nullptr;
};

template <class T, class... Args>
Owned<T> MakeOwned(Args&&... args)
{
    Owned<T> owned;
    owned.made = owned.object = new T(std::forward<Args>(args)...);
    owned.destroy = [](void* object) { delete static_cast<T*>(object); };
    return owned;
}
