// Holds the resources of one kind by file name, without folder and in small letters. Each successful LoadData is a use
// that wants an UnloadData; with the last use the manager lets go. Any thread.
//
//     if (actors.LoadData("NChar3D\\Char\\Hero\\Hero", kLoadAsSwitched))
//         data = actors.FindData("Hero");
#pragma once

#include "engine/char3d/N3DCObject.h"
#include "scenegraph/NiPointer.h"

#include <string_view>
#include <unordered_map>

enum LoadType : int32_t
{
    kLoadAsSwitched, // in the background, when that is on
    kLoadInBackground,
    kLoadNow,
};

class N3DCManager : public NiRefObject
{
public:
    // False when a load at once failed. A resource that is known already counts as loaded, whatever came of it.
    bool LoadData(const char* path, int32_t loadType);
    void UnloadData(std::string_view name);

    static std::string KeyOf(std::string_view path);

protected:
    virtual N3DCObject* CreateObject() = 0;
    NiPointer<N3DCObject> Find(std::string_view name);

private:
    std::recursive_mutex lock;
    std::unordered_map<std::string, NiPointer<N3DCObject>> objects;
};

template <class T>
class N3DCManagerTemplate : public N3DCManager
{
public:
    NiPointer<T> FindData(std::string_view name) { return static_cast<T*>(Find(name).Get()); } // null: unknown

protected:
    N3DCObject* CreateObject() override { return new T; }
};
