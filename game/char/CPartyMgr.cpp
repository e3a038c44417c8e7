/*
 * Keeps 1000 party objects, numbered 1 to 1000, in the inherited free list and finds by number one
 * that is marked in use.
 */
#include "game/char/CPartyMgr.h"

#include "game/community/PartyNoticeList.h"

CPartyMgr::CPartyMgr() : CLibListMgr(false), notices(std::make_unique<PartyNoticeList>())
{
    for (int32_t id = 1; id <= 1000; id++)
        free.PushBack(new CPartyObj(id));
}

// Defined here, where PartyNoticeList is complete, as the unique_ptr needs to delete it.
CPartyMgr::~CPartyMgr() = default;

CPartyObj* CPartyMgr::FindPartyObject(int32_t id) const
{
    for (CObj* object = free.GetHead(); object; object = object->GetNext())
        if (auto* party = static_cast<CPartyObj*>(object); party->IsParty(id))
            return party;
    return nullptr;
}
