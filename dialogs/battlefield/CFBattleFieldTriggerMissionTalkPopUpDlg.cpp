#include "dialogs/battlefield/CFBattleFieldTriggerMissionTalkPopUpDlg.h"

#include "engine/world/WorldEngine.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "net/records/BattleField.h"
#include "present/NCSoundManager.h"
#include "present/cltSoundInfoManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFBattleFieldTriggerMissionTalkPopUpDlg::Layout() const
{
    using D = CFBattleFieldTriggerMissionTalkPopUpDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::figure>(9039, u"imagestatic_charview1", kNoMouse),
        Unnamed<CDUIImageStatic>(9040, u"imagestatic_charview2", kNoMouse),
        Bind<&D::words>(9041, u"colorstatic_text"),
        Unnamed<CDUIImageStatic>(9042, u"imagestatic_textbg", kNoMouse),
        Bind<&D::name>(9043, u"statictext_name"),
        Bind<&D::skip>(9044, u"button_skip", Click<&D::Skip>),
        Unnamed<CDUIImageStatic>(9045, u"imagestatic_skiptext", InterfaceText(4439), kNoMouse),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/FBattleFieldTriggerMission/DLG_TRIGGERMISSIONTALKPOPUP.ddf",
        .dialog = u"dialog_triggermissiontalkpopup",
        .controls = controls,
        .actionMs = 1, // every frame
        .hidden = true
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldTriggerMissionTalkPopUpDlg, { 633, 634 });

// The second of two speakers stands on the other side.
void CFBattleFieldTriggerMissionTalkPopUpDlg::OnCreate()
{
    if (GetCreateValue() == 0)
        return;
    figure->SetLocation(GetWidth() - figure->GetX() - figure->GetWidth(), figure->GetY());
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ words, name })
        control->SetLocation(GetWidth() - control->GetX() - control->GetWidth(), control->GetY());
}

void CFBattleFieldTriggerMissionTalkPopUpDlg::ShowTalkPopUp(
    const char16_t* text, uint32_t milliseconds, int32_t speaker, int32_t voice)
{
    constexpr uint32_t kPause = 1000;
    if (!FindKindInfo(speaker))
        return;
    uint32_t spoken = 0;
    NCSoundManager* const sounds = pclClient->GetSoundInfo() ? pclClient->GetSoundInfo()->GetSoundManager() : nullptr;
    if (sounds && voice > 0)
    {
        const std::string path = Format("LANG/%s/FxSound/TBS/%d.ogg", GetLanguageFolder(), voice);
        sounds->PlayEffectSound(path.c_str());
        spoken = uint32_t(std::max(sounds->GetSoundLength(path.c_str()), 0));
    }
    words->SetText(text);
    name->SetText(FindKindName(speaker));
    view.Show(*figure, speaker, nullptr, 0);
    start = pclLogic->GetClock();
    duration = std::max(milliseconds, spoken) + kPause;
    skip->SetVisible(pclClient->IsGameMaster());
    SetVisible(true);
}

void CFBattleFieldTriggerMissionTalkPopUpDlg::Hide()
{
    SetVisible(false);
    view.Clear();
}

void CFBattleFieldTriggerMissionTalkPopUpDlg::Action()
{
    if (IsVisible() && pclLogic->GetClock() - start >= duration)
        Hide();
    if (GetCurrentWorldIndex() != kBattlefieldWorld)
        CloseDialog();
}

void CFBattleFieldTriggerMissionTalkPopUpDlg::Skip()
{
    Send(kRequestBFTriggerSkip, int32_t(0));
    skip->SetVisible(false);
}
