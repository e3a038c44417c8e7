/*
 * Lets the player choose between fighting alone and in a team of three, and sends the choice to
 * the server. SetMode is the one way in for the default, for clicks and for callers from outside:
 * it keeps the mode and brings text and pictures in line with it. Nothing is sent until Apply.
 */
#include "dialogs/league/CFBFTeamSelectUserMode.h"

#include "net/GameRequest.h"
#include "net/records/TeamLeague.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIRadioButton.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFBFTeamSelectUserMode::Layout() const
{
    using D = CFBFTeamSelectUserMode;
    // The order decides what a click means: Choose takes index 0 as one against one, and isChosen
    // in SetMode lists the pictures in the same order.
    static constexpr const char16_t* choices[] = { u"1vs1", u"3vs3" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(12935, u"statictext_title"),
        Unnamed<CDUIStatic>(12936, u"statictext_subtitle"),
        Bind<&D::explanation>(12937, u"colorstatic_explain"),
        Unnamed<CDUIRadioButton>(12938, u"radiobutton_onemode", kHidden), // the pictures took their place
        Unnamed<CDUIRadioButton>(12939, u"radiobutton_twomode", kHidden),
        Unnamed<CDUIRadioButton>(12940, u"radiobutton_threemode", kHidden),
        Unnamed<CDUIButton>(12941, u"button_apply", Click<&D::Apply>),
        Unnamed<CDUIButton>(12942, u"button_cancle", Click<&D::CloseDialog>),
        Bind<&D::pictures>(12943, u"imagestatic_setusermode%s", Each{ choices }, kNoMouse),
        Unnamed<CDUIButton>(12945, u"button_setusermode%s", Each{ choices }, Click<&D::Choose>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BFTeamLeague/DLG_BFTeamSelectUserMode.ddf",
        .dialog = u"dialog_bfteamselectusermode",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFBFTeamSelectUserMode, CFBFTeamSelectUserMode::kId);

void CFBFTeamSelectUserMode::OnCreate()
{
    SetPosition(300, 150);
    SetMode(kThreeAgainstThree);
}

void CFBFTeamSelectUserMode::Choose(int32_t choice) { SetMode(choice == 0 ? kOneAgainstOne : kThreeAgainstThree); }

void CFBFTeamSelectUserMode::SetMode(int32_t newMode)
{
    constexpr int32_t width = 420, height = 90, texts[] = { 4935, 4936, 4937 };
    // A player without a mode is offered three against three. Two against two is accepted too and
    // gets its text, but neither picture is marked then.
    mode = newMode == kNoTeamMode ? int32_t(kThreeAgainstThree) : newMode;
    if (mode < 0 || mode >= int32_t(std::size(texts)))
        return;
    explanation->SetText(InterfaceText(texts[mode]).Get());
    const bool isChosen[] = { mode == kOneAgainstOne, mode == kThreeAgainstThree };
    // Each picture holds two rows of 90: the plain look from 0 to 90 and the chosen one from 90 to
    // 180.
    for (size_t i = 0; i < pictures.size(); i++)
        pictures[i]->SetTextureRect({ 0, isChosen[i] ? height : 0, width, isChosen[i] ? 2 * height : height });
}

void CFBFTeamSelectUserMode::Apply()
{
    // SetMode keeps a number out of range even though it shows nothing for it, so the mode is
    // checked again before it is sent.
    if (mode < kOneAgainstOne || mode > kThreeAgainstThree)
        return;
    Send(GAMEMSG_REQUEST_BFTEAMLEAGUE_SETUSERMODE, TeamLeagueModeRequest{ .mode = mode, .place = place });
    CloseDialog();
}
