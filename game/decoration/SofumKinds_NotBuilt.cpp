/*
 * Defines the lookups for kinds of furniture without looking anything up: each ignores its
 * arguments, hands its name to NOT_BUILT and returns what that yields as its own type.
 */
#include "core/NotBuilt.h"
#include "game/decoration/SofumKinds.h"

const SofumKind* FindListEntryById(int32_t) { return NOT_BUILT("FindListEntryById"); }
const SofumKind* FindSofumKindByItem(int32_t, int32_t) { return NOT_BUILT("FindSofumKindByItem"); }
int32_t GetSofumItem(int32_t) { return NOT_BUILT("GetSofumItem"); }
const char16_t* GetSofumSpaceText(int32_t) { return NOT_BUILT("GetSofumSpaceText"); }
const char16_t* GetSofumStyleText(int32_t) { return NOT_BUILT("GetSofumStyleText"); }
bool IsRepairKindItem(const cltItem&) { return NOT_BUILT("IsRepairKindItem"); }
