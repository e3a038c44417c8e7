/*
 * Tells the player how a hunt ended and what it brought. SetResult chooses the pictures, title,
 * explanation and the animated words for a win or a loss; SetRewardData fills in rank, points,
 * experience and items. Action then keeps the words playing, with their sounds, each time the last
 * run is over. The words run in the client's shared text animation manager and not in this window,
 * so they have to be stopped when the result changes or the window is destroyed.
 */
#include "dialogs/event/CFGMEventRewardBoardDlg.h"

#include "base/NamedText.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/ContentRules.h"
#include "game/item/cltItemInfo.h"
#include "present/CNLoading.h"
#include "present/cltTextAniManager.h"
#include "present/managers/cltHistoryInvasionInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

#include <algorithm>

const DialogLayout& CFGMEventRewardBoardDlg::Layout() const
{
    using D = CFGMEventRewardBoardDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::backs>(13376, u"imagestatic_bg%d", From(1), kNoMouse),
        Bind<&D::picture>(13380, u"imagestatic_mainimage", kNoMouse),
        Bind<&D::invasionPicture>(13381, u"imagestatic_mainimageHI", kNoMouse),
        Unnamed<CDUIImageStatic>(13389, u"imagestatic_exp", kNoMouse),
        Bind<&D::title>(13382, u"statictext_title", kLineCentre),
        Unnamed<CDUIStatic>(13383, u"statictext_subtitle%d", Numbers{ 1, 2 }),
        Unnamed<CDUIStatic>(13385, u"statictext_subtitle3", kLineCentre),
        Bind<&D::points>(13386, u"colorstatic_point"),
        Bind<&D::explanation>(13387, u"colorstatic_explain"),
        Bind<&D::rank>(13388, u"colorstatic_myrank"),
        Bind<&D::experience>(13390, u"statictext_exptext"),
        Bind<&D::items>(13391, u"listview_rewarditem%d", From(0)),
        Bind<&D::itemTexts>(13398, u"statictext_rewarditemtext%d", From(0)),
        Unnamed<CDUIButton>(13405, u"button_close", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"Dui/Data/GMEvent/DLG_RideranEventRewardBoard.ddf",
        .dialog = u"dialog_rideranreward",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFGMEventRewardBoardDlg, CFGMEventRewardBoardDlg::kId);

// Across, the window is centred outright; down, the position from the layout counts as an offset
// from the centre. On a screen 768 high, a window 300 high with y at -20 lands at -20 + 234 = 214.
void CFGMEventRewardBoardDlg::OnCreate()
{
    SetPosition(
        (pclClient->GetScreenWidth() - GetWidth()) / 2, GetY() + (pclClient->GetScreenHeight() - GetHeight()) / 2);
}

// Cuts a strip as wide as the control out of a wider picture, with the given centre in its middle.
// With a width of 400 and a centre of 512 it runs from 312 to 712.
static void ShowInvasion(CDUIImageStatic& picture, const std::u16string& file, int32_t centre)
{
    constexpr int32_t height = 175;
    const int32_t width = picture.GetWidth(), left = centre - width / 2;
    picture.SetTexture(file.c_str());
    picture.SetTextureRect({ left, 0, left + width, height });
}

void CFGMEventRewardBoardDlg::SetResult(bool isWon, std::u16string_view eventName, bool isInvasion)
{
    // One size for each of the four background pieces, in their order, since the size is part of
    // the file name: the second piece of a win is rideranrewardwin_bg2_298x512.tga.
    constexpr const char16_t* sizes[] = { u"512x512", u"298x512", u"512x98", u"298x92" };
    for (size_t i = 0; i < backs.size(); ++i)
        backs[i]->SetTexture(
            Format(u"dui/interface/rideranreward%s_bg%d_%s.tga", isWon ? u"win" : u"lose", int32_t(i) + 1, sizes[i])
                .c_str());
    std::u16string name(eventName);
    int32_t text = isWon ? 5058 : 5059;
    invasionPicture->SetVisible(false);
    if (isInvasion)
    {
        // For an invasion the name passed in is a key, and the name to show comes from the
        // invasion's record. Without a record, title name and explanation stay empty and no
        // invasion picture is shown.
        const auto* const info = pclClient->GetHistoryInvasion().GetInfo(GetGMEventIdByName(name.c_str()));
        name = info ? InterfaceText(info->nameText).Get() : u"";
        text = info ? (isWon ? info->wonText : info->lostText) : 0;
        invasionPicture->SetVisible(info);
        if (info)
            ShowInvasion(*invasionPicture, info->picture, info->pictureCentre);
    }
    picture->SetVisible(!isInvasion);
    title->SetText(texts::EventName.With(u"eventname", name));
    explanation->SetText(text ? InterfaceText(text).OrNothing() : u"");
    // Must come before the new index is stored: StopWords stops whatever animation holds, and the
    // old words would otherwise run on with nothing left to stop them.
    StopWords(); // the board may still tell of the hunt before
    animation = cltTextAniManager::GetAniIndex(isWon ? u"TEXTANI_TBS_WIN" : u"TEXTANI_TBS_LOSE");
    hasWon = isWon;
}

// Over and over, once the picture before it is gone.
void CFGMEventRewardBoardDlg::Action()
{
    constexpr int16_t wonSounds[] = { 89, 4735 }, lostSounds[] = { 90, 4734 };
    cltTextAniManager& animations = pclClient->GetTextAni();
    // Waits while there is nothing to play, while the words still run and while the loading screen
    // is up.
    if (animation < 0 || animations.IsPlaying(animation) || pclClient->GetLoading().IsShown())
        return;
    animations.PlayAni(animation, true);
    if (!animations.IsPlaying(animation))
        return; // there is none, and each second would begin anew
    // Reached only when the words have really started, so each run of them queues its sounds once.
    for (const int16_t sound : hasWon ? wonSounds : lostSounds)
        pclClient->QueueEffectSound(sound);
}

void CFGMEventRewardBoardDlg::StopWords() const
{
    if (animation >= 0)
        pclClient->GetTextAni().PlayAni(animation, false);
}

void CFGMEventRewardBoardDlg::OnDestroy() { StopWords(); }

void CFGMEventRewardBoardDlg::SetRewardData(const GmEventRewards& rewards)
{
    // Negative numbers are shown as 0, here and in the texts below.
    rank->SetText(InterfaceText(5061).With(u"$rank", std::max(rewards.rank, 0)));
    points->SetText(
        InterfaceText(5062).With(u"$score", std::max(rewards.own.points, 0), u"$killnum", std::max(rewards.kills, 0)));
    experience->SetText(InterfaceText(5063).With(u"$8exp", std::max<int64_t>(rewards.experience, 0)));
    for (size_t i = 0; i < kRewards; ++i)
    {
        const cltItemInfo* const info = rewards.counts[i] > 0 ? FindItemInfo({ rewards.items[i] }) : nullptr;
        // Cleared before the check, so that a place without a reward does not keep the item of an
        // earlier hunt.
        items[i]->RemoveAllItems();
        itemTexts[i]->ClearText();
        if (!info)
            continue;
        SetItemKindInfoToListView(items[i], { rewards.items[i] }, cltItem::kPlainGrade, rewards.counts[i]);
        itemTexts[i]->SetText(
            texts::ItemCount.With(u"itemname", info->GetName(), u"num", GroupedNumber(rewards.counts[i]).c_str()));
    }
}
