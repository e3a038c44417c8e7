// What a cut scene shows its pictures and words on; the scene's own script fills it.
#pragma once

#include "ui/ScDialogInterface.h"

class CutScene;

class CutSceneDlg : public ScDialogInterface
{
public:
    static constexpr WindowId kId{ 966 };

    CutSceneDlg() : ScDialogInterface(u"CutSceneDlg") {}

    bool MsgProc(const UiMessage& message, WindowId dialogId) override;
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;
    void OnRender(float elapsed, WindowId dialogId) override;

    void AttachCutScene(CutScene* newScene);
    void DetachCutScene();
    void SetControlText(CDUIControl* control, int32_t textId); // of the event scenes

private:
    CutScene* cutScene = nullptr; // while it plays
};
