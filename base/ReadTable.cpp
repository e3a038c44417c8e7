/*
 * Logs a failed load, shows a box if there is a caption, and answers false so that readers can
 * return the result directly.
 */
#include "base/ReadTable.h"

#include "core/LogMissing.h"
#include "core/Utf.h"
#include "platform/Prompt.h"

bool ReportTableFault(std::u16string_view path, const TableFault& fault)
{
    if (!fault.caption)
    {
        LogMissing("no table %s", path);
        return false;
    }
    LogError("%s: %s cannot be loaded", fault.caption, path);
    // Without a separator npos + 1 wraps to 0 and the whole path is the name.
    const std::u16string_view file = path.substr(path.find_last_of(u"/\\") + 1);
    platform::ShowPrompt(ToUtf16(fault.caption), fault.text ? ToUtf16(fault.text) : Format(u"LoadFail %s", file));
    return false;
}
