// A mercenary of the corps rises to the next grade, or fails to.
#pragma once

#include "dialogs/corps/CorpsGradeScene.h"

class CFCorpsSolDirectingUpgrade : public CorpsGradeScene
{
public:
    static constexpr WindowId kId{ 872 };

    CFCorpsSolDirectingUpgrade() : CorpsGradeScene(2) {}
    const DialogLayout& Layout() const override;
    void ShowResult(bool isGood) { Play(isGood); }

private:
    int64_t GetCost() const override;
    const char16_t* GetStartModel() const override { return u"NGimg\\CorpsSolEffect_UpgradeStart.nif"; }
};
