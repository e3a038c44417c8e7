/*
 * Defines six GMCommandTable methods as NOT_BUILT calls that read no argument. GMCommandTable.cpp
 * defines the same methods, so a program can link only one of the two.
 */
#include "game/char/GMCommandTable.h"

#include "core/NotBuilt.h"

int32_t GMCommandTable::FindCommand(std::u16string_view) const { return NOT_BUILT("find command"); }
int32_t GMCommandTable::GetRequiredLevel(std::u16string_view) const { return NOT_BUILT("get required level"); }
int32_t GMCommandTable::GetLevelOfName(std::u16string_view) { return NOT_BUILT("get level of name"); }
uint32_t GMCommandTable::ParseLevelMask(std::u16string_view) { return NOT_BUILT("parse level mask"); }
void GMCommandTable::FormatLevelList(uint32_t, char16_t*, size_t) { NOT_BUILT("format level list"); }
bool GMCommandTable::MakeHelpText(std::u16string_view, char16_t*, size_t) const { return NOT_BUILT("make help text"); }
