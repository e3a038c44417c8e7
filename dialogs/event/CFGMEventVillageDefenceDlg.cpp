/*
 * Shows how much of a village's defence is left, and in a second window plays a short
 * announcement. SetDefencePercent sets only the target; Action moves the shown number towards it,
 * colours it and plays the damage effect as it falls. ResetDefence forgets the value and makes the
 * effects due from the start again. The announcement is started by Play and closes itself from its
 * own Action.
 */
#include "dialogs/event/CFGMEventVillageDefenceDlg.h"

#include "dialogs/event/CFGMEventIntroRideranDlg.h"
#include "dialogs/event/DigitRow.h"
#include "game/cltClient.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

const DialogLayout& CFGMEventVillageDefenceDlg::Layout() const
{
    using D = CFGMEventVillageDefenceDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(13335, u"imagestatic_bar", kNoMouse),
        Bind<&D::digits>(13336, u"imagestatic_num%d", From(1), kHidden | kNoMouse),
        Bind<&D::sign>(13338, u"imagestatic_percent", kNoMouse),
        Bind<&D::text>(13339, u"colorstatic_txtdefence", InterfaceText(906), kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GMEvent/DLG_DefenceVillage.ddf",
        .dialog = u"dialog_defencevillage",
        .controls = controls,
        .actionMs = 100,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFGMEventVillageDefenceDlg, CFGMEventVillageDefenceDlg::kId);

void CFGMEventVillageDefenceDlg::OnCreate()
{
    SetPosition((pclClient->GetScreenWidth() - GetWidth()) / 2, GetY());
    effects.SetOwner(this);
    effects.LoadModel(0, u"NGimg\\MON_INVASION_DEFENCE.nif", 2.8f);
    effects.PlaceModel(0, GetWidth() / 2, GetHeight() / 2 + 3);
}

void CFGMEventVillageDefenceDlg::SetDefencePercent(int32_t percent)
{
    target = percent;
    // At the full value nothing is counted down, but the number is set ready at 100. If 97
    // follows, it runs through 99 and 98 instead of starting at 97.
    if (target >= kWhole)
        shown = kWhole; // the first loss runs away from there
}

void CFGMEventVillageDefenceDlg::ResetDefence()
{
    target = shown = -1;
    nextBlow = kFirstBlow;
}

// What is lost runs away, a percent in a fifth of a second; what is won back is there at once.
void CFGMEventVillageDefenceDlg::Action()
{
    constexpr uint32_t aPercent = 200;
    constexpr struct
    {
        int32_t from;
        Color colour;
        const char16_t* picture;
    } bands[] = { { 70, 0xFF3FF808, u"DUI/Interface/Green_no_34x45.tga" },
        { 30, 0xFFFEF500, u"DUI/Interface/Yellow_no_34x45.tga" },
        { 0, 0xFFFE0C00, u"DUI/Interface/Red_no_34x45.tga" } };
    const uint32_t now = pclClient->GetClock();
    if (!IsVisible() || !HasDefenceValue())
        return;
    if (shown < target || shown < 0)
        shown = target;
    else if (shown > target && now - lastStep >= aPercent)
    {
        shown--;
        lastStep = now;
    }
    // There are two digits, so 100 is not drawn; drawing begins at 99.
    if (shown >= kWhole)
        return;
    if (constexpr int32_t blow = 5; nextBlow > 0 && shown <= nextBlow)
    {
        effects.PlayModel(0);
        // The next effect is due at the nearest multiple of five below the shown value: 95 gives
        // 94 / 5 * 5 = 90, and a drop straight to 83 gives 80. From 5 down it becomes 0, which
        // ends the effects. Ground won back does not raise it, so the same loss is not played
        // twice before ResetDefence.
        nextBlow = (shown - 1) / blow * blow;
    }
    // The bands run from high to low and the first that fits is taken: 70 is green, 69 yellow, 29
    // red. The last must start at 0, because the result is used without a check for no match.
    const auto& band = *std::ranges::find_if(bands, [&](const auto& each) { return shown >= each.from; });
    text->SetTextColor(band.colour);
    for (CDUIImageStatic* const digit : digits)
        digit->SetTexture(band.picture);
    // The sign keeps its place within the picture; the cut is saved and set again around the
    // change of texture.
    const Rect percent = sign->GetTextureRect();
    sign->SetTexture(band.picture);
    sign->SetTextureRect(percent);
    ShowDigits(digits, shown);
}

// --- What announces it -----------------------------------------------------------------------------------------------

const DialogLayout& CFGMEventIntroRideranDlg::Layout() const
{
    using D = CFGMEventIntroRideranDlg;
    static constexpr ControlBinding controls[] = { Bind<&D::place>(13406, u"statictext_introfx", kNoMouse) };
    static constexpr DialogLayout layout = { .file = u"Dui/Data/GMEvent/DLG_IntroRideran.ddf",
        .dialog = u"dialog_introrideran",
        .controls = controls,
        .actionMs = 100,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFGMEventIntroRideranDlg, CFGMEventIntroRideranDlg::kId);

void CFGMEventIntroRideranDlg::OnCreate()
{
    intro.SetOwner(this);
    // The size follows the screen height: 768 * 0.00651 is about 5.0, 1080 about 7.0.
    intro.LoadModel(0, u"NGimg\\Mon_invasion_intro01.nif", float(pclClient->GetScreenHeight()) * 0.00651f);
    intro.PlaceModel(0, place->GetX(), place->GetY());
}

// Without the model there is no horn either, but the window still opens and closes after its time.
// Playing again while it is open starts the four seconds anew.
void CFGMEventIntroRideranDlg::Play()
{
    constexpr int16_t horn = 2004;
    CDialogInterface::Show();
    if (intro.HasModel(0))
    {
        intro.ShowModel(0);
        pclClient->QueueEffectSound(horn);
    }
    start = pclClient->GetClock();
}

void CFGMEventIntroRideranDlg::Action()
{
    constexpr uint32_t length = 4000;
    if (IsVisible() && pclClient->GetClock() - start >= length)
        CloseDialog();
}
