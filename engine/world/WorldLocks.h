// Held for as long as they live, by the thread that changes what others may read.
#pragma once

#include <mutex>

class WorldSceneLock
{
public:
    WorldSceneLock();

private:
    std::unique_lock<std::recursive_mutex> lock;
};

class ModelLock
{
public:
    ModelLock();

private:
    std::unique_lock<std::recursive_mutex> lock;
};
