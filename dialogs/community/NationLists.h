// What the windows of nations have in common.
#pragma once

#include "game/community/NationMessages.h"
#include "ui/DialogForm.h"

#include <string>

class CDUIListBox;

inline constexpr ListColumn kNationGuildColumns[] = { { 147, kLineLeft, InterfaceText(1269) },
    { 147, kLineLeft, InterfaceText(632) }, { 54, kLineCentre, InterfaceText(1270) },
    { 54, kLineCentre, InterfaceText(1271) }, { 116, kLineLeft, InterfaceText(1272) } };

inline const char16_t* OrNone(const char16_t* text) { return text && *text ? text : InterfaceText(793).Get(); }
const char16_t* VillageNameOrNone(int32_t village);

void SetUpNationList(CDUIListBox& list);
NationEntry ListOwnGuilds(CDUIListBox& list); // answers what they are together
std::u16string DescribeNation(const NationEntry& nation);

// What the player is in his guild, and his guild in its nation.
const MyNationInfo& OwnNation();
bool IsGuildMaster();
bool LeadsOwnNation();  // his guild does
bool NeedsNationName(); // the server has taken the old one away
