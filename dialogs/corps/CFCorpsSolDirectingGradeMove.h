// A mercenary of the corps takes over the grade of another.
#pragma once

#include "dialogs/corps/CorpsGradeScene.h"

class CFCorpsSolDirectingGradeMove : public CorpsGradeScene
{
public:
    static constexpr WindowId kId{ 874 };

    CFCorpsSolDirectingGradeMove() : CorpsGradeScene(3) {}
    const DialogLayout& Layout() const override;
    void ShowResult() { Play(true); }

private:
    const char16_t* GetStartModel() const override { return u"NGimg\\CorpsSolEffect_ComposeStart.nif"; }
    bool ShowsPower() const override { return true; }
};
