/*
 * Gives the cltDAVCharInfo lookups bodies that pass a label to NOT_BUILT and return its result as
 * a count, a byte, a bool or a pointer. Turn handling is inline in the header and does not pass
 * through here.
 */
#include "client/managers/cltDAVCharInfo.h"

#include "core/NotBuilt.h"

bool cltDAVCharInfo::LoadData() { return NOT_BUILT("load data"); }

int32_t cltDAVCharInfo::GetGeneralCount() const { return NOT_BUILT("get general count"); }

int32_t cltDAVCharInfo::GetClassCount() const { return NOT_BUILT("get class count"); }

// RosterEntry is nested, so the return type has to name the class.
const cltDAVCharInfo::RosterEntry* cltDAVCharInfo::GetGeneralRosterEntry(int32_t) const
{
    return NOT_BUILT("get general roster entry");
}

const cltDAVCharInfo::RosterEntry* cltDAVCharInfo::GetClassRosterEntry(int32_t) const
{
    return NOT_BUILT("get class roster entry");
}

const cltDAVCharInfo::SkillSet* cltDAVCharInfo::GetSkillSet(int32_t) const { return NOT_BUILT("get skill set"); }

int32_t cltDAVCharInfo::GetMaximum(int32_t) const { return NOT_BUILT("get maximum"); }

const cltDAVCharInfo::Equipment* cltDAVCharInfo::GetEquipment(int32_t) const { return NOT_BUILT("get equipment"); }

// Takes the pointer type that GetEquipment returns, without reading it.
int32_t cltDAVCharInfo::GetItemValue(const Equipment*, int32_t) const { return NOT_BUILT("get item value"); }

uint8_t cltDAVCharInfo::GetItemByte(const Equipment*, int32_t) const { return NOT_BUILT("get item byte"); }

// The five values of the caller's array are left as they were.
bool cltDAVCharInfo::GetDefaultLook(int32_t, int16_t (&)[5]) const { return NOT_BUILT("get default look"); }

void cltDAVCharInfo::SetTierImage(CDUIControl*, uint8_t) const { NOT_BUILT("set tier image"); }

void cltDAVCharInfo::ClearSelection() { NOT_BUILT("clear selection"); }
