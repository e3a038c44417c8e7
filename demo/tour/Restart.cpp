// What the player has set is there again after a restart: the second script follows the first with the same --user.
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/login/CFLoginDlg.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "platform/File.h"
#include "platform/Window.h"
#include "present/NCSoundManager.h"
#include "present/cltSoundInfoManager.h"

#include <cmath>

using namespace demo;

static constexpr int32_t kKey = 3, kPlace = 7, kBrightness = 2, kVolume = 4, kMusic = 1;

SCRIPT(change_settings)
{
    co_await Until("the login window", [] { return IsOpen(CFLoginDlg::kId); });
    cltClientConfig& config = GetClientConfig();
    Expect(pclClient->GetShortKeySlot(kKey) != kPlace, "the settings are new");
    pclClient->SetShortKey(kKey, kPlace);
    config.SetGammaBrightness(kBrightness);
    config.effectSoundVolume = kVolume;
    config.ApplyEffectVolume();
    config.backgroundSoundVolume = kMusic;
    config.ApplyMusicVolume();
    config.SetShowFog(false);
    pclClient->GetMainWindow()->SetPosition({ 40, 30 });
}

SCRIPT(find_settings)
{
    co_await Until("the login window", [] { return IsOpen(CFLoginDlg::kId); });
    const cltClientConfig& config = GetClientConfig();
    Expect(pclClient->GetShortKeySlot(kKey) == kPlace, "a key's squad place is kept");
    Expect(config.gammaBrightness == kBrightness, "the brightness is kept");
    Expect(config.effectSoundVolume == kVolume, "the volume of effects is kept");
    Expect(config.backgroundSoundVolume == kMusic, "the volume of music is kept");
    GetClientConfig().ApplyMusicVolume(); // as on entering the world: until then the music has a volume of its own
    constexpr float kStep = 0.2f, kMusicShare = 0.8f;
    const float gain = Sounds().GetMusicGain();
    Expect(std::abs(gain - kStep * (kMusic + 1) * kMusicShare) < 0.01f, "the music is as quiet as it was set");
    Expect(!config.showFog, "the fog stays off");
    // Without a desktop the screen is no larger than the window, which then goes to its corner: the file tells more.
    const std::string file = platform::ReadFile(u"Config/SoundConfig.dat").value_or(std::string());
    Expect(file.find("WindowPos: 40 30") != file.npos, "the window's place is kept");
}
