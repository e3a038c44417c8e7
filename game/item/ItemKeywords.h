// The keywords of the item tables and the numbers they stand for. The numbers are stored in item records and exchanged
// with the server.
#pragma once

#include "game/item/ItemClass.h"

#include <cstdint>
#include <string_view>
#include <vector>

class cltItemInfo;

int32_t FindQualityByName(std::u16string_view name);
int32_t FindGradeKindByName(std::u16string_view name); // 5 none
int32_t FindMapByCode(std::string_view code);
int32_t FindUseKindByName(std::u16string_view name);
int32_t FindProductKitByName(std::u16string_view name);
int32_t FindChatColorByName(std::u16string_view name);
bool FindAbilityByName(std::u16string_view name, int32_t& value); // any letter case, as the next
int32_t FindTitleKindByName(std::u16string_view name);            // 6 none
int32_t FindSexByName(std::u16string_view name);
int32_t FindAttackClassByName(std::u16string_view name); // 4 none
int32_t FindOptionKindByName(std::u16string_view name);  // 18 none

const char16_t* FindGradeKindName(int32_t gradeKind); // null when none
int32_t FindGradeKindValue(int32_t gradeKind);        // its text, -1 none
const char* FindMapCode(int32_t map);                 // "MAP00" when none

int32_t FindMappedValue(ItemClass itemClass); // the sound kind of a class; 0 none
int32_t KindToUseIndex(int32_t useKind);      // buff kind, 215 none
bool CallKindHandler(const cltItemInfo* info, const void* argument);

// A use kind, else the use key of an event map; the value goes into that map's entry.
int32_t ParseUseKind(std::u16string_view text, int32_t value = 0);
std::vector<int32_t> ParseNumberList(std::u16string_view text);      // "1+2+3"
void ParseAbilityList(std::u16string_view text, int32_t (&out)[67]); // "HITEXP_2+LIFESTEAL_5"
