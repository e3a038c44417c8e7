/*
 * Defines the FavoritePlaceList members by passing a short label to NOT_BUILT and, where a value
 * is due, returning what it yields as int32_t or bool. Parameters stay unnamed because none of
 * them is read.
 */
#include "client/managers/FavoritePlaceList.h"

#include "core/NotBuilt.h"

int32_t FavoritePlaceList::GetState(int32_t) const { return NOT_BUILT("get state"); }

int32_t FavoritePlaceList::GetMap(int32_t) const { return NOT_BUILT("get map"); }

bool FavoritePlaceList::GetPosition(int32_t, int32_t&, int32_t&) const { return NOT_BUILT("get position"); }

// The reference to an array fixes the buffer at 51 elements, so a caller with another size does
// not compile.
bool FavoritePlaceList::GetName(int32_t, char16_t (&)[51]) const { return NOT_BUILT("get name"); }

void FavoritePlaceList::SetName(int32_t, const char16_t*) { NOT_BUILT("set name"); }

void FavoritePlaceList::Set(int32_t, const Place&) { NOT_BUILT("set"); }

void FavoritePlaceList::Clear(int32_t) { NOT_BUILT("clear"); }

bool FavoritePlaceList::GetLevels(int32_t, int32_t&, int32_t&) const { return NOT_BUILT("get levels"); }

bool FavoritePlaceList::GetMapNames(int32_t, char16_t*, char16_t*, int32_t) const { return NOT_BUILT("get map names"); }

void FavoritePlaceList::MakeDefaultName(int32_t, int32_t, int32_t, char16_t (&)[51]) { NOT_BUILT("make default name"); }

void FavoritePlaceList::RefreshPage() { NOT_BUILT("refresh page"); }
