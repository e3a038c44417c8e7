/*
 * Keeps the list of worlds taken from server messages and hands out copies of its records. Load
 * replaces the list, UpdateStatus overwrites only the status words in it, and the getters index or
 * search it. One lock guards every access to the list, and messages are unpacked before it is
 * taken, which keeps the locked part short.
 */
#include "game/world/cltServerList.h"

#include "net/FrontMsg.h"

#include <algorithm>
#include <array>

// Both messages begin with how many records follow.
template <class Record>
static MsgRecords<Record> Counted(const FrontMsg& msg)
{
    const auto count = msg.Body<std::array<uint8_t, 2>>();
    // The count stands low byte first: the bytes 44 and 1 give 44 | 1 << 8, which is 300. The
    // records start at offset 2, right behind it. A message too short for the count yields no
    // records.
    return count ? msg.Records<Record>(2, (*count)[0] | (*count)[1] << 8) : MsgRecords<Record>();
}

void cltServerList::Load(const FrontMsg& msg)
{
    const auto records = Counted<WorldRecord>(msg);
    const std::lock_guard guard(lock);
    worlds.assign(records.begin(), records.end());
    if (worlds.size() > kMaxWorlds)
        worlds.resize(kMaxWorlds);
}

void cltServerList::UpdateStatus(const FrontMsg& msg)
{
    const auto states = Counted<std::array<int32_t, 3>>(msg);
    const std::lock_guard guard(lock);
    // A state carries no world id, so state i belongs to worlds[i]. The smaller size bounds the
    // loop when message and list differ in length, and worlds beyond it keep their old status.
    for (size_t i = 0; i < std::min(worlds.size(), states.size()); ++i)
        std::copy_n(states[i].begin(), 3, worlds[i].statusWords);
}

void cltServerList::Clear()
{
    const std::lock_guard guard(lock);
    worlds.clear();
}

int32_t cltServerList::GetCount() const
{
    const std::lock_guard guard(lock);
    return int32_t(worlds.size());
}

bool cltServerList::GetRecord(int32_t number, WorldRecord& out) const
{
    const std::lock_guard guard(lock);
    // With 3 worlds, number 3 reads worlds[2], while 0 and 4 return false and leave out untouched.
    if (number < 1 || number > int32_t(worlds.size()))
        return false;
    out = worlds[size_t(number - 1)];
    return true;
}

bool cltServerList::FindServer(int32_t worldId, WorldRecord& out) const
{
    const std::lock_guard guard(lock);
    const auto found =
        std::find_if(worlds.begin(), worlds.end(), [=](const auto& world) { return world.id == worldId; });
    if (found == worlds.end())
        return false;
    out = *found;
    return true;
}
