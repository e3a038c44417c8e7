/*
 * Runs the options window, a frame around four child pages of which one shows at a time. Show
 * keeps a copy of the configuration, and the buttons below either write the live one down or copy
 * the kept one back. Both taking back and setting defaults go through ApplyOptions, so that the
 * running game follows the values, and then refresh the pages. Whether others see the hero's
 * equipment is handled apart from the rest, because the server has to be told of it.
 */
#include "dialogs/menu/CFConfigDlg.h"

#include "dialogs/community/CFAniEmoticonDlg.h"
#include "dialogs/menu/ConfigPages.h"
#include "engine/audio/NiAudioSystem.h"
#include "engine/world/FrameClock.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "net/GameRequest.h"
#include "net/records/Greeting.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

// The tabs' control ids follow the order of Page, so an id less this one is the page: 268 gives 2,
// kSystem. A new page needs its tab at the matching id.
static constexpr int32_t kFirstTab = 266;

CFConfigDlg::CFConfigDlg() = default;
CFConfigDlg::~CFConfigDlg() = default;

const DialogLayout& CFConfigDlg::Layout() const
{
    using D = CFConfigDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(263, u"statictext_title"),
        Bind<&D::pagePlace>(264, u"statictext_child"),
        Unnamed<CDUIImageStatic>(273, u"imagestatic_palytimebg", kNoMouse),
        Bind<&D::playTime>(265, u"statictext_playtime", kLineCentre),
        Unnamed<CDUIButton>(266, u"button_tab_graphic", Click<&D::ChooseTab>),
        Unnamed<CDUIButton>(267, u"button_tab_sound", Click<&D::ChooseTab>),
        Unnamed<CDUIButton>(268, u"button_tab_system", Click<&D::ChooseTab>),
        Bind<&D::masterTab>(269, u"button_tab_master", Click<&D::ChooseTab>),
        Unnamed<CDUIButton>(270, u"button_ok", Click<&D::Keep>),
        Unnamed<CDUIButton>(271, u"button_cancel", Click<&D::TakeBack>),
        Unnamed<CDUIButton>(272, u"button_default", Click<&D::SetDefaults>),
        On<&D::TakeBackAndSave>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Config/DLG_Config.ddf",
        .dialog = u"dialog_config",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFConfigDlg, CFConfigDlg::kId, Made::BeforeNeeded);

void CFConfigDlg::OnCreate()
{
    pages[kGraphic] = CreateChild<CFGraphicDlg>();
    pages[kSound] = CreateChild<CFSoundDlg>();
    // The same page twice: in the array for showing and hiding, and with its own type for the
    // greeting.
    pages[kSystem] = system = CreateChild<CFSystemDlg>();
    pages[kMaster] = CreateChild<CFConfigMasterDlg>();
    SelectPage(kGraphic);
}

// --- Showing ---

void CFConfigDlg::Show()
{
    if (IsVisible())
        return;
    SetVisible(true);
    const cltCharClient* const self = FindOwnChar();
    masterTab->SetVisible(IsGameMaster(self));
    // Play time and greeting are asked for again at each showing; without a hero, or without his
    // id, nothing is sent.
    if (self && self->GetCharUnique())
    {
        Send(GAMEMSG_REQUEST_PLAYTIME, int16_t(self->GetCharUnique().value));
        Send(GreetingRequest{ .charId = self->GetCharUnique(), .kind = Greeting::kForOptions });
    }
    if (!saved) // hidden and shown again: "Cancel" still takes all back
        saved = std::make_unique<cltClientConfig>(GetClientConfig());
    SelectPage(kGraphic);
}

void CFConfigDlg::Hide()
{
    // The pages are dialogs of their own and are hidden along with the frame. The kept copy stays.
    for (CDialogInterface* const page : pages)
        page->Hide();
    SetVisible(false);
}

void CFConfigDlg::ChooseTab(CDUIControl* tab) { SelectPage(tab->GetId() - kFirstTab); }

