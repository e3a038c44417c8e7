// The root of everything that is shared by counting. A new object has no references; the last one given back deletes
// it. Main thread, loaders and workers share objects, so the count is atomic. NiPointer does the counting.
#pragma once

#include <atomic>
#include <cstdint>

class NiRefObject
{
public:
    NiRefObject() = default;
    NiRefObject(const NiRefObject&) {} // references point at one object, not at its copies
    NiRefObject& operator=(const NiRefObject&) { return *this; }

    void IncRefCount() const { refCount.fetch_add(1, std::memory_order_relaxed); }
    void DecRefCount() const
    {
        if (refCount.fetch_sub(1, std::memory_order_acq_rel) == 1)
            const_cast<NiRefObject*>(this)->DeleteThis();
    }
    uint32_t GetRefCount() const { return refCount.load(std::memory_order_relaxed); }

protected:
    virtual ~NiRefObject() = default;
    virtual void DeleteThis() { delete this; }

private:
    mutable std::atomic<uint32_t> refCount = 0;
};
