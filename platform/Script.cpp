/*
 * Loads the script machine's module at run time and lets the function it exports make the machine;
 * on failure it logs the reason and answers null.
 */
#include "platform/Script.h"

#include "core/Log.h"

#include <dlfcn.h>

#include <filesystem>

namespace platform::script
{
    std::unique_ptr<Machine> MakeMachine(Print print)
    {
        // Beside the program and nowhere else: others may write to the folder above it. It stays loaded.
        std::error_code error;
        const auto path =
            std::filesystem::read_symlink("/proc/self/exe", error).replace_filename("kestrovia-script.so");
        void* const module =
            std::filesystem::exists(path, error) ? dlopen(path.c_str(), RTLD_NOW | RTLD_LOCAL) : nullptr;
        const auto make = module ? reinterpret_cast<Machine* (*)(Print)>(dlsym(module, "MakeScriptMachine")) : nullptr;
        if (!make)
        {
            // Null when no loading was tried because the file does not exist: then dlerror has
            // nothing to tell.
            const char* const reason = dlerror();
            LogWarning("Scripts do not run: %s", reason ? reason : "kestrovia-script.so is missing");
        }
        return std::unique_ptr<Machine>(make ? make(print) : nullptr);
    }
}
