/*
 * Covers the screen with picture tiles, a title and a tip while a map loads. The constructor reads
 * the tips and picture names; the two Show...Screen methods choose among them, load the tiles
 * through Show and draw one frame of their own. Later frames can call Draw(false) to add the cover
 * to what they draw. EndWhenLoaded and GiveBackMemoryLater only compare clock times, so they have
 * to be called repeatedly. Hide frees the pictures and starts the wait that GiveBackMemoryLater
 * ends.
 */
#include "present/CNLoading.h"

#include "base/NDataLoader.h"
#include "core/Random.h"
#include "core/Utf.h"
#include "dialogs/event/CFGMEventKillCountDlg.h"
#include "dialogs/event/CFTrainingLevelDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/char/cltSolInfo.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "patcher/NPatch.h"
#include "platform/Canvas.h"
#include "platform/Gpu.h"
#include "platform/Machine.h"
#include "platform/TextFile.h"
#include "present/NCSoundManager.h"
#include "present/NScreenTextureDraw.h"
#include "present/ScreenSpace.h"
#include "present/cltD3DFontManager.h"
#include "present/cltSoundInfoManager.h"
#include "present/managers/CutSceneManager.h"
#include "present/managers/LiteCutSceneManager.h"

namespace
{
    constexpr int32_t kTitle = 18, kLoadingText = 19; // numbered pictures
    constexpr int32_t kPatchingTip = 125;
    constexpr size_t kMaxTips = 50, kMaxGroups = 10, kMaxNames = 20;

    // Reads up to 50 numbers and stops at the first thing that isn't one. A file that can't be
    // opened gives an empty list, with which Show refuses; an open file without numbers gives a
    // single 0, with which the pictures appear without a tip.
    std::vector<int32_t> ReadTips(std::u16string_view path)
    {
        std::vector<int32_t> tips;
        platform::TextFile file(path, platform::TextMode::Read);
        for (int32_t tip = 0; tips.size() < kMaxTips && file.IsOpen() && file.ReadNumbers({ &tip }) == 1;)
            tips.push_back(tip);
        if (tips.empty() && file.IsOpen())
            tips.push_back(0); // the pictures are shown all the same
        return tips;
    }

    void ReadNames(NDataLoader& table, int32_t count, std::vector<std::string>& names)
    {
        char16_t name[256];
        // Rows beyond the twentieth name are still read, though not kept, so that the table stands
        // at the next group's head afterwards.
        for (int32_t i = 0; i < count && table.ReadRow(name); i++)
            if (names.size() < kMaxNames)
                names.push_back(ToUtf8(name));
    }

    // Falls back to the given name for a missing list, an empty list and an empty entry alike.
    std::string PickName(const std::vector<std::string>* names, const char* otherwise)
    {
        const auto* name = names && !names->empty() ? &(*names)[size_t(RandomBelow(int32_t(names->size())))] : nullptr;
        return name && !name->empty() ? *name : otherwise;
    }

    // The %d stays in the result for Show to fill in: "Loading1" becomes
    // Loading/Loading1/Loading1_1.dds for the first tile.
    std::string TileFiles(const std::string& name) { return "Loading/" + name + "/" + name + "_%d.dds"; }
}

CNLoading::CNLoading() { ReadTables(); }

void CNLoading::ReadTables()
{
    tips = ReadTips(u"Loading/LoadHelp.txt");
    housingTips = ReadTips(u"Loading/HousingLoadHelp.txt");

    int32_t limit = 0, count = 0;
    if (NDataLoader table; table.LoadFile(u"Loading/LoadingData.ndt") && table.FindDataBegin())
        while (groups.size() < kMaxGroups && table.ReadRow(limit, count))
            ReadNames(table, count, groups.emplace_back(Group{ limit, {} }).names);
    if (NDataLoader table; table.LoadFile(u"Loading/HousingLoadingData.ndt") && table.FindDataBegin())
        while (table.ReadRow(count))
            ReadNames(table, count, housingNames);
}

// Takes the first group whose limit reaches the level, so the limits must rise in the table. With
// limits 10 and 20, level 15 gets the second group, and level 25 gets the last one as well. Null
// only if there are no groups.
const std::vector<std::string>* CNLoading::FindGroup(int32_t level) const
{
    for (const auto& group : groups)
        if (group.levelLimit >= level)
            return &group.names;
    return groups.empty() ? nullptr : &groups.back().names;
}

std::string CNLoading::ChooseFiles() const
{
    cltCharClient* const own = FindOwnChar();
    // The order decides: a battleground goes before an event, and an event of type 1 to 3 before
    // the pictures for the level.
    if (own && own->GetStatus().Test(cltCharStatus::Battleground))
        return TileFiles("BGLoading1");
    if (const int32_t event = own ? own->GetEventContents().type : 0; event >= 1 && event <= 3)
        return TileFiles(Format("EVTLoading%d", RandomBelow(2) + 1));
    const auto* master = pclClient->GetPersonInfoManager().GetSolInfo(kOwnSlot, 0);
    // Without a master the level counts as 0, which finds the first group if its limit isn't
    // negative.
    return TileFiles(PickName(FindGroup(master ? master->GetLevel() : 0), "Loading1"));
}

