// Raises a magic of a squad member by some levels, for magic stones.
#pragma once

#include "core/SkillId.h"
#include "game/char/PickedMember.h"
#include "game/starstone/CKZStoneUseManager.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIComboBox;
class CDUIEditBox;
class CDUIStatic;
class cltSolInfo;

class CFMagicSkillUpDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 749 };

    const DialogLayout& Layout() const override;
    void Action() override; // his levels may change meanwhile

    void SetSol(int32_t newPlace, SkillId newSkill); // none: the first that he can learn

private:
    void OnCreate() override;
    void FillMagics(const cltSolInfo& sol);
    void SelectMagic(SkillId newSkill);
    void OnMagicChosen();
    void ReadLevels();
    void ShowCosts();
    void AskRaise();
    static void Raise(const PickedMember& who, SkillId skill, int32_t level, int32_t levels);

    CDUIImageStatic* picture;
    CDUIComboBox* magics;
    CDUIStatic* levelLine;
    CDUIEditBox *count, *stones, *pieces;
    CDUIColorStatic* text;

    PickedMember member;
    SkillId skill;
    int32_t level = 0, maxLevel = 0;
    int32_t levels = 0; // to raise
    CKZStoneUseManager::Bands bands{};
    int32_t stoneCount = 0, pieceCount = 0;
};