void CFConfigDlg::SelectPage(int32_t chosen)
{
    // Keeps both the control id and the index into pages within bounds; any other number changes
    // nothing.
    if (chosen < 0 || chosen >= kPages)
        return;
    for (int32_t page = 0; page < kPages; page++)
    {
        static_cast<CDUIButton*>(FindControl(kFirstTab + page))->SetSelected(page == chosen);
        if (page != chosen)
            pages[page]->Hide();
    }
    if (chosen != kSystem) // it stands beside that page
        pclClient->CloseDialog(CFAniEmoticonDlg::kId);
    // Refreshed before it is shown, so that it appears with the present values, and placed anew
    // each time by the frame's placeholder.
    pages[chosen]->Refresh();
    pages[chosen]->SetPosition(pagePlace->GetX(), pagePlace->GetY());
    pages[chosen]->Show();
}

void CFConfigDlg::RefreshPages()
{
    for (CDialogInterface* const page : pages)
        page->Refresh();
}

void CFConfigDlg::SetPlayTime(int32_t seconds)
{
    // A month counts as 31 days, which is why the days are taken modulo 31. 2768461 seconds are 1
    // month, 1 day, 1 hour, 1 minute and 1 second: 32 whole days leave 1 after the month.
    constexpr int32_t hour = 3600, day = 24 * hour, month = 31 * day;
    playTime->SetText(InterfaceText(662).With(u"$month", seconds / month, u"$day", seconds / day % 31, u"$hour",
        seconds / hour % 24, u"$min", seconds / 60 % 60, u"$sec", seconds % 60));
}

void CFConfigDlg::SetGreeting(const char16_t* text) { system->SetGreeting(text); }

// --- The buttons below ---

void CFConfigDlg::Keep()
{
    cltClientConfig& config = GetClientConfig();
    system->SendGreetingIfChanged();
    config.Save();
    config.SetShowEquipToOthers(int32_t(config.showEquipToOthers)); // the box is still the last hero's
    GetFrameClock().SetFrameRateLimit(config.userFps);
    CloseDialog();
}

// Brings the configuration into effect without saving it. The choice about sharing experience is
// read before ApplyAll and set again after it, so it holds whatever ApplyAll does to that field.
static void ApplyOptions()
{
    cltClientConfig& config = GetClientConfig();
    const bool distributes = config.distributeExp;
    config.ApplyAll();
    config.SetDistributeExp(distributes);
    pclClient->SetHealthBars(config.showHealthBar);
    GetFrameClock().SetFrameRateLimit(config.userFps);
}

void CFConfigDlg::TakeBack()
{
    // Without a kept copy there is nothing to go back to, and the window only closes.
    if (saved)
    {
        cltClientConfig& config = GetClientConfig();
        const auto shown = config.showEquipToOthers;
        config.CopyFrom(saved.get());
        GetAudioSystem()->SetSpeakerType(int32_t(config.speakerType));
        ApplyOptions();
        // CopyFrom has just overwritten the field, so the value in force is put back first and the
        // old one goes through the setter, only if the two differ. Opened with it on and switched
        // off since: shown is off, before is on, and the setter is called with on while the field
        // still says off.
        if (const auto before = std::exchange(config.showEquipToOthers, shown); before != shown) // the server knows it
            config.SetShowEquipToOthers(int32_t(before));
        RefreshPages();
    }
    CloseDialog();
}

// The close button cancels too, but also writes the restored configuration down. Once TakeBack has
// closed the window, no member is used here.
void CFConfigDlg::TakeBackAndSave()
{
    TakeBack();
    GetClientConfig().Save();
}

// Leaves the kept copy alone, so Cancel can take back even the defaults. Nothing is written down
// until OK.
void CFConfigDlg::SetDefaults()
{
    cltClientConfig& config = GetClientConfig();
    const auto shown = config.showEquipToOthers; // is the hero's own
    const auto world = config.selectedWorldList; // no option
    config.SetDefaults();
    config.showEquipToOthers = shown;
    config.selectedWorldList = world;
    GetAudioSystem()->SetBestSpeakerMode();
    ApplyOptions();
    RefreshPages();
}
