/*
 * Runs a gauge of four bubbles in the top right corner, meant only for a hero whose weapon is a
 * whip. OfHero finds or opens it, and Step and SetCount move it. Each bubble has a picture and a
 * glow in a plain and in a red form. The first three wins light plain ones; the fourth swaps the
 * whole row for the red one. The count and the flag for a full gauge have to agree with what is
 * shown, so ClearBubbles resets them together.
 */
#include "dialogs/battle/CFBubbleGageDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltKindInfo.h"
#include "game/cltClient.h"
#include "game/common/AttackWords.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

const DialogLayout& CFBubbleGageDlg::Layout() const
{
    using D = CFBubbleGageDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14347, u"imagestatic_bg", kNoMouse),
        Bind<&D::bubbles>(14335, u"imagestatic_Bubble%d", From{ 0 }, kNoMouse, kHidden),
        Bind<&D::redBubbles>(14341, u"imagestatic_BubbleRed%d", From{ 0 }, kNoMouse, kHidden),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BubbleGage/DLG_BubbleGage.ddf",
        .dialog = u"dialog_BubbleGage",
        .controls = controls,
        .hidden = true,
        .until = Moment::FightOver };
    return layout;
}
REGISTER_DIALOG(CFBubbleGageDlg, CFBubbleGageDlg::kId, Made::WithFirstNews);

void CFBubbleGageDlg::OnCreate()
{
    constexpr int32_t top = 5;
    SetPosition(ui::ScreenSize().width - GetWidth(), top);
    glows.SetOwner(this);
    // The glows share one numbering: 0 to 3 belong to the plain bubbles, 4 to 7 to the red ones.
    // Index 5 is thus the glow of red bubble 1, placed on its centre.
    for (int32_t i = 0; i < 2 * kBubbles; i++)
    {
        const bool isRed = i >= kBubbles;
        const CDUIImageStatic& bubble = *(isRed ? redBubbles : bubbles)[size_t(i % kBubbles)];
        glows.LoadModel(i, isRed ? u"NGImg\\SpritGage_Glow_Roof.nif" : u"NGImg\\SpritGage_Glow_Pic.nif", 1);
        glows.PlaceModel(i, bubble.GetX() + bubble.GetWidth() / 2, bubble.GetY() + bubble.GetHeight() / 2);
    }
}

CFBubbleGageDlg* CFBubbleGageDlg::OfHero()
{
    const cltCharClient* const own = FindOwnChar();
    const cltKindInfo* const kind = own ? FindKindInfo(own->GetKind()) : nullptr;
    const bool winsBubbles = kind && kind->GetWeaponType() == WeaponType::Whip;
    auto* const gauge = winsBubbles ? pclClient->GetOrOpenDialog<CFBubbleGageDlg>() : nullptr;
    // Outside a battle the gauge is still returned, so that its count can be kept, but it is not
    // made visible here. A gauge implies that own is not null, as the weapon was read from it.
    if (gauge && own->IsInBattle())
        gauge->SetVisible(true);
    return gauge;
}

void CFBubbleGageDlg::Step(bool isWon)
{
    if (isWon)
    {
        // The count is raised after showing but lowered before hiding, so both calls get the index
        // of the bubble concerned: at a count of 2, a win passes 2 and a loss passes 1.
        ShowBubble(count);
        count = std::min(count + 1, kBubbles);
    }
    else
    {
        count = std::max(count - 1, 0);
        HideBubble(count);
    }
}

void CFBubbleGageDlg::SetCount(int32_t bubblesWon)
{
    // Starts from nothing and replays the wins, so that a count of 4 ends in the red row just as
    // single steps would. Zero or less leaves the gauge empty.
    ClearBubbles();
    for (int32_t i = 0; i < std::min(bubblesWon, kBubbles); i++)
        Step(true);
}

void CFBubbleGageDlg::ShowBubble(int32_t index)
{
    if (index < 0)
        return;
    // Index 3 or more means a full gauge and goes on to the red row below.
    if (index < kBubbles - 1)
    {
        bubbles[size_t(index)]->SetVisible(true);
        return glows.ShowModel(index);
    }
    // A win at a full gauge passes index 4 and ends here, as the red row is already shown.
    if (isFull)
        return;
    isFull = true;
    for (int32_t i = 0; i < kBubbles; i++)
    {
        bubbles[size_t(i)]->SetVisible(false);
        glows.HideModel(i);
        redBubbles[size_t(i)]->SetVisible(true);
        glows.ShowModel(kBubbles + i);
    }
}

void CFBubbleGageDlg::HideBubble(int32_t index)
{
    if (index < 0 || index >= kBubbles)
        return;
    // Cleared so that winning the last bubble again passes the check in ShowBubble.
    isFull = false;
    redBubbles[size_t(index)]->SetVisible(false);
    glows.HideModel(kBubbles + index);
}

void CFBubbleGageDlg::ClearBubbles()
{
    isFull = false;
    count = 0;
    glows.HideAll();
    for (int32_t i = 0; i < kBubbles; i++)
        for (CDUIImageStatic* const bubble : { bubbles[size_t(i)], redBubbles[size_t(i)] })
            bubble->SetVisible(false);
}
