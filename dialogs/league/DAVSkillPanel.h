// What a mercenary of the league can do, by buttons: his attack and five skills, each with words and a picture of whom
// it reaches. Three windows of the league show it; each binds the controls.
#pragma once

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
    static constexpr int32_t kAttack = -1;

    void ShowSkillList(int32_t kind);
    void ShowSkillEntry(int32_t skill);
    void PickSkill(int32_t place) { ShowSkillEntry(entries[size_t(place)]); }

    std::array<CDUIButton*, 6> skillButtons{};
    CDUIStatic* skillTitle = nullptr;
    CDUIColorStatic* skillText = nullptr;
    CDUIImageStatic* skillPicture = nullptr;

private:
    void ShowAttack();

    int32_t shownKind = 0;
    std::array<int32_t, 6> entries{}; // skills; 0 none
};
