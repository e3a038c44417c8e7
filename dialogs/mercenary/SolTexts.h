// What a dialog writes about a member of the squad, with colour tags: how he fights, who he is, what he can do.
#pragma once

#include <cstdint>
#include <string>

class cltParametaBox;
class cltSolInfo;
struct SolRecord;

std::u16string MakeBattleText(cltSolInfo& member, bool isHero, bool isInSquad = true);
std::u16string MakeGeneralText(cltSolInfo& member, const char16_t* name);
std::u16string MakeSkillText(const cltSolInfo& member);
std::u16string MakeBonusText(const SolRecord& record); // what medicines and the like have added for good
int32_t GetHitRate(const cltSolInfo& member, const cltParametaBox& box);  // with what he wears
std::u16string MakeSummaryText(cltSolInfo& member, const char16_t* name); // without tags, for a tip
