// Takes skill points back from a magic, for stones.
#pragma once

#include "core/SkillId.h"
#include "game/char/PickedMember.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIEditBox;
class CDUIStatic;
struct SkillResetByStones;

class CFMagicSkillInitDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 769 };

    const DialogLayout& Layout() const override;

    void SetSkill(int32_t place, SkillId newSkill);

private:
    void OnCreate() override;
    void LimitPoints();
    void AskReset();
    void SendReset(const PickedMember& whose, SkillId ofSkill, int32_t points);

    CDUIColorStatic* name;
    CDUIImageStatic* picture;
    CDUIStatic* max;
    CDUIEditBox* count;

    PickedMember member;
    SkillId skill;
    int32_t level = 0; // no more than this can be taken back
};
