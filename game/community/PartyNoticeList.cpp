/*
 * Stores notices by place and keeps a separate count of the valid ones. Set leaves that count
 * alone, so Recount must follow before GetCount and Contains reflect new entries.
 */
#include "game/community/PartyNoticeList.h"

#include <algorithm>

void PartyNoticeList::Reset() { *this = {}; }

bool PartyNoticeList::Set(int32_t place, const PartyNoticeEntry& entry)
{
    // The cast turns a negative place into a huge one, so one comparison rejects both ends.
    if (uint32_t(place) >= entries.size())
        return false;
    entries[size_t(place)] = entry;
    return true;
}

void PartyNoticeList::Recount() { count = int32_t(std::ranges::count_if(entries, &PartyNoticeEntry::IsValid)); }

bool PartyNoticeList::Contains(int32_t id) const
{
    return count > 0 && std::ranges::count(entries, int16_t(id), &PartyNoticeEntry::id) > 0;
}
