/*
 * Lists the experience and items won in a battle and folds to a narrow strip that shows only the
 * total. SetRewardInfo fills the board, unfolds it if needed and brings it up, while Action later
 * plays the defeat banner once no loading screen covers it. Fold switches between the two shapes
 * and keeps in fields what it needs for the way back: the background path, the full size and the
 * left edge.
 */
#include "dialogs/battlefield/CFBattleFieldNormalScoreBoardDlg.h"

#include "game/cltClient.h"
#include "present/CNLoading.h"
#include "present/cltTextAniManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/DefaultElements.h"
#include "ui/TextureRecord.h"

const DialogLayout& CFBattleFieldNormalScoreBoardDlg::Layout() const
{
    using D = CFBattleFieldNormalScoreBoardDlg;
    // Both lists take these same columns, so the sum stands exactly under the rows it adds up.
    static constexpr ListColumn kRows[] = { { 120, kLineCentre, InterfaceText(4435) },
        { 110, kLineCentre, InterfaceText(4437) }, { 90, kLineCentre, InterfaceText(4438) } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::backgrounds>(8997, u"imagestatic_bg%d", From(0), kNoMouse),
        Unnamed<CDUIStatic>(9002, u"statictext_title", InterfaceText(4441)),
        PageText<&D::pager>(9003, u"statictext_page"),
        Bind<&D::total>(9004, u"statictext_totalexp", kHidden),
        PageButton<&D::pager, -1, &D::ShowItems>(9005, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowItems>(9006, u"button_next"),
        Bind<&D::mini>(9007, u"button_mini", Click<&D::Fold>),
        Unnamed<CDUIButton>(9008, u"button_exit", Click<&D::CloseDialog>),
        Bind<&D::rows>(9009, u"listbox_exp", Columns(kRows)),
        Bind<&D::sum>(9010, u"listbox_totalexp", Columns(kRows)),
        Bind<&D::itemNames>(9011, u"statictext_list_%d", From(0)),
        Bind<&D::itemIcons>(9017, u"listview_list_%d", From(0)),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/FBattleFieldScoreBoardDlg/DLG_BFNormalScoreBoard.ddf",
        .dialog = u"dialog_bfnormalscoreboard",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 200,
        .hidden = true
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldNormalScoreBoardDlg, CFBattleFieldNormalScoreBoardDlg::kId);

void CFBattleFieldNormalScoreBoardDlg::OnCreate()
{
    sum->ShowHeader(false); // there is room for one row
    // Fold returns to this size, so it is taken here, before anything can have folded the window.
    whole = { GetWidth(), GetHeight() };
}

void CFBattleFieldNormalScoreBoardDlg::SetRewardInfo(const BFReward& record)
{
    RewardBoard::SetRewardInfo(record);
    total->SetText(Format(u"%d", ListExperience(*rows, *sum)));
    // The picture files count from 1 and the array from 0: for a victory, index 0 loads
    // BFWIN_NORMAL_BF_1.tga.
    for (int32_t i = 0; i < 2; i++)
        backgrounds[i]->SetTexture(
            Format(u"DUI/Interface/BF%s_NORMAL_BF_%d.tga", record.won ? u"WIN" : u"LOSE", i + 1).c_str());
    mourns = !record.won;
    // Fold is a toggle, so it may run only when the board is folded; a new result then opens at
    // full size.
    if (folded)
        Fold();
    Show();
    Activate(true);
}

// The words wait until one sees the battlefield or the road.
void CFBattleFieldNormalScoreBoardDlg::Action()
{
    if (!mourns || pclClient->GetLoading().IsShown())
        return;
    // Cleared before the banner is looked up, so a lost battle gets one attempt, even if the
    // banner is unknown or already playing.
    mourns = false;
    cltTextAniManager& banners = pclClient->GetTextAni();
    const int32_t lost = cltTextAniManager::GetAniIndex(u"TEXTANI_TBS_LOSE");
    if (lost >= 0 && !banners.IsPlaying(lost))
        banners.PlayAni(lost, true);
}

void CFBattleFieldNormalScoreBoardDlg::Fold()
{
    constexpr Size kFolded{ 208, 27 }, kStrip{ 200, 27 }, kWhole{ 897, 467 };
    folded = !folded;
    // The order matters: this call sets all controls alike, and the next two lines then make the
    // exceptions. The fold button stays in both shapes, and the total shows only on the strip.
    SetVisibleAllControls(!folded);
    mini->SetVisible(true);
    total->SetVisible(folded);
    const Size size = folded ? kFolded : whole;
    if (folded)
    {
        // The path is saved before the strip's picture replaces it. An empty path records that
        // there was no background, and unfolding then hides the picture instead of setting one.
        const TextureRecord* const back = GetTexture(kTextureBackground);
        background = back ? back->path : u"";
        SetBackgroundTexture(u"DUI/Interface/PrivateChatDlg_200X27_00_000_MiniBG.tga");
    }
    else if (background.empty())
        HideBackgroundTexture();
    else
        SetBackgroundTexture(background.c_str());
    SetBackgroundTextureRect(0, 0, folded ? kStrip.width : kWhole.width, folded ? kStrip.height : kWhole.height);
    // Folding keeps the right edge in place: a board 897 wide at x 300 becomes a strip at 300 +
    // 897 - 208 = 989, and never left of 0. Unfolding goes back to the saved left edge but keeps
    // the current height on the screen.
    const int32_t left = folded ? std::max(GetX() + GetWidth() - size.width, 0) : wholeLeft;
    if (folded)
        wholeLeft = GetX();
    // Must come before the resize, while GetWidth still gives the old width. From 897 to 208 the
    // button moves by -689, and unfolding moves it back by the same amount.
    mini->MoveBy(size.width - GetWidth(), 0);
    SetLocationAndSize(left, GetY(), size.width, size.height);
    if (!folded)
        ShowItems();
}
