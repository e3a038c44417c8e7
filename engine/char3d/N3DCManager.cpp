/*
 * Counts the uses of shared resources and sees that each is loaded once, by whichever thread comes
 * first. The manager's lock covers only the table and the counts, while each object's own lock
 * covers its loading. LoadData enters the object as loading before it lets go of the table, so a
 * second caller finds it there.
 */
#include "core/Log.h"
#include "engine/char3d/N3DCManagerTemplate.h"
#include "engine/world/N3DCBackgroundLoader.h"

#include <algorithm>

LoadState N3DCObject::Load(const char* path)
{
    const std::lock_guard guard(lock);
    if (IsLoaded())
        return kLoaded; // somebody could not wait for the queue
    const LoadState result = Do_Load(path);
    // Pairs with the acquire in GetLoadState: a thread that sees kLoaded also sees all that
    // Do_Load wrote.
    state.store(result, std::memory_order_release);
    if (result == kLoadFailed)
        LogError("로딩실패! %s", path);
    return result;
}

std::string N3DCManager::KeyOf(std::string_view path)
{
    std::string key(path.substr(path.find_last_of("\\/") + 1));
    std::transform(key.begin(), key.end(), key.begin(), [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; });
    return key;
}

NiPointer<N3DCObject> N3DCManager::Find(std::string_view name)
{
    const std::lock_guard guard(lock);
    const auto found = objects.find(KeyOf(name));
    return found == objects.end() ? nullptr : found->second;
}

bool N3DCManager::LoadData(const char* path, int32_t loadType)
{
    const std::string key = KeyOf(path);
    NiPointer<N3DCObject> object;
    {
        const std::lock_guard guard(lock);
        NiPointer<N3DCObject>& entry = objects[key];
        if (entry)
        {
            entry->uses++;
            // Only a caller that cannot wait goes on with an object still in the queue, and loads
            // it itself.
            if (loadType != kLoadNow || entry->GetLoadState() != kLoading)
                return true;
        }
        else
        {
            entry = CreateObject();
            entry->name = key;
            entry->uses = 1;
            entry->state = kLoading;
        }
        object = entry;
    }

    // Nobody else waits for the manager while the file is read.
    std::string file(path);
    std::replace(file.begin(), file.end(), '|', '\\');
    if (GetBackgroundLoader().LoadOrQueue(*object, file.c_str(), loadType) != kLoadFailed)
        return true;
    // Gives back the use taken above.
    UnloadData(key);
    return false;
}

void N3DCManager::UnloadData(std::string_view name)
{
    const std::lock_guard guard(lock);
    const auto found = objects.find(KeyOf(name));
    // This drops only the manager's reference; whoever still holds a pointer keeps the object.
    if (found != objects.end() && --found->second->uses <= 0)
        objects.erase(found);
}
