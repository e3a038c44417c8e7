// What a kind of mercenary is good at and what he can learn: shared by the windows of the corps.
#pragma once

#include "core/SkillId.h"

#include <array>
#include <cstdint>
#include <span>
#include <string>
#include <vector>

class CDUIButton;
class CDUIColorStatic;
class CDUIImageStatic;
class cltKindInfo;
struct SolNotifyImage;

std::array<int32_t, 6> GetKindStats(const cltKindInfo& kind);

uint64_t GetHeroClasses(); // a mask; they are all of the first variant

struct KindSkills
{
    std::vector<SkillId> plain, special; // kAttackSkill among them
};
KindSkills FindKindSkills(const cltKindInfo& kind);
void ShowSkills(std::span<CDUIButton* const> buttons, const std::vector<SkillId>& skills);
void ShowSkills(std::span<CDUIButton* const> buttons, const std::vector<SkillId>& skills,
    const cltKindInfo& kind); // each with its tool tip
std::u16string DescribeAttack(const cltKindInfo& kind);
void ShowSkillArea(CDUIImageStatic& picture, const cltKindInfo& kind, SkillId skill); // whom it reaches

// What is said of a skill under the mouse.
struct SkillNote
{
    void Show(const cltKindInfo& kind, SkillId skill, bool isSpecial) const;
    void Hide() const;

    CDUIImageStatic* frame;
    CDUIColorStatic* text;
    CDUIImageStatic* area;
};

void ShowKindPortrait(CDUIImageStatic& picture, int32_t kind, bool isDark);

// How he is presented to players; null: only his portrait is known.
const SolNotifyImage* FindKindPicture(const cltKindInfo& kind);
const SolNotifyImage* ShowKindPicture(CDUIImageStatic& picture, const cltKindInfo& kind);
