/*
 * Keeps one script machine, runs files on it and calls their functions. RunScript makes the
 * machine when first needed; CallFunction does not, and fails until then. Destroy drops the
 * machine together with the list of scripts already run.
 */
#include "ui/NkSqRat.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "patcher/NPatch.h"
#include "platform/File.h"
#include "platform/TextCoding.h"

#include <utility>

static std::unique_ptr<NkSqRat> instance;

NkSqRat& NkSqRat::Get()
{
    if (!instance)
        instance.reset(new NkSqRat);
    return *instance;
}

void NkSqRat::Destroy() { instance.reset(); }

platform::script::Machine* NkSqRat::Start()
{
    // Set before the attempt, so a start that failed is not tried again.
    if (std::exchange(started, true))
        return machine.get();
    machine = platform::script::MakeMachine([](const char* text) { LogInfo("script: %s", text); });
    if (machine)
        BindScriptClasses(*machine);
    return machine.get();
}

bool NkSqRat::RunScript(const std::u16string& path, bool once)
{
    constexpr size_t max = 1 << 20;
    if (once && run.contains(path))
        return true;
    const auto source = platform::ReadFile(path, max);
    // A file that is rejected gets logged; one that cannot be read fails silently.
    if (source && !IsGenuineFile(path))
    {
        LogWarning("Not run, since neither the installation nor a patch has brought it: %s", path);
        return false;
    }
    if (!source || !Start())
        return false;
    auto encoding = platform::TextEncoding::CodePage;
    const std::string text = ToUtf8(platform::DecodeMarkedText(*source, encoding));
    const bool good = machine->Run(text, ToUtf8(path).c_str());
    // A script that failed is not noted, so it runs again even with once.
    if (good)
        run.insert(path);
    return good;
}

bool NkSqRat::CallFunction(const std::u16string& table, const char* function, platform::script::Arguments arguments)
{
    return machine && machine->Call(ToUtf8(table).c_str(), function, arguments);
}
