/*
 * Each lock class has one recursive mutex for the whole program, so a thread may nest locks of the
 * same kind.
 */
#include "engine/world/WorldLocks.h"

static std::recursive_mutex worldSceneMutex, modelMutex;

WorldSceneLock::WorldSceneLock() : lock(worldSceneMutex) {}
ModelLock::ModelLock() : lock(modelMutex) {}
