/*
 * Gives game masters a page of switches for the camera, sky, loading and frame rate, beside a help
 * text of key combinations. Plain settings go through the kBoxes table and ConfigPage. The other
 * boxes mirror state held by the input, the world or the loader, among others, so Refresh asks
 * each owner and the Switch methods write back to it. OnCreate fills the help and the frame rates
 * before the base takes over.
 */
#include "dialogs/menu/ConfigPages.h"
#include "engine/world/N3DCBackgroundLoader.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "present/NDInput.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/UiHost.h"

namespace
{
    using C = cltClientConfig;

    // No tool tips here. The row for lowTexture has no function, so it is stored without the
    // restart notice that the graphic page gives.
    constexpr OptionBox kBoxes[] = {
        { 248, u"checkbox_showvillageinfo", {}, &C::showVillageInfo,
            [](C& config, bool on) { config.SetShowVillageInfo(on); } },
        { 256, u"checkbox_useautofps", {}, &C::useAutoFps },
        { 259, u"checkbox_view_charunique", {}, &C::showCharUnique },
        { 260, u"checkbox_rowtexture", {}, &C::lowTexture },
        { 261, u"checkbox_particle", {}, &C::enableParticle, [](C& config, bool on) { config.SetParticles(on); } },
        { 262, u"checkbox_decoration", {}, &C::enableDecoration,
            [](C& config, bool on) { config.SetDecoration(on, true); } },
    };

    struct KeyHelp
    {
        std::u16string_view key, english, korean;
    };
    // Only text for the help box; changing a line here does not change what a key does.
    constexpr KeyHelp kHelp[] = {
        { u"F7", u"Monster Item Info", u"몬스터 아이템 정보창" },
        { u"F8", u"Character Info", u"캐릭터 정보창" },
        { u"F9", u"Battle Info", u"전투방 정보창" },
        { u"F10", u"Command List", u"운영자 명령어 리스트창" },
        { u"F11", u"VisualTracker", u"VisualTracker" },
        { u"Alt(L)+4", u"Interface On/Off", u"인터페이스 On/Off" },
        { u"Alt(R)+1", u"Map Grid", u"Map Grid" },
        { u"Alt(R)+2", u"Gray Scale", u"Gray Scale" },
        { u"Alt(R)+3", u"Persistence of Vision", u"잔상효과" },
        { u"Alt(R)+5", u"Drop Shadow On/Off", u"그림자 효과 On/Off" },
        { u"Alt(R)+7", u"Point Road", u"로드포인터 보기" },
        { u"Alt(R)+T", u"Speed Tree On/Off", u"스피드 트리 On/Off" },
        { u"Alt(R)+P", u"Check Performance", u"퍼포먼스 체크 뷰어" },
    };

    // The label is 1000 divided by the interval, rounded down: 16 ms gives 62 and 12 ms gives 83.
    // ChooseFrameRate passes on the row's position, so the order must agree with the levels that
    // SetFrameRateLevel takes.
    constexpr struct
    {
        const char16_t* text;
        int32_t interval; // milliseconds
    } kFrameRates[] = { { u"10", 100 }, { u"20", 50 }, { u"30", 33 }, { u"40", 25 }, { u"50", 20 }, { u"62", 16 },
        { u"71", 14 }, { u"83", 12 } };
}

std::span<const OptionBox> CFConfigMasterDlg::Boxes() const { return kBoxes; }

const DialogLayout& CFConfigMasterDlg::Layout() const
{
    using D = CFConfigMasterDlg;
    // Ten rows, and the number must follow when one is added; Join appends the six boxes for 16
    // controls.
    static constexpr std::array<ControlBinding, 10> own = {
        Bind<&D::camera>(246, u"checkbox_CameraRotation", Change<&D::SwitchCamera>),
        Bind<&D::sky>(247, u"checkbox_showsky", Change<&D::SwitchSky>),
        Bind<&D::freeCamera>(249, u"checkbox_freecamerawalk", Change<&D::SwitchCameraWalk>),
        Bind<&D::walks>(257, u"checkbox_automove", Change<&D::SwitchWalks>),
        Bind<&D::loader>(258, u"checkbox_usecharthread", Change<&D::SwitchLoader>),
        Bind<&D::help>(250, u"statictext_masterhelp"),
        Unnamed<CDUIButton>(251, u"button_load", Click<&D::ReloadFile>),
        Unnamed<CDUIStatic>(252, u"statictext_Language"),
        Unnamed<CDUIStatic>(254, u"statictext_fps"),
        Bind<&D::frameRate>(255, u"combobox_fps", Change<&D::ChooseFrameRate>),
    };
    static constexpr auto controls = Join(own, BoxLines(kBoxes));
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Config/DLG_ConfigMaster.ddf",
        .dialog = u"dialog_configmaster",
        .controls = controls,
        .hidden = true };
    return layout;
}

