/*
 * Shows who is speaking, with figure, name and words, plays the voice, and puts the other windows
 * away behind a curtain. ShowTalkPopUp sets all this up and starts the clock; Action hides the
 * window when the time is over. Two windows, kId and kId + 1, share the class, and each looks at
 * the other before it lets the music rise or opens the curtain. Skip only sends a request and
 * stops the voice: the window itself stays until Hide.
 */
#include "dialogs/battlefield/CFBattleFieldTriggerMissionTalkPopUpDlg.h"

#include "core/WindowIds.h"
#include "engine/world/WorldEngine.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/char/KindVoices.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "net/records/BattleField.h"
#include "present/NCSoundManager.h"
#include "present/ShapeRequest.h"
#include "present/cltSoundInfoManager.h"
#include "present/cltTextAniManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/cltDUIManager.h"

const DialogLayout& CFBattleFieldTriggerMissionTalkPopUpDlg::Layout() const
{
    using D = CFBattleFieldTriggerMissionTalkPopUpDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::figure>(9039, u"imagestatic_charview1", kNoMouse),
        Bind<&D::stage>(9040, u"imagestatic_charview2", kNoMouse),
        Bind<&D::words>(9041, u"colorstatic_text"),
        Bind<&D::back>(9042, u"imagestatic_textbg", kNoMouse),
        Bind<&D::name>(9043, u"statictext_name"),
        Bind<&D::skip>(9044, u"button_skip", Click<&D::Skip>),
        Bind<&D::skipText>(9045, u"imagestatic_skiptext", When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::Skip>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/FBattleFieldTriggerMission/DLG_TRIGGERMISSIONTALKPOPUP.ddf",
        .dialog = u"dialog_triggermissiontalkpopup",
        .controls = controls,
        .actionMs = 1, // every frame
        .hidden = true,
        .always = true
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldTriggerMissionTalkPopUpDlg, CFBattleFieldTriggerMissionTalkPopUpDlg::kId,
    kBattleFieldTriggerMissionTalkPopUpWindow);

void CFBattleFieldTriggerMissionTalkPopUpDlg::Speak(const std::string& path)
{
    // The old voice is stopped by its path, so this must come before voice is overwritten. An
    // empty path only silences.
    BeSilent();
    if (path.empty())
        return;
    Sounds().LowerMusic(true);
    Sounds().PlayEffectSound(path.c_str());
    voice = path;
}

void CFBattleFieldTriggerMissionTalkPopUpDlg::BeSilent()
{
    // A window without a voice leaves the music alone, since the other one may have lowered it.
    if (voice.empty())
        return;
    Sounds().StopEffectSound(voice.c_str());
    voice.clear();
    // The cast also gives null when the other window does not exist; the music then rises.
    const auto* const other = dynamic_cast<const CFBattleFieldTriggerMissionTalkPopUpDlg*>(
        pclClient->GetDialog(GetDialogId() == kId ? kId + 1 : kId));
    Sounds().LowerMusic(other && !other->voice.empty()); // he may have begun to answer
}

void CFBattleFieldTriggerMissionTalkPopUpDlg::DrawCurtain(bool on)
{
    constexpr int32_t kShowWindows = 3, kHideWindows = 4;
    const int32_t curtain = cltTextAniManager::GetAniIndex(u"TEXTANI_BF_CURTAIN");
    // A negative index means there is no such animation; the windows are still hidden or shown.
    if (curtain >= 0)
        pclClient->GetTextAni().PlayAni(curtain, on);
    pclClient->GetDUIManager().SetUIVisible(on ? kHideWindows : kShowWindows);
}

// How much of him is seen: the tables know it for some.
void CFBattleFieldTriggerMissionTalkPopUpDlg::ShowFigure(int32_t speaker)
{
    constexpr int32_t kMargin = 4;
    const BFViewPosition* const view = pclClient->GetBattleField().FindViewPosition(speaker);
    const Rect area{ figure->GetX(), figure->GetY(), figure->GetX() + figure->GetWidth(),
        figure->GetY() + figure->GetHeight() };
    // Figures are laid out by the control's own rectangle, so it is changed for the Show call and
    // put back afterwards.
    const auto lay = [this](const Rect& rect)
    {
        figure->SetLocation(rect.left, rect.top);
        figure->SetWidth(rect.Width());
        figure->SetHeight(rect.Height());
    };
    // x and y shift the whole area, grows widens it to the right and downwards: a width of 100
    // with grows 20 becomes 120.
    if (view)
        lay({ area.left + view->x, area.top + view->y, area.right + view->x + view->grows,
            area.bottom + view->y + view->grows });
    else
        lay({ area.left + kMargin, area.top + kMargin, area.right - kMargin, area.bottom - kMargin });
    cltCharAppearance look;
    const cltCharClient* const own = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    bool known = false;
    // If someone in the player's own squad is of the speaker's kind, the figure takes his
    // appearance. The search goes on when that appearance cannot be had, and without any match
    // none is passed.
    for (int32_t place = 0; own && person && place < cltPersonInfo::kSquad && !known; place++)
        known = person->GetSol(place)->GetKind() == speaker && own->GetSolAppearance(look, place);
    figures.Show(*figure, speaker, known ? &look : nullptr, known ? uint32_t(kShowAll) : 0);
    // Without this the next speaker would start from the changed rectangle, and the offsets would
    // add up.
    lay(area);
}

// The second of two speakers stands on the other side.
void CFBattleFieldTriggerMissionTalkPopUpDlg::OnCreate()
{
    SetLastDrawn(true); // all other windows are away meanwhile
    // The first window keeps the places of the layout file.
    if (GetDialogId() == kId)
        return;
    // Flush with the right edge: the x is what the window's width leaves over.
    for (CDUIControl* const view : std::initializer_list<CDUIControl*>{ figure, stage })
        view->SetLocation(GetWidth() - view->GetWidth(), view->GetY());
    const struct
    {
        CDUIControl* control;
        Point place;
    } places[] = { { back, { 210, 211 } }, { words, { 315, 247 } }, { name, { 315, 221 } }, { skip, { 666, 300 } },
        { skipText, { 655, 329 } } };
    for (const auto& [control, place] : places)
        control->SetLocation(place.x, place.y);
}

void CFBattleFieldTriggerMissionTalkPopUpDlg::ShowTalkPopUp(
    const char16_t* text, uint32_t milliseconds, int32_t speaker, int32_t voiceText, bool inShade)
{
    constexpr uint32_t kPause = 1000;
    // An unknown kind shows nothing and leaves a running talk as it is. The later use of
    // FindKindInfo without a check relies on this.
    if (!FindKindInfo(speaker))
        return;
    std::string path;
    uint32_t spoken = 0;
    if (voiceText > 0)
    {
        path = Format("LANG/%s/FxSound/TBS/%d.ogg", GetLanguageFolder(), voiceText);
        // A negative length becomes 0 before the cast, which would otherwise turn it into a huge
        // duration.
        spoken = uint32_t(std::max(Sounds().GetSoundLength(path.c_str()), 0));
    }
    Speak(path);
    words->SetText(text);
    name->SetText(FindKindName(speaker));
    ShowFigure(speaker);
    figures.Shade(inShade);
    start = pclLogic->GetClock();
    // The longer of text and voice counts, plus a second: 3000 ms of text with a voice of 4200
    // give 5200.
    duration = std::max(milliseconds, spoken) + kPause;
    constexpr int32_t kMaySkip = 110;
    // Below an authority of 110 neither the button nor its text is there to click.
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ skip, skipText })
        control->SetVisible(pclClient->GetAuthority() >= kMaySkip);
    // Clears the request of an earlier talk; otherwise Skip would refuse this one.
    ShowSkip(false);
    SetVisible(true);
    if (const int32_t sound = FindKindInfo(speaker)->GetSoundEvent(kindvoice::kIsSelected); sound > 0)
        pclClient->QueueEffectSound(int16_t(sound));
    DrawCurtain(true);
}

