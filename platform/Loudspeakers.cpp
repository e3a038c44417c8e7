#include "platform/Loudspeakers.h"

#include "core/Format.h"
#include "platform/File.h"
#include "platform/Paths.h"

#include <cstdlib>

// The library takes a real device's channels from its configuration alone, which it reads with the first call.
void platform::ChooseLoudspeakers(std::string_view kind)
{
    constexpr char variable[] = "ALSOFT_CONF";
    constexpr char16_t path[] = u"Config\\alsoft.conf";
    if (std::getenv(variable))
        return;
    MakeFolders(u"Config");
    if (WriteFile(path, Format("channels = %s\n", kind)))
        setenv(variable, FindPath(path).c_str(), 1);
}
