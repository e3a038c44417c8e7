/*
 * Gives the keyword functions of the item tables bodies that look nothing up: a body hands a short
 * description of its task to NOT_BUILT and returns what that yields. The arguments have no names,
 * since none is read, and so no result depends on them.
 */
#include "game/item/ItemKeywords.h"

#include "core/NotBuilt.h"

int32_t FindQualityByName(std::u16string_view) { return NOT_BUILT("find quality by name"); }
int32_t FindGradeKindByName(std::u16string_view) { return NOT_BUILT("find grade kind by name"); }
int32_t FindMapByCode(std::string_view) { return NOT_BUILT("find map by code"); }
int32_t FindUseKindByName(std::u16string_view) { return NOT_BUILT("find use kind by name"); }
int32_t FindProductKitByName(std::u16string_view) { return NOT_BUILT("find product kit by name"); }
int32_t FindChatColorByName(std::u16string_view) { return NOT_BUILT("find chat color by name"); }
// The reference is not written: value keeps what the caller had in it, so the caller must go by
// the returned bool.
bool FindAbilityByName(std::u16string_view, int32_t&) { return NOT_BUILT("find ability by name"); }
int32_t FindTitleKindByName(std::u16string_view) { return NOT_BUILT("find title kind by name"); }
int32_t FindSexByName(std::u16string_view) { return NOT_BUILT("find sex by name"); }
int32_t FindAttackClassByName(std::u16string_view) { return NOT_BUILT("find attack class by name"); }
int32_t FindOptionKindByName(std::u16string_view) { return NOT_BUILT("find option kind by name"); }
const char16_t* FindGradeKindName(int32_t) { return NOT_BUILT("find grade kind name"); }
int32_t FindGradeKindValue(int32_t) { return NOT_BUILT("find grade kind value"); }
const char* FindMapCode(int32_t) { return NOT_BUILT("find map code"); }
int32_t FindMappedValue(int32_t) { return NOT_BUILT("find mapped value"); }
int32_t KindToUseIndex(int32_t) { return NOT_BUILT("kind to use index"); }
bool CallKindHandler(const cltItemInfo*, const void*) { return NOT_BUILT("call kind handler"); }
int32_t ParseUseKind(std::u16string_view, int32_t) { return NOT_BUILT("parse use kind"); }
std::vector<int32_t> ParseNumberList(std::u16string_view) { return NOT_BUILT("parse number list"); }
// Nothing is returned here, so NOT_BUILT stands as a plain statement; the 67 numbers of the array
// stay as the caller left them.
void ParseAbilityList(std::u16string_view, int32_t (&)[67]) { NOT_BUILT("parse ability list"); }
