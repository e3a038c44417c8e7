// An owning pointer whose class may stay a mere name where it is held and destroyed: it remembers how to delete what it
// was made with. For owners of many classes, whose headers they would otherwise all need.
//
//     Owned<cltMapManager> maps = MakeOwned<cltMapManager>(…);
//     Owned<Shape> shape = MakeOwned<Circle>(…);
#pragma once

#include <memory>
#include <type_traits>
#include <utility>

template <class T>
struct OwnedDeleter
{
    void (*destroy)(T*) = nullptr;

    OwnedDeleter() = default;
    explicit OwnedDeleter(void (*how)(T*)) : destroy(how) {}
    template <class Made>
    requires(std::is_base_of_v<T, Made> && !std::is_same_v<T, Made>) OwnedDeleter(const OwnedDeleter<Made>&)
        : destroy([](T* object) { delete static_cast<Made*>(object); })
    {
    }

    void operator()(T* object) const { destroy(object); }
};

template <class T>
using Owned = std::unique_ptr<T, OwnedDeleter<T>>;

template <class T, class... Args>
Owned<T> MakeOwned(Args&&... args)
{
    return Owned<T>(new T(std::forward<Args>(args)...), OwnedDeleter<T>([](T* object) { delete object; }));
}
