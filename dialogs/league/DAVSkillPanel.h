// What a mercenary of the league can do, by buttons: his attack and five skills, each with words and a picture of whom
// it reaches. Three windows of the league show it; each binds the controls.
#pragma once

#include "core/SkillId.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIButton;
class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;

class DAVSkillPanel : public CDialogInterface
{
public:
    void ShowKindSkills(int32_t kind); // and his attack first

protected:
    void ShowSkillList(int32_t kind);
    void ShowSkillEntry(SkillId skill);
    void PickSkill(int32_t place) { ShowSkillEntry(entries[size_t(place)]); }

    std::array<CDUIButton*, 6> skillButtons{};
    CDUIStatic* skillTitle = nullptr;
    CDUIColorStatic* skillText = nullptr;
    CDUIImageStatic* skillPicture = nullptr;

private:
    void ShowAttack();

    int32_t shownKind = 0;
    std::array<SkillId, 6> entries;
};