void CFBattleFieldTriggerMissionTalkPopUpDlg::Hide()
{
    // Read before the window is hidden. A call on a window that was not showing must not touch the
    // curtain.
    const bool spoke = IsMeantVisible();
    SetVisible(false);
    const auto speaks = [](WindowId id)
    {
        const CDialogInterface* const other = pclClient->GetDialog(id);
        return other && other->IsMeantVisible();
    };
    if (spoke && !speaks(kId) && !speaks(kId + 1)) // the last one opens it
        DrawCurtain(false);
    // Done in any case, even when the other window keeps the curtain closed.
    BeSilent();
    figures.Clear();
}

// Music and curtain outlast the window, so they are put right before it goes.
void CFBattleFieldTriggerMissionTalkPopUpDlg::OnDestroy() { Hide(); }

void CFBattleFieldTriggerMissionTalkPopUpDlg::Action()
{
    if (IsMeantVisible() && pclLogic->GetClock() - start >= duration)
        Hide();
    // Outside the battlefield world the window closes, whatever time is left.
    if (GetCurrentWorldIndex() != kBattlefieldWorld)
        CloseDialog();
}

void CFBattleFieldTriggerMissionTalkPopUpDlg::ShowSkip(bool hasAsked)
{
    constexpr int32_t canAsk = 4439, waits = 4440, width = 152, height = 32;
    hasAskedToSkip = hasAsked;
    // The looks are stacked 32 high in the texture: 1 covers 32 to 64, and 3, once asked, covers
    // 96 to 128.
    const int32_t look = hasAsked ? 3 : 1;
    skip->SetTextureRect({ 0, look * height, width, (look + 1) * height });
    skipText->SetCaptionText(InterfaceText(hasAsked ? waits : canAsk).Get());
}

void CFBattleFieldTriggerMissionTalkPopUpDlg::Skip()
{
    // One request per talk; further clicks do nothing until ShowTalkPopUp resets the flag.
    if (hasAskedToSkip)
        return;
    Send(kRequestBFTriggerSkip, int32_t(0));
    BeSilent();
    ShowSkip(true);
}
