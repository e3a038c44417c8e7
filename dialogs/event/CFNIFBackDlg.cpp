/*
 * Shows a 3D background model and an animated character in a window. Show loads both, and Action
 * then drives the character from its first sequence to its second. The background and its index
 * change together. Each model is attached to the window while in use and must be detached before
 * its pointer is dropped, as the destructor does for both.
 */
#include "dialogs/event/CFNIFBackDlg.h"

#include "engine/audio/SceneSound.h"
#include "engine/render/ModelLoading.h"
#include "engine/world/FrameClock.h"
#include "game/cltClient.h"
#include "present/SceneHelpers.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

const DialogLayout& CFNIFBackDlg::Layout() const
{
    using D = CFNIFBackDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::backgroundPoint>(13315, u"statictext_nifpoint", kNoMouse),
        Bind<&D::characterPoint>(13316, u"statictext_charpoint", kNoMouse),
    };
    static constexpr DialogLayout layout = {
        .file = u"Dui/Data/FNIFBackDlg/DLG_NifBackDlg.ddf",
        .dialog = u"dialog_nifbackdlg",
        .controls = controls,
        .actionMs = 1, // every frame
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFNIFBackDlg, CFNIFBackDlg::kId);

// The layout's unit in window pixels.
static float LayoutScale() { return float(ui::ScreenSize().height) * 0.001302f; }

CFNIFBackDlg::~CFNIFBackDlg()
{
    ClearCharacter();
    DetachBackground();
}

void CFNIFBackDlg::OnCreate()
{
    SetOptionFlag(DLG_OPTION_RENDER3D_BEFORECONTROL | DLG_OPTION_PRERENDER | DLG_OPTION_MSG_OFF, true);
    SetOptionFlag(DLG_OPTION_LASTDRAW, false);
}

void CFNIFBackDlg::Show()
{
    // A visible window keeps its background, and its character does not start over.
    if (IsVisible())
        return;
    SetBackground(0);
    CDialogInterface::Show();
    SetCharacter(0);
}

void CFNIFBackDlg::ShowLoginScene()
{
    Show();
    // Show sets background 0 only on a hidden window, so a visible one may still have another. The
    // character is changed only if background 0 could be loaded; otherwise the old pair stays
    // together.
    if (backgroundIndex == 0)
        return;
    SetBackground(0);
    if (backgroundIndex == 0)
        SetCharacter(0);
}

void CFNIFBackDlg::SetBackground(int32_t index)
{
    if (index == backgroundIndex)
        return;
    const char* const path = GetResourceManager()->GetLoginNifPath(index);
    // The new model is loaded before the old one is detached, so a missing path or a failed load
    // leaves the present background in place.
    const NiPointer<NiAVObject> model = path ? LoadNif(path) : nullptr;
    if (!model)
        return;
    DetachBackground();
    constexpr float modelSize = 5, depth = 1500;
    background = model;
    backgroundIndex = index;
    // At a screen height of 768 the layout scale is about 1, so the model gets a scale of about 5.
    background->SetScale(LayoutScale() * modelSize);
    Attach3DObject(background);
    // Window Y grows downwards and the scene's third axis upwards, hence the minus; the second
    // axis holds the depth.
    background->SetTranslate({ float(backgroundPoint->GetX()), depth, -float(backgroundPoint->GetY()) });
    StartControllers(background);
}

void CFNIFBackDlg::DetachBackground()
{
    if (background)
        Detach3DObject(background);
    background = nullptr;
    // Without this reset, SetBackground would take the same index as already shown and load
    // nothing.
    backgroundIndex = kNone;
}

void CFNIFBackDlg::SetCharacter(int32_t index)
{
    // Unlike the background, the old character goes first, so a missing path leaves no character
    // at all.
    ClearCharacter();
    const char* const path = GetResourceManager()->GetLoginKfmPath(index);
    if (!path)
        return;
    character = LoadActorManager((std::string(path) + ".kfm").c_str());
    NiAVObject* const root = character ? character->GetRoot() : nullptr;
    if (!root)
        return;
    constexpr int32_t lastCommonFigure = 8; // the special heroes' own are taller
    const bool tall = index > lastCommonFigure && (pclClient->IsKestroHero() || pclClient->IsBowHero());
    const float scale = LayoutScale();
    root->SetScale(scale * (tall ? 8.5f : 10));
    root->Update(0);
    AttachSoundNifToEffect((std::string(path) + ".ac").c_str(), character);
    WalkSceneNodes(root, character);
    Attach3DObject(root);
    SetNodePosition(root, int32_t(float(characterPoint->GetX()) + float(characterPoint->GetWidth()) * scale),
        int32_t(float(characterPoint->GetY()) * scale));
    // Start time and length of sequence 0 are kept so that Action can tell when it is over.
    characterStart = GetFrameClock().GetTime();
    introLength = character->GetSequenceLength(0);
    character->SetTargetAnimation(0);
}

void CFNIFBackDlg::ClearCharacter()
{
    // The root is reached through the character, so it must be detached before the character is
    // released.
    if (character && character->GetRoot())
        Detach3DObject(character->GetRoot());
    character = nullptr;
}

void CFNIFBackDlg::Action()
{
    if (!character)
        return;
    const float now = GetFrameClock().GetTime();
    // With a start at 10.0 and a length of 2.5, sequence 1 is requested from 12.5 on, in each
    // later frame too.
    if (now - characterStart >= introLength)
        character->SetTargetAnimation(1);
    character->Update(now);
}
