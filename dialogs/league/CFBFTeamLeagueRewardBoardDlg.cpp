/*
 * Shows the result of a team league match: points, record, experience and items. Fill writes
 * everything into the controls and makes the board visible, but leaves the banner and sounds to
 * Action. Action runs every 500 ms and plays them once, as soon as the player is back in the game;
 * isTold keeps it from repeating them. StopWords ends the banner when a new result arrives or the
 * board is destroyed.
 */
#include "dialogs/league/CFBFTeamLeagueRewardBoardDlg.h"

#include "base/NamedText.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/cltItem.h"
#include "net/records/TeamLeague.h"
#include "present/cltTextAniManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

const DialogLayout& CFBFTeamLeagueRewardBoardDlg::Layout() const
{
    using D = CFBFTeamLeagueRewardBoardDlg;
    static constexpr const char16_t* kinds[] = { u"exp", u"workexp" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::backs>(13089, u"imagestatic_BG%d", From{ 1 }, kNoMouse),
        Bind<&D::experienceSigns>(13070, u"imagestatic_%s", Each{ kinds }, kNoMouse),
        Unnamed<CDUIStatic>(13072, u"statictext_title", kLineCentre),
        Unnamed<CDUIStatic>(13073, u"statictext_pointname"),
        Unnamed<CDUIStatic>(13074, u"statictext_recordname"),
        Unnamed<CDUIStatic>(13075, u"statictext_subtitle"),
        Bind<&D::experiences>(13076, u"statictext_%stext", Each{ kinds }),
        Bind<&D::points>(13078, u"colorstatic_point"),
        Bind<&D::record>(13079, u"colorstatic_record"),
        Unnamed<CDUIButton>(13080, u"button_close", Click<&D::CloseDialog>),
        Bind<&D::items>(13081, u"listview_rewarditem%d", From{ 0 }),
        Bind<&D::itemTexts>(13085, u"statictext_rewarditemtext%d", From{ 0 }),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"Dui/Data/BFTeamLeague/DLG_BFTeamLeagueRewardBoard.ddf",
        .dialog = u"dialog_bfteamrewardboard",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 500,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFBFTeamLeagueRewardBoardDlg, CFBFTeamLeagueRewardBoardDlg::kId);

void CFBFTeamLeagueRewardBoardDlg::Fill(const BFTeamRewardInfo& told)
{
    static constexpr const char16_t* pictures[] = { u"1_512x512", u"2_36x512", u"3_512x43", u"4_36x45" };
    // Must come before isVictory changes, since GetBanner uses it to choose the banner: otherwise
    // a defeat after a victory would try to stop the wrong one.
    StopWords(); // of the match before
    isVictory = told.isVictory;
    // Lets Action announce this result too when the same board is filled again.
    isTold = false;
    // The pictures are indexed along with backs, so both need the same number of entries in the
    // same order.
    for (size_t i = 0; i < backs.size(); i++)
        backs[i]->SetTexture(
            Format(u"DUI/Interface/bfteamleaguerewardboard%sBG%s.tga", isVictory ? u"win" : u"lose", pictures[i])
                .c_str());
    // A victory puts the plus sign in front, as in "+12". After a defeat the number brings its own
    // minus, as in "-8".
    points->SetText(InterfaceText(4966).With(
        u"$Point", told.point, u"WinPoint", Format(isVictory ? u"+%d" : u"%d", told.pointChange)));
    record->SetText(InterfaceText(4967).With(u"$Win", told.won, u"$Win2", told.lost));
    const int32_t gained[] = { told.experience, told.workExperience };
    for (size_t i = 0; i < experiences.size(); i++)
    {
        // A negative amount hides the sign and empties the text; 0 is still shown.
        experienceSigns[i]->SetVisible(gained[i] >= 0);
        experiences[i]->SetText(gained[i] >= 0 ? GroupedNumber(gained[i]) : u"");
    }
    for (size_t i = 0; i < items.size(); i++)
    {
        // Without a positive count the item is not even looked up. An unused place and an unknown
        // item end alike, with the slot hidden and its text empty.
        const cltItemInfo* const info = told.counts[i] > 0 ? FindItemInfo({ told.items[i] }) : nullptr;
        items[i]->SetVisible(info != nullptr);
        itemTexts[i]->SetText(
            info ? texts::ItemCount.With(u"itemname", info->GetName(), u"num", GroupedNumber(told.counts[i])) : u"");
        if (info)
            SetItemKindInfoToListView(items[i], { told.items[i] }, cltItem::kPlainGrade, told.counts[i]);
    }
    SetVisible(true);
}

int32_t CFBFTeamLeagueRewardBoardDlg::GetBanner() const
{
    return cltTextAniManager::GetAniIndex(isVictory ? u"TEXTANI_TBS_VICTORY" : u"TEXTANI_TBS_DEFEAT");
}

void CFBFTeamLeagueRewardBoardDlg::StopWords() const
{
    // A negative index means that there is no such banner, so nothing is stopped.
    if (GetBanner() >= 0)
        pclClient->GetTextAni().PlayAni(GetBanner(), false);
}

void CFBFTeamLeagueRewardBoardDlg::OnDestroy() { StopWords(); }

void CFBFTeamLeagueRewardBoardDlg::Action()
{
    cltTextAniManager& banners = pclClient->GetTextAni();
    // Until the player is in the game nothing is marked as told, so the announcement is put off
    // and not lost.
    if (!IsVisible() || isTold || !pclClient->IsInGame())
        return;
    // Set before the banner is looked up, so the sounds are queued only once even if there is no
    // banner.
    isTold = true;
    const int32_t banner = GetBanner();
    if (banner >= 0 && !banners.IsPlaying(banner))
        banners.PlayAni(banner, true);
    static constexpr int16_t kVictorySounds[] = { 89, 4735 }, kDefeatSounds[] = { 90, 4734 };
    // Both arrays must have the same length, or the choice between them would not give an array to
    // loop over.
    for (const int16_t sound : isVictory ? kVictorySounds : kDefeatSounds)
        pclClient->QueueEffectSound(sound);
}
