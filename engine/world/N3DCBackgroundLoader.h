// Loads resources on a thread of its own, one after the other, in the order they were asked for. Others see that one is
// ready by its load state.
#pragma once

#include "engine/char3d/N3DCManagerTemplate.h"

#include <condition_variable>
#include <deque>
#include <thread>

class N3DCBackgroundLoader
{
public:
    ~N3DCBackgroundLoader();

    // At once when the type or the switch says so, and always on the loader's own thread: a load that needs another
    // never waits for itself. Answers the state: loading, loaded or failed.
    LoadState LoadOrQueue(N3DCObject& object, const char* path, int32_t loadType);

    bool SetEnabled(bool on); // answers the old value; off waits for the running load
    bool IsEnabled() const { return enabled; }
    size_t GetQueuedCount() const;
    void ClearQueue(); // what waits is given up
    void WaitForAll();

private:
    struct Target
    {
        NiPointer<N3DCObject> object;
        std::string path;
    };
    void Run(std::stop_token stop);

    mutable std::mutex lock;
    std::condition_variable_any changed;
    std::deque<Target> queue;
    std::atomic<bool> enabled = false;
    bool loading = false;
    std::jthread thread; // started with the first load
};

N3DCBackgroundLoader& GetBackgroundLoader();

bool SetBackgroundLoadingEnabled(bool on);
bool IsBackgroundLoadingEnabled();

// Another way of loading for as long as this lives.
class BackgroundLoadingScope
{
public:
    explicit BackgroundLoadingScope(bool on) : before(SetBackgroundLoadingEnabled(on)) {}
    ~BackgroundLoadingScope() { SetBackgroundLoadingEnabled(before); }
    BackgroundLoadingScope(const BackgroundLoadingScope&) = delete;
    BackgroundLoadingScope& operator=(const BackgroundLoadingScope&) = delete;

private:
    bool before;
};
