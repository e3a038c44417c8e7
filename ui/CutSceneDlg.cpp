/*
 * Connects a dialog with the cut scene that plays on it. AttachCutScene stores the scene, prepares
 * the look, shows the window and reports quest progress to the server. From then on input and
 * control events are handed to the scene, until DetachCutScene drops the pointer and empties the
 * window. The scene is not owned here.
 */
#include "ui/CutSceneDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/quest/cltQuestManagerOld.h"
#include "net/cltMsg.h"
#include "net/records/QuestTalk.h"
#include "present/managers/CutScene.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"

using namespace platform;

REGISTER_DIALOG(CutSceneDlg, CutSceneDlg::kId);

// --- Input goes to the scene -----------------------------------------------------------------------------------------

bool CutSceneDlg::MsgProc(const UiMessage& message, WindowId id)
{
    if (!cutScene)
        return false;
    // The second press of a quick pair arrives as a double click instead of a button press, so
    // without it fast clicking would lose every other click.
    const bool goesOn = (message.id == WM_KEYDOWN && message.code == VK_RETURN) || message.id == WM_LBUTTONDOWN ||
                        message.id == WM_LBUTTONDBLCLK;
    if (!goesOn)
        return ScDialogInterface::MsgProc(message, id);
    cutScene->MsgCallback(EVENT_DUI_BUTTON_CLICKED, 0);
    return true;
}

// Events count as handled even when no scene is attached.
bool CutSceneDlg::OnEvent(int32_t event, int32_t controlId, CDUIControl*)
{
    if (cutScene)
        cutScene->MsgCallback(event, controlId);
    return true;
}

void CutSceneDlg::OnRender(float elapsed, WindowId id)
{
    // The base class is told that four times the time has passed: 0.25 seconds count as one.
    constexpr float faster = 4;
    ScDialogInterface::OnRender(faster * elapsed, id);
}

// --- Scenes ----------------------------------------------------------------------------------------------------------

static void TellQuest(int32_t quest, int16_t state)
{
    cltCharClient* const self = FindOwnChar();
    if (self)
        self->SendMsg(cltMsg(QuestGoingRequest::kType, QuestGoingRequest{ .quest = Quests().FindQuestOfUnique(quest),
                                                           .step = quest,
                                                           .stage = state,
                                                           .language = int32_t(GetLanguageHash(GetTextLanguage())) }));
}

// The scene must not be null. Its controls have to be in place already, since only the edit boxes
// found now get the wider line spacing.
void CutSceneDlg::AttachCutScene(CutScene* newScene)
{
    constexpr int32_t moreRoom = 6;
    cutScene = newScene;
    if (HasNifBG())
        ClearNifBG();
    else
        SetBackgroundTexture(u"dui/image/cutscene/dlgback.dds");
    for (int32_t i = 0; i < GetControlCount(); i++)
        if (auto* const box = dynamic_cast<CDUIEditBox*>(GetControl(i)))
        {
            box->SetLineSpacing(moreRoom);
            box->UpdateRects();
        }
    SetOptionFlag(DLG_OPTION_RENDER3D_BEFORECONTROL | DLG_OPTION_LASTDRAW, true);
    Show();

    // 0 reports nothing. Any other value reports the target with 40 and then 50, and only a
    // positive one also reports itself as the next step, with 20.
    const int32_t next = newScene->dialogValue;
    if (next == 0)
        return;
    TellQuest(newScene->target, 40);
    TellQuest(newScene->target, 50);
    if (next > 0)
        TellQuest(next, 20);
}

void CutSceneDlg::DetachCutScene()
{
    // Cleared first, so an event raised while the controls go finds no scene to call.
    cutScene = nullptr;
    RemoveAllControls();
    Hide();
}

void CutSceneDlg::SetControlText(CDUIControl* control, int32_t textId)
{
    constexpr int32_t eventScenes = 20;
    if (!control || !HasText(textId, eventScenes))
        return;
    const cltCharClient* const self = FindOwnChar();
    char16_t named[1024] = {};
    if (self)
        FormatNamedText(named, GetText_EventScn(textId), u"name", self->GetName());
    // Without an own character, or when the filled-in text is empty, the text is shown as it is
    // stored.
    const char16_t* const text = named[0] ? named : GetText_EventScn(textId);
    if (auto* const label = dynamic_cast<CDUIStatic*>(control))
        label->SetText(text);
    else if (auto* const box = dynamic_cast<CDUIEditBox*>(control))
        box->SetText(text);
}