bool CNLoading::Show(const std::string& files, const std::vector<int32_t>& texts)
{
    for (size_t i = 0; i < tiles.size(); i++)
    {
        auto& tile = tiles[i];
        tile.Create();
        tile.LoadTexture(Format(files, int32_t(i + 1)).c_str(), 0, 0, 0, 0);
        // Tiles lie in rows of two on a grid of 512: index 1 goes to 512, 0 and index 2 to 0, 512,
        // before scaling to the screen.
        tile.SetPosition(ScaleToScreenX(i % 2 ? 512 : 0), ScaleToScreenY(i / 2 ? 512 : 0));
        tile.SetSize(ScaleToScreenX(tile.GetTextureWidth()), ScaleToScreenY(tile.GetTextureHeight()));
    }
    // Without texts shown stays false, so Draw does nothing.
    if (texts.empty())
        return false;
    tip = texts[size_t(RandomBelow(int32_t(texts.size())))];
    // Draw switches the title and the loading text on again after this.
    pclClient->GetScreenTexture().HideAll();
    return shown = true;
}

void CNLoading::ShowLoadingScreen(int32_t)
{
    // Ends an earlier cover first, because Hide empties the tiles that Show is about to fill.
    Hide();
    if (const auto* own = FindOwnChar(); own && own->GetStatus().Test(cltCharStatus::PopStage))
        for (const WindowId dialog : { CFGMEventKillCountDlg::kId, CFTrainingLevelDlg::kId })
            pclClient->CloseDialog(dialog);
    if (!Show(ChooseFiles(), tips))
        return;
    Sounds().StopBackgroundMusic();
    Draw(true);
}

void CNLoading::ShowHousingLoadingScreen(int32_t)
{
    Hide();
    if (Show(TileFiles(PickName(&housingNames, "HousingLoading1")), housingTips))
        Draw(true);
}

void CNLoading::Draw(bool standalone)
{
    if (!shown)
        return;
    // A standalone call clears, flushes and presents by itself; otherwise that is left to the
    // frame it is drawn into.
    if (standalone)
        platform::gpu::Clear(platform::gpu::kClearAll, 0xFF000000);

    for (auto& tile : tiles)
        tile.Render();
    auto& pictures = pclClient->GetScreenTexture();
    int32_t width = 0, height = 0;
    pictures.GetImageSize(kTitle, &width, &height);
    // Centres the title around 512: a width of 300 starts at 362.
    pictures.ShowAt(kTitle, true, 512 - width / 2, 0, 1, kScreenStill, false, false);
    pictures.ShowAt(kLoadingText, true, 384, 556, 1, kScreenStill, false, false);
    pictures.DrawOne(kTitle);
    pictures.DrawOne(kLoadingText);

    const auto* patcher = GetPatcher();
    // While the patcher isn't ready, its own tip in yellow takes the place of the chosen one, even
    // if that is 0.
    const bool patching = patcher && !patcher->IsReady();
    constexpr int16_t kFont = 3;
    if (const int32_t text = patching ? kPatchingTip : tip) // none: the list was empty
        GetScreenFonts().DrawTextAt(GetText_GameTip(text), int16_t(GetScreenSize().width / 2),
            int16_t(ScaleToScreenY(715)), false, -1, patching ? 0xFFFFFF00 : 0xFFFFFFFF, kFont, platform::kTextCentre,
            0);

    if (standalone)
    {
        platform::GetCanvas().Flush();
        platform::gpu::Present();
    }
}

void CNLoading::EndWhenLoaded(bool loaded)
{
    const uint32_t now = pclClient->GetClock();
    // Zero means that loading isn't done. The first loaded call notes the time, and a call with
    // false starts the wait anew. If that time is 5000, the cover is still there at 6000 and goes
    // at 6001.
    if (!loaded || loadedAt == 0)
        loadedAt = loaded ? now : 0;
    else if (now - loadedAt > 1000)
        Hide();
}

// A world's own programs and pictures are made with its first frames, which takes room once more. Others follow on the
// way, and for each the driver brings its whole compiler.
void CNLoading::GiveBackMemoryLater()
{
    constexpr uint32_t kSettled = 10'000;
    const uint32_t now = pclClient->GetClock();
    // Each change in the number of programs starts the wait again, so memory is given back only
    // after 10,000 clock units without a new one.
    if (const uint64_t made = platform::gpu::CountersSinceStart().programs; made != programs)
    {
        programs = made;
        grownAt = now;
    }
    // Zero means that nothing is due.
    if (!grownAt || now - grownAt < kSettled)
        return;
    // Cleared so that it happens once, until new programs or another Hide set it again.
    grownAt = 0;
    platform::GiveBackMemory();
}

void CNLoading::Hide()
{
    loadedAt = 0;
    // A second call ends here, so the Show methods can call this without a cover being up.
    if (!std::exchange(shown, false))
        return;
    platform::GetCanvas().Flush(); // this frame still shows them
    for (auto& tile : tiles)
        tile.Create(); // the next map shows others
    NScreenTextureDraw& pictures = pclClient->GetScreenTexture();
    // Both must be switched off before UnloadHidden, which would otherwise pass them over.
    for (const int32_t picture : { kTitle, kLoadingText })
        pictures.ShowAt(picture, false, 0, 0, 0, 0, false, false);
    pictures.UnloadHidden(); // among them those of the login
    platform::GiveBackMemory();
    // Starts the wait for a second round in GiveBackMemoryLater, even if no more programs are
    // made.
    grownAt = pclClient->GetClock();
    // What waited for the cover to go gets its turn last, when shown is already false and the
    // pictures are unloaded.
    pclClient->GetCutScenes().ProcessPending();
    pclClient->GetLiteCutScenes().RequestRetry();
}
