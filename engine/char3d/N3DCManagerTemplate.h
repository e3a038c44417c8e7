// A store of character data of one kind (actors, items, effects, texturings, presets), read on first request and
// counted.
#pragma once

#include <cstdint>

enum LoadType : int32_t
{
    kLoadAsSwitched, // in the background, when that is on
    kLoadInBackground,
    kLoadNow,
};

template <class T>
class N3DCManagerTemplate
{
public:
    virtual ~N3DCManagerTemplate() = default;
    virtual bool LoadData(const char* path, int32_t loadType) = 0;
    virtual void UnloadData(const char* path) = 0;
    virtual T* FindData(const char* path) = 0;
};
