/*
 * Defines the table's lookups, Load and ParseStatusBehaviour as bare calls to NOT_BUILT, whose
 * result they return. cltStatusPictureTable.cpp defines the same functions, so one program can
 * link only one of the two.
 */
#include "game/char/cltStatusPictureTable.h"

#include "core/NotBuilt.h"

bool cltStatusPictureTable::Load() { return NOT_BUILT("load"); }
int32_t cltStatusPictureTable::FindStatusEntriesByFlags(const StatusFlags&, const StatusPicture**, int32_t) const
{
    return NOT_BUILT("find status entries by flags");
}
StatusFlags cltStatusPictureTable::FindMask(const char16_t*) const { return NOT_BUILT("find mask"); }
int32_t cltStatusPictureTable::FindIndex(const StatusFlags&) const { return NOT_BUILT("find index"); }
const char16_t* cltStatusPictureTable::GetText(const StatusFlags&) const { return NOT_BUILT("get text"); }
uint32_t ParseStatusBehaviour(std::u16string_view) { return NOT_BUILT("parse status behaviour"); }
