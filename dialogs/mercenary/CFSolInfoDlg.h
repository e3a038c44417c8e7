// The book's page of heroes and mercenaries: how each kind fights, what it can learn and what becomes of it.
#pragma once

#include "core/SkillId.h"
#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

#include <vector>

// The fixed underlying type makes the enum complete here, so methods can take it by value without
// its list of values; it must match the definition.
enum class WeaponType : int32_t;
class CDUIColorStatic;
class CDUIComboBox;
class CDUIEditBox;
class CDUIListBox;
class CDUIStatic;
class cltKindInfo;

class CFSolInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 228 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Reset() override; // the page is turned to
    void OnDestroy() override { view.Clear(); }

    void ShowKind(int32_t kind); // and those that it belongs to

private:
    static constexpr int32_t kStats = 6, kSkills = 11;

    void OnCreate() override;
    void FillFamilies();
    void ChooseFamily();
    void FillHeroes();
    void FillMercenaries(WeaponType weapon);
    void ChooseType();
    void FillSuccessors(int32_t kind);
    void AddSuccessors(const cltKindInfo& kind, int32_t depth);
    void ChooseKind();
    void Draw();
    void ShowAttack(const cltKindInfo& kind);
    void ShowSkill(int32_t place);
    void ShowSpecialSkill(int32_t place);
    void Explain(SkillId skill, bool isSpecial = false);
    void TurnLeft();
    void TurnRight();

    CDUIComboBox* families;
    // Each row keeps its kind number as the value of column 0, from which a choice is read back.
    CDUIListBox *types, *kinds;
    CDUIStatic *title, *name, *needs, *skillTitle, *figure;
    CDUIStatic *gauges[kStats], *statNames[kStats], *stats[kStats];
    CDUIEditBox *explanation, *skillText;
    CDUIImageStatic* area;
    CDUIButton *skillButtons[kSkills], *specialButtons[kSkills];
    // Tells which of the two fillings types holds; FillSuccessors reads it to name the first row
    // by hero class or by kind.
    bool showsHeroes = true;
    int32_t kind = 0;
    // A button's place is the index here; a place past the end stands for no skill.
    std::vector<SkillId> skills, specialSkills;
    CharacterView view{ *this };
};
