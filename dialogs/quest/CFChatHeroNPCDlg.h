// Somebody who teaches crafts: what he knows, how far the player is, and what the next levels let him make.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;
class CDUIStatic;
struct KindCraftList;
struct SkillLevel;

class CFChatHeroNPCDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 190 };

    const DialogLayout& Layout() const override;

    void OpenForNpc(int32_t newKind);
    void Refresh() override { ShowProgress(); }

private:
    void OnCreate() override;
    const SkillLevel* FindProgress() const;
    int64_t GetNeed(int32_t level) const; // the experience that a level takes
    int32_t GetHighestLevel() const;
    const char16_t* GetSkillName(int32_t which) const;
    bool FillSkills(const KindCraftList& taught);
    void ChooseSkill();
    void ShowSkill();
    void ShowProgress();
    void FillNewItems(int32_t level);
    std::u16string DescribeMaterials(int32_t unique) const;
    void AskToLearn();

    CDUIStatic *npcName, *levelText, *expTitle, *needTitle, *exp, *need;
    CDUIColorStatic* explain;
    CDUIButton* learn;
    CDUIListBox *skills, *newItems;
    CDUIImageStatic *itemsBack, *plainBack;
    int32_t kind = 0, skill = 0;
    int32_t taughtLevel = 0; // 0: no limit
    bool isLifeSkill = false;
};
