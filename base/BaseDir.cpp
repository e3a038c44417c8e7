/*
 * Keeps one base folder in two encodings and resolves relative names against it. SetBaseDirW
 * writes both copies together, and the other setter, start-up and shutdown go through it, so the
 * two stay in step. The narrow resolver converts to UTF-16, uses the same Resolve and converts
 * back.
 */
#include "base/BaseDir.h"

#include "core/Format.h"
#include "platform/CodePage.h"
#include "platform/Paths.h"

#include <algorithm>
#include <string>

static std::u16string baseDir(platform::kRootPath);
static std::string baseDirA;

bool InitPathSystem()
{
    const std::u16string_view module = platform::kModulePath;
    // Without a backslash rfind gives npos, and the whole module path is taken.
    SetBaseDirW(std::u16string(module.substr(0, module.rfind(u'\\'))).c_str());
    return true;
}

void ShutdownPathSystem() { SetBaseDirW(u""); }

const char* GetBaseDirA() { return baseDirA.c_str(); }
const char16_t* GetBaseDirW() { return baseDir.c_str(); }

void SetBaseDirA(const char* folder) { SetBaseDirW(platform::FromCodePage(folder).c_str()); }

void SetBaseDirW(const char16_t* folder)
{
    baseDir = std::u16string_view(folder).substr(0, platform::kMaxPath - 1);
    baseDirA = platform::ToCodePage(baseDir);
}

static std::u16string Resolve(std::u16string_view name)
{
    std::u16string_view folder = baseDir;
    if (name.starts_with(u"..\\"))
    {
        // Each leading "..\" costs the base one folder: from "C:\Game\Bin", "..\..\x" gives
        // "C:\x". When no backslash is left in the base, the remaining "..\" stays in the name.
        for (size_t separator; name.starts_with(u"..\\") && (separator = folder.rfind(u'\\')) != folder.npos;)
        {
            folder = folder.substr(0, separator);
            name.remove_prefix(3);
        }
    }
    else if (name.starts_with(u".\\"))
        name.remove_prefix(2);
    else if (name.starts_with(u'\\'))
        name.remove_prefix(1);
    return Format(u"%s\\%s", folder, name).substr(0, platform::kMaxPath - 1);
}

bool ResolvePathA(const char* name, char* out, int32_t size)
{
    if (!name || !out || size <= 0)
        return false;
    CopyText(out, size_t(size), platform::ToCodePage(Resolve(platform::FromCodePage(name))));
    return true;
}

bool ResolvePathW(const char16_t* name, char16_t* out, int32_t size)
{
    if (!name || !out || size <= 0)
        return false;
    CopyText(out, size_t(size), Resolve(name));
    return true;
}
