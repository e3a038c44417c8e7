#include "platform/Loudspeakers.h"

#include "core/Format.h"
#include "platform/File.h"
#include "platform/Paths.h"

#include <cstdlib>
#include <string>

// The library takes a real device's channels from its configuration alone, which it reads with the first call.
void platform::ChooseLoudspeakers(std::string_view kind)
{
    constexpr char variable[] = "ALSOFT_CONF";
    constexpr char16_t path[] = u"Config\\alsoft.conf";
    if (std::getenv(variable))
        return;
    // Else the game falls silent when its headphones are unplugged, and cannot be sent to others.
    const std::string follows = "[pulse]\nallow-moves = true\n";
    MakeFolders(u"Config");
    if (WriteFile(path, (kind.empty() ? std::string() : Format("channels = %s\n", kind)) + follows))
        setenv(variable, FindPath(path).c_str(), 1);
}
