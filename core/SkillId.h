// A skill's place in the table of skills. The magic that it works has a number of its own, and so have make skills and
// those of the battle gauge.
#pragma once

#include "core/NumberOf.h"

using SkillId = NumberOf<struct SkillIdTag>;
using ShortSkillId = Short<SkillId>;

inline constexpr SkillId kAttackSkill{ -1 }; // the plain blow, where it stands among skills
