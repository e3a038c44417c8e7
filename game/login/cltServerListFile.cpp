/*
 * Fills the list of servers with one entry for each row of a table, and later replaces it whole by
 * what the server tells.
 */
#include "game/login/cltServerListFile.h"

#include "base/ReadTable.h"

bool cltServerListFile::LoadServerList()
{
    ServerListEntry entry;
    int32_t flag1, flag2;
    const auto add = [&]
    {
        // Just 1 counts as set; any other number reads as false.
        entry.flag1 = flag1 == 1;
        entry.flag2 = flag2 == 1;
        entries.push_back(entry);
    };
    return ReadTable(
        u"ServerInfo/kor/newKZserverList.ndt", nullptr, add, entry.value1, entry.value2, kSkipCell, flag1, flag2);
}

void cltServerListFile::SetFromServer(const ServerListEntry* records, int32_t count)
{
    fromServer = records != nullptr;
    // Also when nothing arrived: the file's entries do not outlast the first call.
    entries.clear();
    if (records && count > 0)
        entries.assign(records, records + count);
}
