/*
 * Answers writes and the memory query with NOT_BUILT, while GetN3DLog returns one shared object.
 */
#include "core/NotBuilt.h"
#include "engine/world/N3DLog.h"

void N3DLog::Write(std::string_view, std::string_view) { NOT_BUILT("N3DLog::Write"); }
N3DLog& GetN3DLog()
{
    static N3DLog log;
    return log;
}
bool GetVideoMemory(uint32_t&, uint32_t&) { return NOT_BUILT("GetVideoMemory"); }
