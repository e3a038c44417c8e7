// A short scene with small portraits, over the game.
#pragma once

#include "dialogs/event/CFLiteCutSceneBaseDlg.h"

class CFSmallLiteCutSceneDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 861 };

    const DialogLayout& Layout() const override;
    void Play(std::vector<LiteCutSceneRow> script);

private:
    void OnCreate() override;
    void Turn();

    CDUIImageStatic* portrait;
    CDUIStatic *speaker, *speech;
    LiteCutSceneLines lines;
};
