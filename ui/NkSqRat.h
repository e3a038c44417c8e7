// Runs the game's scripts: dialogs and cut scenes whose behaviour stands in files.
#pragma once

#include "platform/Script.h"

#include <set>

class NkSqRat
{
public:
    static NkSqRat& Get(); // the one machine; it starts with the first script
    static void Destroy();

    bool RunScript(const std::u16string& path, bool once);
    // The compiled form is not read: it would be run unchecked.
    bool LoadScript(const std::u16string& source, bool once) { return RunScript(source, once); }
    // False: there is none, or it has failed.
    bool CallFunction(const std::u16string& table, const char* function, platform::script::Arguments arguments);

private:
    NkSqRat() = default;
    platform::script::Machine* Start();

    std::unique_ptr<platform::script::Machine> machine; // since the first script
    bool started = false;
    std::set<std::u16string> run;
};

void BindScriptClasses(platform::script::Machine& machine);