void CFConfigMasterDlg::OnCreate()
{
    constexpr int32_t korea = 1;
    // Picks the Korean wording in this service area and the English one elsewhere.
    const bool korean = ui::ServiceArea() == korea;
    std::u16string text = korean ? u"*운영자 도움말*" : u"*GM Help*";
    for (const KeyHelp& line : kHelp)
        text += Format(u"\r\n%s : %s", line.key, korean ? line.korean : line.english);
    help->SetText(text);
    for (const auto& rate : kFrameRates)
        frameRate->AddTextItem(rate.text, rate.interval);
    // Comes last because it ends in the virtual Refresh, which can select a frame rate only once
    // the list is filled.
    ConfigPage::OnCreate();
}

void CFConfigMasterDlg::Refresh()
{
    constexpr int32_t villageInfo = 248, minLevel = 20;
    ConfigPage::Refresh();
    const cltCharClient* const self = FindOwnChar();
    // Open from level 21 on; without an own character the box is disabled. The id is that of the
    // first row in kBoxes.
    FindControl(villageInfo)->SetEnabled(self && self->GetLevel() > minLevel);
    camera->SetChecked(pclClient->GetInput().IsTurningCamera());
    sky->SetChecked(GetClientConfig().showSkyDome);
    walks->SetChecked(isWalkOn);
    const NWorldManager* const world = GetCurrentWorldManager();
    // The flag is the reverse of the box: ticked means the flag is off. Without a world the box is
    // clear.
    freeCamera->SetChecked(world && !world->GetChars().GetCharManagerFlag());
    loader->SetChecked(IsBackgroundLoadingEnabled());
    // Finds the row by its interval, so 33 selects index 2. If no row matches, the selection stays
    // as it was.
    for (int32_t i = 0; i < int32_t(std::size(kFrameRates)); i++)
        if (kFrameRates[i].interval == int32_t(GetClientConfig().frameInterval))
            frameRate->SetSelectedIndex(i);
}

void CFConfigMasterDlg::SwitchCamera() { pclClient->GetInput().SetTurningCamera(camera->IsChecked()); }

void CFConfigMasterDlg::SwitchSky() { GetClientConfig().SetShowSky(sky->IsChecked()); }

void CFConfigMasterDlg::SwitchWalks()
{
    if (std::exchange(isWalkOn, walks->IsChecked()) != isWalkOn)
        GetClientConfig().SetAutoMoveStop(isWalkOn);
}

// The camera leaves the character behind.
void CFConfigMasterDlg::SwitchCameraWalk()
{
    // Without a world nothing is switched, and the next Refresh clears the box.
    if (NWorldManager* const world = GetCurrentWorldManager())
        world->GetChars().SetCharManagerFlag(!freeCamera->IsChecked());
}

void CFConfigMasterDlg::SwitchLoader() { SetBackgroundLoadingEnabled(loader->IsChecked()); }

void CFConfigMasterDlg::ChooseFrameRate() { GetClientConfig().SetFrameRateLevel(frameRate->GetSelectedIndex()); }

void CFConfigMasterDlg::ReloadFile()
{
    cltClientConfig& config = GetClientConfig();
    // Tells which mode is in use now, not what the file asks for, so its value is kept across Load
    // and put back before Refresh.
    const bool fullScreen = config.fullScreenInUse;
    config.Load();
    config.fullScreenInUse = fullScreen;
    Refresh();
}
