#include "game/community/PartyNoticeList.h"

#include "game/common/Texts.h"

#include <algorithm>

void PartyNoticeList::Reset() { *this = {}; }

bool PartyNoticeList::Set(int32_t place, const PartyNoticeEntry& entry)
{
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

static const char16_t* KindText(int32_t kind, int32_t first)
{
    return kind >= 0 && kind < 3 ? GetText_Interface(first + kind) : nullptr;
}

const char16_t* GetKindTitleText(int32_t kind) { return KindText(kind, 405); }

const char16_t* GetKindDescriptionText(int32_t kind) { return KindText(kind, 408); }
