#include "platform/Script.h"

#include "core/Log.h"

#include <dlfcn.h>

#include <filesystem>

namespace platform::script
{
    std::unique_ptr<Machine> MakeMachine(Print print)
    {
        // Beside the program, or in the folder above it; it stays loaded.
        std::error_code error;
        const auto folder = std::filesystem::read_symlink("/proc/self/exe", error).parent_path();
        void* module = nullptr;
        for (const auto& place : { folder, folder.parent_path() })
            if (const auto path = place / "kestrovia-script.so"; !module && std::filesystem::exists(path, error))
                module = dlopen(path.c_str(), RTLD_NOW | RTLD_LOCAL);
        const auto make = module ? reinterpret_cast<Machine* (*)(Print)>(dlsym(module, "MakeScriptMachine")) : nullptr;
        if (!make)
        {
            const char* const reason = dlerror();
            LogWarning("Scripts do not run: %s", reason ? reason : "kestrovia-script.so is missing");
        }
        return std::unique_ptr<Machine>(make ? make(print) : nullptr);
    }
}
