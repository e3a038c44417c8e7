/*
 * Keeps a list of named modules and runs their init hooks by a depth-first walk, so that a
 * module's dependencies are started before it. Each module is noted in a second list once its hook
 * has run, and Shutdown empties that list from the back.
 */
#include "scenegraph/NiStaticDataManager.h"

#include <algorithm>
#include <string>
#include <vector>

namespace
{
    struct Module
    {
        std::string name, dependencies;
        NiStaticDataManager::Hook init, shutdown;
        bool running = false;
    };
    std::vector<Module>& Modules()
    {
        static std::vector<Module> modules; // libraries register before main too
        return modules;
    }
    std::vector<size_t> started; // in order
    bool initialised = false;

    void Start(size_t index)
    {
        if (Modules()[index].running)
            return;
        Modules()[index].running = true; // set first: modules that need each other start as they come
        // The added blank ends the last name, so that the loop finds it too. Modules are indexed
        // afresh each time, since a hook may register another one and move the list's storage. A
        // name that nobody registered is passed over.
        const std::string dependencies = Modules()[index].dependencies + ' ';
        for (size_t from = 0, to; (to = dependencies.find(' ', from)) != std::string::npos; from = to + 1)
        {
            const std::string_view name = std::string_view(dependencies).substr(from, to - from);
            for (size_t i = 0; i < Modules().size(); i++)
                if (Modules()[i].name == name)
                    Start(i);
        }
        if (const auto init = Modules()[index].init)
            init();
        started.push_back(index);
    }
}

void NiStaticDataManager::AddLibrary(std::string_view name, std::string_view dependencies, Hook init, Hook shutdown)
{
    auto& modules = Modules();
    if (std::any_of(modules.begin(), modules.end(), [&](const Module& module) { return module.name == name; }))
        return;
    modules.push_back({ std::string(name), std::string(dependencies), init, shutdown });
    if (initialised)
        Start(modules.size() - 1);
}

void NiStaticDataManager::Init()
{
    initialised = true;
    for (size_t i = 0; i < Modules().size(); i++)
        Start(i);
}

void NiStaticDataManager::Shutdown()
{
    for (; !started.empty(); started.pop_back())
    {
        Module& module = Modules()[started.back()];
        // Lets a later Init start the module again.
        module.running = false;
        if (module.shutdown)
            module.shutdown();
    }
    initialised = false;
}
