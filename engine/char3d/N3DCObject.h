// A resource that many share: a model, a texture set, a preset, an atmosphere. Managers hold them by file name
// (N3DCManagerTemplate.h); a loader's thread may fill them.
#pragma once

#include "scenegraph/NiRefObject.h"

#include <atomic>
#include <mutex>
#include <string>

enum LoadState : int32_t
{
    kNotLoaded,
    kLoading, // waits for the loader
    kLoaded,
    kLoadFailed,
};

class N3DCObject : public NiRefObject
{
public:
    int32_t GetLoadState() const { return state.load(std::memory_order_acquire); }
    bool IsLoaded() const { return GetLoadState() == kLoaded; }
    const std::string& GetName() const { return name; }
    std::recursive_mutex& GetLock() { return lock; } // held while it loads

protected:
    virtual LoadState Do_Load(const char* path) = 0; // on any thread

private:
    friend class N3DCManager;
    friend class N3DCBackgroundLoader;
    LoadState Load(const char* path);

    std::recursive_mutex lock;
    std::string name;
    std::atomic<int32_t> state = kNotLoaded;
    int32_t uses = 0; // under the manager's lock
};
