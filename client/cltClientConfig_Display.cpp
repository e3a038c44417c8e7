// Sizes of the window, the graphic level that follows the frame rate, and what is recorded of the screen.
#include "base/ReadTable.h"
#include "dialogs/world/CFVillageStrGateDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/Language.h"
#include "game/common/LineColour.h"
#include "platform/ScreenSizes.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDialogInterface.h"

#include <algorithm>
#include <numeric>
#include <vector>

// --- Sizes ---

static constexpr Size kSizes[] = { { 1024, 768 }, { 1280, 720 }, { 1280, 800 }, { 1280, 960 }, { 1280, 1024 },
    { 1366, 768 }, { 1440, 900 }, { 1600, 900 }, { 1600, 1200 }, { 1680, 1050 }, { 1920, 1080 }, { 1920, 1200 },
    { 2560, 1440 }, { 3840, 2160 } };

// Those of the display, and for a window the usual ones.
static std::vector<Size> ListSizes()
{
    std::vector<Size> sizes = platform::ScreenSizes();
    sizes.insert(sizes.end(), std::begin(kSizes), std::end(kSizes));
    const auto order = [](Size size) { return std::pair(size.width, size.height); };
    // unique joins neighbours alone, so the sort has to come first; it orders by width, then
    // height.
    std::ranges::sort(sizes, {}, order);
    const auto doubles = std::ranges::unique(sizes, {}, order);
    sizes.erase(doubles.begin(), doubles.end());
    return sizes;
}

static std::u16string TextOf(Size size) { return Format(u"%d x %d", size.width, size.height); }

void cltClientConfig::FindDisplayModes() { ValidateResolution(); }

bool cltClientConfig::FillResolutionList(CDUIComboBox* list)
{
    if (!list)
        return false;
    list->RemoveAllItems();
    // Sizes larger than the screen or below the minimum are left out, so the list may lack the
    // current one, and then nothing is selected here.
    for (const Size size : ListSizes())
        if (HasDisplayMode(size.width, size.height))
            list->AddTextItem(TextOf(size), 0);
    if (const int32_t chosen = list->FindItem(TextOf(resolution).c_str()); chosen >= 0)
        list->SetSelectedIndex(chosen);
    return true;
}

void cltClientConfig::ApplyResolutionText(const char16_t* text)
{
    const std::vector<Size> sizes = ListSizes();
    // The entry's text is the key: it is matched against the same TextOf that filled the list.
    // Null text matches nothing.
    const auto size = std::ranges::find_if(sizes, [&](Size each) { return text && TextOf(each) == text; });
    if (size == sizes.end() || *size == resolution)
        return;
    // Both fields change, so ValidateResolution starts from the new choice; the window is not
    // resized here.
    resolution = requestedResolution = *size;
    CDialogInterface::Tell(NotifyText(164), kLineWhite); // from the next start on
}

// --- Graphics ---

void cltClientConfig::SetShowSky(bool on) { SetShowSkyDome(on); }

void cltClientConfig::SetSkyMode(int32_t mode)
{
    constexpr int32_t shown = 1;
    SetShowSkyDome(mode == shown);
}

// Gathers frame rates until a window is full, then moves the level by one step at most. The
// samples and the window's length live in statics and carry over from call to call.
void cltClientConfig::AdaptGraphicLevel(float framesPerSecond)
{
    constexpr float tooFew = 14, plenty = 29; // no clock reports all of the usual limit, 30
    constexpr size_t longest = 400;
    static std::vector<float> samples;
    static size_t window = longest;
    // Rates below 1 are not counted, so a standstill does not drag the average down.
    if (framesPerSecond < 1)
        return;
    samples.push_back(framesPerSecond);
    if (samples.size() < window)
        return;
    const float average = std::accumulate(samples.begin(), samples.end(), 0.0f) / float(samples.size());
    samples.clear();
    // The next window follows the rate just measured: an average of 12 waits for 120 samples, one
    // of 60 stops at 400.
    window = std::clamp<size_t>(size_t(average * 10), 1, longest);
    // With the level at 2 and graphicLevel at 3, an average of 29.5 gives 3 and the next such one
    // stays there; at 14 or less it goes down one.
    const int32_t level = average <= tooFew   ? currentGraphicLevel - 1
                          : average >= plenty ? std::min(currentGraphicLevel + 1, graphicLevel)
                                              : currentGraphicLevel;
    // Level 0 with too few frames gives -1 and is refused. Passing false for save keeps
    // graphicLevel, the ceiling for the way back.
    if (level >= 0 && level != currentGraphicLevel)
        SetGraphicLevel(level, false);
}

// --- Play ---

void cltClientConfig::SetShowVillageInfo(bool on)
{
    // Remembered even when no gate dialog is there to show or hide.
    showVillageInfo = on;
    if (auto* const gate = pclClient->GetDialog<CFVillageStrGateDlg>())
        on ? gate->Show() : gate->Hide();
}

void cltClientConfig::SetBattleEffect(bool on) { battleEffect = on; }

void cltClientConfig::SetAutoMoveStop(bool on)
{
    if (cltCharClient* const self = on ? nullptr : FindOwnChar())
        self->CancelAutoMove();
}

// --- Recording ---

void cltClientConfig::LoadVideoCaptureInfo(CDUIComboBox* list)
{
    constexpr uint32_t max = 17;
    if (!list)
        return;
    list->RemoveAllItems();
    uint32_t entries = 0;
    char16_t preset[128];
    int32_t value, text;
    ReadTable(
        LanguagePath(u"VideoCaptureInfo.ndt"), nullptr,
        [&]
        {
            list->AddTextItem(InterfaceText(text).Get(), 0);
            return ++entries < max;
        },
        preset, value, text);
    // A stored choice past the end of the list shows as no selection.
    list->SetSelectedIndex(videoCapture < entries ? int32_t(videoCapture) : -1);
}

// There is no recorder: the choice is only kept.
void cltClientConfig::SelectCapturePreset(int32_t preset) { videoCapture = uint32_t(preset); }
