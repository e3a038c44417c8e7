/*
 * Runs a load either at once on the caller's thread or through a queue that one worker thread
 * empties. The lock guards queue and loading; changed wakes the worker for new entries and the
 * waiters when a load ends. The worker loads without the lock, so others can queue more meanwhile.
 */
#include "engine/world/N3DCBackgroundLoader.h"

N3DCBackgroundLoader& GetBackgroundLoader()
{
    static N3DCBackgroundLoader loader;
    return loader;
}

bool SetBackgroundLoadingEnabled(bool on) { return GetBackgroundLoader().SetEnabled(on); }

bool IsBackgroundLoadingEnabled() { return GetBackgroundLoader().IsEnabled(); }

// After a stop request the worker still goes on while the queue has entries; with the queue
// emptied first, it ends after the running load, and the thread's destructor joins it.
N3DCBackgroundLoader::~N3DCBackgroundLoader() { ClearQueue(); }

LoadState N3DCBackgroundLoader::LoadOrQueue(N3DCObject& object, const char* path, int32_t loadType)
{
    const bool inBackground = loadType == kLoadInBackground || (loadType == kLoadAsSwitched && enabled);
    if (!inBackground || thread.get_id() == std::this_thread::get_id())
        return object.Load(path);
    const std::lock_guard guard(lock);
    queue.push_back({ &object, path });
    if (!thread.joinable())
        thread = std::jthread([this](std::stop_token stop) { Run(stop); });
    changed.notify_all();
    return kLoading;
}

void N3DCBackgroundLoader::Run(std::stop_token stop)
{
    std::unique_lock guard(lock);
    while (changed.wait(guard, stop, [&] { return !queue.empty(); }))
    {
        Target target = std::move(queue.front());
        queue.pop_front();
        loading = true;
        guard.unlock();
        target.object->Load(target.path.c_str());
        target = {}; // may be the last to hold it
        guard.lock();
        loading = false;
        changed.notify_all();
    }
}

bool N3DCBackgroundLoader::SetEnabled(bool on)
{
    // The worker must not wait here: loading is true during its own load.
    if (!on && thread.get_id() != std::this_thread::get_id())
    {
        std::unique_lock guard(lock);
        changed.wait(guard, [&] { return !loading; });
    }
    return enabled.exchange(on);
}

size_t N3DCBackgroundLoader::GetQueuedCount() const
{
    const std::lock_guard guard(lock);
    // 2 waiting and 1 running give 3.
    return queue.size() + (loading ? 1 : 0);
}

void N3DCBackgroundLoader::ClearQueue()
{
    // Declared before the guard, hence destroyed after the unlock.
    std::deque<Target> dropped; // released outside the lock
    const std::lock_guard guard(lock);
    for (Target& target : queue)
        target.object->state = kLoadFailed;
    dropped.swap(queue);
}

void N3DCBackgroundLoader::WaitForAll()
{
    std::unique_lock guard(lock);
    changed.wait(guard, [&] { return queue.empty() && !loading; });
}
