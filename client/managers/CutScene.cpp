/*
 * Runs one scripted scene in a dialog. Start loads the script and calls its Init and Start
 * functions, MsgCallback hands it the events of the dialog, and End lets go of the manager and the
 * dialog. The script can end the scene during any of these calls.
 */
#include "present/managers/CutScene.h"

#include "core/Format.h"
#include "game/common/Language.h"
#include "present/managers/CutSceneManager.h"
#include "ui/CutSceneDlg.h"
#include "ui/DuiConstants.h"
#include "ui/NkSqRat.h"

using platform::script::Object;
using platform::script::Value;

Value CutScene::ToScript() const { return Object{ "CutScene", GetScriptHandle() }; }

void CutScene::Start(CutSceneDlg* sceneDialog)
{
    if (!sceneDialog)
        return;
    // Set before anything can fail, so a scene whose script does not load counts as played too.
    played = true;
    dialog = sceneDialog;
    dialog->RemoveAllControls();
    NkSqRat& scripts = NkSqRat::Get();
    if (!scripts.LoadScript(Format(u"LANG/%s/Script/CutScene/%s.nut", GetLanguageFolder(), script), true))
        return End(); // nothing plays, and nothing waits for it
    const Value self = ToScript();
    const Value init[] = { self, Object{ "CutSceneDlg", dialog->GetScriptHandle() }, CutSceneDlg::kId.value };
    const bool good = scripts.CallFunction(script, "Init", init);
    if (!dialog) // it has ended itself
        return;
    // An Init that failed after making some controls goes on, since there is something to show.
    if (!good && dialog->GetControlCount() == 0)
        return End();
    dialog->AttachCutScene(this);
    scripts.CallFunction(script, "Start", { &self, 1 });
}

void CutScene::End()
{
    if (manager)
        manager->Forget(this);
    // dialog is cleared before the call, so a second End finds nothing left to detach.
    if (dialog)
        std::exchange(dialog, nullptr)->DetachCutScene();
}

void CutScene::MsgCallback(int32_t event, int32_t control)
{
    const Value arguments[] = { event, control, ToScript() };
    const bool good = NkSqRat::Get().CallFunction(script, "MsgCallback", arguments);
    if (!good && event == EVENT_DUI_BUTTON_CLICKED)
        End(); // else the player would never get on
}
