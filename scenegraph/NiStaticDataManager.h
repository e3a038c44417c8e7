// Starts and ends the modules of the engine in the order of their dependencies.
#pragma once

#include <string_view>

class NiStaticDataManager
{
public:
    using Hook = void (*)();

    // Names of other modules, divided by blanks. A second registration of a name is ignored; a module that comes after
    // Init starts at once.
    static void AddLibrary(std::string_view name, std::string_view dependencies, Hook init, Hook shutdown);
    static void Init();
    static void Shutdown(); // in the reverse order
};
