/*
 * Shows the picture that belongs to a kind for a little over half a second, then hides itself.
 * ShowMagic picks the image, cuts out the part to be seen, starts the fade-in and notes the time.
 * Action compares the clock with that time, first starting the fade-out and later hiding the
 * window. A new call in between starts the whole course again.
 */
#include "dialogs/league/CFLOABattleMagicDlg.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "present/SolNotifyTable.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"

static constexpr int32_t kAlpha = 7; // channel of a control's movement
static constexpr uint32_t kFadeMs = 150;

const DialogLayout& CFLOABattleMagicDlg::Layout() const
{
    using D = CFLOABattleMagicDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::picture>(17020, u"imagestatic_sol", kNoMouse),
        Bind<&D::frame>(17021, u"imagestatic_bg", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/DAVDlg/DLG_DAVBattleMagic.ddf",
        .dialog = u"dialog_DAVSolDicInfo",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 100,
        .hidden = true,
        .until = Moment::FightOver };
    return layout;
}
REGISTER_DIALOG(CFLOABattleMagicDlg, CFLOABattleMagicDlg::kId);

void CFLOABattleMagicDlg::OnCreate()
{
    // Centred across the screen, with the middle of the window at 5/16 of the height: on a screen
    // 768 high that is 240.
    const Size screen = ui::ScreenSize();
    SetPosition((screen.width - GetWidth()) / 2, screen.height * 5 / 16 - GetHeight() / 2);
    SetOptionFlag(DLG_OPTION_LASTDRAW | DLG_OPTION_MSG_OFF, true);
    SetYieldsFocus(false);
    // The size from the layout is kept because ShowMagic cuts every texture to it.
    drawn = { picture->GetWidth(), picture->GetHeight() };
    frame->SetTexture(u"DUI/image/dav_skill_frame_165x208.tga");
    frame->SetTextureRect({ 0, 0, 165, 208 });
}

void CFLOABattleMagicDlg::ShowMagic(int32_t kind)
{
    const SolNotifyImage* const image = pclClient->GetSolNotify().FindImageForKind(FindKindInfo(kind));
    // Without an image for the kind nothing changes, and a picture still on show runs out its own
    // time.
    if (!image)
        return;
    // The crop point becomes the middle of the cut: with a picture 160 wide and cropX 200 it runs
    // from 120 to 280. If either coordinate is negative there is no such point, and the cut starts
    // at the top left corner.
    const bool hasFocus = image->cropX >= 0 && image->cropY >= 0;
    const int32_t left = hasFocus ? image->cropX - drawn.width / 2 : 0,
                  top = hasFocus ? image->cropY - drawn.height / 2 : 0;
    picture->SetTexture(image->path.c_str());
    picture->SetTextureRect({ left, top, left + drawn.width, top + drawn.height });
    for (CDUIImageStatic* const part : { frame, picture })
    {
        // Keys left from an earlier showing would mix with the new fade, so they go first.
        part->ResetBehavior();
        part->AddBehaviorKey(kAlpha, 0, -1, 0);
        part->AddBehaviorKey(kAlpha, kFadeMs, 0, 0);
    }
    start = pclClient->GetClock();
    // Must be cleared for each showing, or Action would skip the fade-out.
    fades = false;
    SetVisible(true);
}

void CFLOABattleMagicDlg::Action()
{
    // 425 + 150 = 575: the window goes when a fade-out begun at 425 has run its length.
    constexpr uint32_t fadesAfter = 425, goneAfter = 575;
    const uint32_t shown = pclClient->GetClock() - start;
    if (!IsVisible() || shown <= fadesAfter)
        return;
    // Action comes here repeatedly, but the exchange lets only the first pass add the fade-out
    // keys.
    if (!std::exchange(fades, true))
        for (CDUIImageStatic* const part : { frame, picture })
            part->AddBehaviorKey(kAlpha, kFadeMs, -1, 0);
    if (shown > goneAfter)
        SetVisible(false);
}
