/*
 * Shows a congratulation with a picture, two texts, an optional weapon icon and a model effect,
 * all picked by three keys. OnCreate loads the model, and Show finds the image record, fills the
 * controls from it and starts the effect, so the window must be created before Show is called.
 * When no record fits the keys, Show returns before it changes anything.
 */
#include "dialogs/mercenary/CFSolCongratulationDlg.h"

#include "game/cltClient.h"
#include "present/SolNotifyTable.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

// LoadModel, PlaceModel and ShowModel must get the same number, or Show would address a model that
// was not loaded.
static constexpr int32_t kEffect = 0;

const DialogLayout& CFSolCongratulationDlg::Layout() const
{
    using D = CFSolCongratulationDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::picture>(13708, u"imagestatic_sol", kNoMouse),
        Bind<&D::text>(13705, u"colorstatic_explain"),
        Bind<&D::title>(13706, u"statictext_title"),
        Bind<&D::weapon>(13707, u"imagestatic_weapontype", kNoMouse | kHidden),
        Unnamed<CDUIButton>(13704, u"button_ok", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/SolCongratulation/DLG_SolCongratulation.ddf",
        .dialog = u"dialog_solcongratulation",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFSolCongratulationDlg, CFSolCongratulationDlg::kId);

void CFSolCongratulationDlg::OnCreate()
{
    constexpr float kSize = 5.5f;
    effect.SetOwner(this);
    effect.LoadModel(kEffect, u"NGImg/SolCongratulation.nif", kSize);
}

void CFSolCongratulationDlg::Show(const int32_t (&keys)[3], uint8_t)
{
    constexpr int32_t kAttackTypes = 9, kNpcTexts = 1, kIcon = 39;
    constexpr Rect kPicture{ 0, 0, 362, 427 };
    // The first two keys form one 64-bit number with keys[0] as the low half: 5 and 1 give
    // 0x100000005. Without the cast to uint32_t, a negative keys[0] would fill the high half with
    // ones.
    const SolNotifyImage* const image =
        pclClient->GetSolNotify().FindImage(uint32_t(keys[0]) | uint64_t(uint32_t(keys[1])) << 32, keys[2]);
    if (!image)
        return;
    SetBackgroundTexture(u"dui/image/solnotify/image_374x512_00_000.tga");
    picture->SetTexture(image->path.c_str());
    picture->SetTextureRect(kPicture);
    text->SetText(TextId{ .table = kNpcTexts, .id = image->descriptionText }.Get());
    title->SetText(TextId{ .table = kAttackTypes, .id = image->titleText }.Get());
    // Set either way, because an earlier call may have left the icon showing.
    weapon->SetVisible(image->icon > 0);
    if (image->icon > 0)
    {
        weapon->SetTexture(u"dui/image/solnotify/button_39x39_00_000.tga");
        // Icons lie side by side and count from 1: icon 3 covers x from 78 to 117.
        weapon->SetTextureRect({ (image->icon - 1) * kIcon, 0, image->icon * kIcon, kIcon });
    }
    effect.PlaceModel(kEffect, GetWidth() / 2, GetHeight() / 2);
    effect.ShowModel(kEffect);
    SetVisible(true);
}
