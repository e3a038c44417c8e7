/*
 * Turns two tables into lists of sound files, one for effect events and one for music numbers, and
 * decides from frame to frame what is heard. Both tables are read once, in the constructor; after
 * that the lists only serve lookups. Callers put effect ids into a short queue, while Action, run
 * each frame, takes one id from it, looks after the music, places the listener and then lets the
 * sound manager do its own pass. The cltClient methods at the end are the way in for the rest of
 * the game, and they also turn a map into a music number.
 */
#include "present/cltSoundInfoManager.h"

#include "base/ReadTable.h"
#include "core/Random.h"
#include "core/Utf.h"
#include "engine/audio/NiAudioListener.h"
#include "engine/audio/NiAudioSystem.h"
#include "engine/audio/SceneSound.h"
#include "engine/world/FrameClock.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/Language.h"
#include "game/event/cltGMEventClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/world/cltEffectManager.h"
#include "game/world/cltMapManager.h"
#include "platform/Clock.h"
#include "platform/Window.h"
#include "present/CNLoading.h"
#include "present/NCSoundManager.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"
#include "scenegraph/NiNode.h"

#include <algorithm>

static constexpr size_t kMaxEffectNames = 10;
static constexpr int32_t kFrontMusic = 0;

void cltBGSoundInfo::AddFile(std::string_view path, std::string_view title)
{
    // A seventh file is dropped without notice. Rows that repeat an index add to the same list, so
    // the limit holds across rows too.
    if (GetCount() < kFiles)
        files.push_back({ std::string(path), std::string(title) });
}

NCSoundManager& Sounds() { return pclClient->GetSoundInfo().GetSoundManager(); }

cltSoundInfoManager::cltSoundInfoManager() : soundManager(MakeOwned<NCSoundManager>())
{
    constexpr float untilInTheWorld = 0.3f; // then the player's choice counts
    soundManager->SetVolume(untilInTheWorld, NCSoundManager::kMusicVolume, true);
    soundManager->SetVolume(GetClientConfig().GetEffectVolume(), NCSoundManager::kEffectVolume, true);
    soundManager->SetMusicEnabled(GetClientConfig().backgroundSound);
    soundManager->SetEffectSoundEnabled(GetClientConfig().effectSound);
    LoadEffectSoundTable();
    LoadBackgroundSoundTable();
}

cltSoundInfoManager::~cltSoundInfoManager() = default;

static bool IsNone(std::u16string_view cell) { return cell.empty() || cell == u"NULL"; }

void cltSoundInfoManager::LoadEffectSoundTable()
{
    // ReadTable fills these variables anew before each call of the lambda, which is why the lambda
    // captures them by reference and takes no arguments.
    std::u16string event, names[kMaxEffectNames];
    int32_t ofLanguage;
    const std::string language = ToUtf8(GetLanguageFolder());
    ReadTable(
        Format(u"LANG/%s/FXSound/FXSoundInfo.ndt", GetLanguageFolder()), nullptr,
        [&]
        {
            // Ids below 1 are dropped, as 0 stands for no effect in the queue.
            const int32_t id = FindEffectEventId(event.c_str());
            if (id < 1)
                return;
            // The id is the position in the list. With 3 entries, id 7 makes it grow to 8, and 3
            // to 6 stay empty lists, which PickEffectSound treats as having no sound; max keeps a
            // low id from cutting the list short.
            effects.resize(std::max(effects.size(), size_t(id) + 1));
            // A name "hit" in a row with ofLanguage set, under a language folder "xx", gives
            // LANG\xx\FXSound\hit_xx.ogg; otherwise it gives FXSound\hit.ogg.
            for (const std::u16string& name : names)
                if (!IsNone(name) && effects[size_t(id)].size() < kMaxEffectNames)
                    effects[size_t(id)].push_back(
                        ofLanguage ? Format("LANG\\%s\\FXSound\\%s_%s.ogg", language, ToUtf8(name), language)
                                   : Format("FXSound\\%s.ogg", ToUtf8(name)));
        },
        event, ofLanguage, names);
}

void cltSoundInfoManager::LoadBackgroundSoundTable()
{
    constexpr size_t kTitles = 3;
    int32_t index, loops;
    std::u16string files[cltBGSoundInfo::kFiles], fieldFile, titles[kTitles], fieldTitle;
    const auto add = [](cltBGSoundInfo& info, const std::u16string& file, const std::u16string& title)
    {
        // The table writes spaces in titles as underscores: "Old_Town" is shown as "Old Town", and
        // NULL as nothing. The file cell gets no ending here, so it has to carry its own.
        std::string shown = IsNone(title) ? "" : ToUtf8(title);
        std::ranges::replace(shown, '_', ' ');
        if (!IsNone(file))
            info.AddFile("./BGSound/" + ToUtf8(file), shown);
    };
    ReadTable(
        u"BGSound/BGSoundInfo.ndt", nullptr,
        [&]
        {
            // The music arrays have a fixed size, so a row outside 0 to 599 has no place to go.
            if (index < 0 || index >= kMusics)
                return;
            cltBGSoundInfo& info = musics[size_t(index)];
            info.SetLooping(loops > 0);
            // Only the first three files have title cells; the rest get an empty title. An empty
            // file cell is skipped together with its title, so later files move up but keep their
            // own titles.
            for (size_t i = 0; i < std::size(files); i++)
                add(info, files[i], i < kTitles ? titles[i] : u"");
            // The one field file fills all six places, so GetCount gives 6 or 0 and a random pick
            // always finds the same tune.
            for (int32_t i = 0; i < cltBGSoundInfo::kFiles; i++)
                add(fieldMusics[size_t(index)], fieldFile, fieldTitle);
        },
        index, files, loops, fieldFile, titles, fieldTitle);
}

// --- Effects ---------------------------------------------------------------------------------------------------------

int32_t cltSoundInfoManager::QueueEffectSound(int16_t id, int16_t, int16_t)
{
    // The id isn't checked against the table. One without files is accepted with 1, and later uses
    // up its turn in silence.
    if (id == 0 || queue.size() >= size_t(kQueue) || std::ranges::find(queue, id) != queue.end())
        return 0;
    queue.push_back(id);
    return 1;
}

// One of the event's sounds; null when it has none.
const char* cltSoundInfoManager::PickEffectSound(int16_t id) const
{
    // The pick is random among the files of the event. The pointer goes into the effects list,
    // which stays unchanged once the constructor has filled it.
    const bool known = id > 0 && size_t(id) < effects.size() && !effects[size_t(id)].empty();
    return known ? effects[size_t(id)][size_t(RandomBelow(int32_t(effects[size_t(id)].size())))].c_str() : nullptr;
}

void cltSoundInfoManager::PlayQueuedEffectSound()
{
    if (queue.empty())
        return;
    const int16_t id = queue.front();
    // The id leaves the queue before its file is looked up, so one without a sound can't block
    // those behind it. Five queued ids need five calls.
    queue.erase(queue.begin());
    if (const char* const file = PickEffectSound(id))
        soundManager->PlayEffectSound(file);
}

int32_t cltSoundInfoManager::StopEffectSound(int16_t id)
{
    if (id == 0 || queue.size() >= size_t(kQueue))
        return 0;
    // Which file was picked isn't remembered, so all files of the event are stopped.
    if (id > 0 && size_t(id) < effects.size())
        for (const std::string& file : effects[size_t(id)])
            soundManager->StopEffectSound(file.c_str());
    return 1;
}

// --- Music -----------------------------------------------------------------------------------------------------------

const cltBGSoundInfo* cltSoundInfoManager::GetMusic(int32_t index) const
{
    return index >= 0 && index < kMusics ? &musics[size_t(index)] : nullptr;
}

const cltBGSoundInfo* cltSoundInfoManager::GetFieldMusic(int32_t index) const
{
    return index >= 0 && index < kMusics ? &fieldMusics[size_t(index)] : nullptr;
}

static bool IsPlayingOne(const NCSoundManager& sounds, const cltBGSoundInfo& music)
{
    // Any file of the set may have been picked at random earlier, so each has to be compared.
    for (int32_t i = 0; i < music.GetCount(); i++)
        if (sounds.IsMusicPlayingFile(music.GetFile(i)))
            return true;
    return false;
}

void cltSoundInfoManager::PlayMusic(int32_t index)
{
    // Remembered even if the number has no files or its music already plays, so that PlayLastMusic
    // asks for the same again. A number outside the table, such as -1, stops the music.
    lastMusic = index;
    const cltBGSoundInfo* const music = GetMusic(index);
    if (!music || !music->GetCount())
        soundManager->StopBackgroundMusic();
    else if (!IsPlayingOne(*soundManager, *music))
        soundManager->PlayBackgroundMusic(music->GetFile(RandomBelow(music->GetCount())), music->IsLooping(), 1);
}

// A window that starts behind others is never told that it went there.
static void MuteBehindOthers(NCSoundManager& sounds)
{
    const platform::Window* const window = pclClient->GetMainWindow();
    if (!window || window->IsInFront())
        return;
    sounds.MuteMusic(true);
    sounds.MuteSoundEffects(true);
}

// The front has its tune; in the world, where the map's music has ended, that of the field goes on.
void cltSoundInfoManager::KeepMusic()
{
    constexpr uint32_t kPause = 3000;
    const bool front = !pclClient->IsInWorld() && !pclClient->IsInGame();
    const uint32_t now = platform::Clock::Milliseconds();
    // Looks every 3 seconds, or at once when the player enters or leaves the front. The unsigned
    // difference survives the clock's wrap: from 4294967000 to 1000 it is 1296.
    if (front == wasFront && now - lastLook < kPause)
        return;
    lastLook = now;
    // True on the first pass at the front too, as wasFront starts false. The front's tune then
    // replaces other music even while that still plays.
    const bool isBack = front && !wasFront;
    wasFront = front;
    const bool loads = pclClient->GetLoading().IsShown();
    if (front && (isBack || (!soundManager->IsMusicPlaying() && !loads))) // a window may have a tune of its own
    {
        PlayMusic(kFrontMusic);
        MuteBehindOthers(*soundManager);
    }
    if (front)
        return;
    const cltMapManager& maps = pclClient->GetMapManager();
    if (soundManager->IsMusicPlaying() || !maps.GetCurrentMap())
        return;
    // A map whose music set is negative uses the field music of entry 0.
    const cltBGSoundInfo* const music = GetFieldMusic(std::max(maps.GetMusicSet(maps.GetCurrentMapIndex()), 0));
    if (!music || !music->GetCount())
        return;
    // Started directly and not through PlayMusic, so lastMusic still names the music of the place.
    // It is told to loop here because the loader sets no loop flag on field music.
    soundManager->PlayBackgroundMusic(music->GetFile(RandomBelow(music->GetCount())), true, 0);
    MuteBehindOthers(*soundManager);
}

// --- Every frame -----------------------------------------------------------------------------------------------------

// They are the hero's; in battles they fly with the camera.
void cltSoundInfoManager::PlaceEars()
{
    // These values index places below, so both must keep the same order. kField has to stay 0, the
    // value ears starts with.
    enum Place
    {
        kField,
        kHouse,
        kBattle,
        kBattlefield,
    };
    static constexpr struct
    {
        NCSoundManager::DistancePreset distances;
        bool fly;
    } places[] = {
        { NCSoundManager::kFieldDistances, false },
        { NCSoundManager::kHouseDistances, false },
        { NCSoundManager::kBattleDistances, true },
        { NCSoundManager::kFieldDistances, true },
    };
    constexpr float kBattlefieldReach = 70;

    const bool isInHouse = House().IsInside();
    const uint32_t worldIndex = GetCurrentWorldIndex();
    // Being in a house counts only within the battle world; in other worlds it changes nothing
    // here.
    const Place place = worldIndex == kBattlefieldWorld ? kBattlefield
                        : worldIndex != kBattleWorld    ? kField
                        : isInHouse                     ? kHouse
                                                        : kBattle;
    // The exchange stores the new place and compares the old one, so the distances are set only
    // when the place changes and not on each frame.
    if (std::exchange(ears, place) != place)
    {
        soundManager->SetListenerOnCamera(places[place].fly);
        soundManager->SetSoundDistancePreset(places[place].distances);
        if (place == kBattlefield)
            SetSceneSoundDistances(0, kBattlefieldReach);
    }
    NWorldManager* const world = GetCurrentWorldManager();
    const cltCharClient* const own = FindOwnChar();
    const cltHousingCharInfo* const guest = place == kHouse ? pclClient->GetHousingChars().GetOwnChar() : nullptr;
    // A flying listener is already on the camera. Otherwise there must be a figure to hang it on,
    // and until one exists the next frames try again.
    if (places[place].fly || !world || !own || (place == kHouse && !guest))
        return;
    const Char3DKey key = guest ? guest->GetModel() : own->GetChar3DKey();
    const NiNode* const figure = world->GetChars().GetCharRootNode(key);
    // Compared on each frame, so the listener moves over when the hero gets another root node, and
    // nothing is done while it already hangs there.
    if (figure && GetAudioSystem()->GetListener()->GetParent() != figure)
        soundManager->AttachListenerToCharacter(world->GetChars(), key);
}

void cltSoundInfoManager::Action(float time)
{
    // The sound manager's own pass comes last, after this frame's effect, music and listener have
    // been settled.
    PlayQueuedEffectSound();
    KeepMusic();
    PlaceEars();
    soundManager->Action(time);
}

// --- The client's door -----------------------------------------------------------------------------------------------

int32_t cltClient::QueueEffectSound(int16_t id, int16_t a, int16_t b)
{
    return GetSoundInfo().QueueEffectSound(id, a, b);
}

// Despite its name this runs the whole frame pass: queue, music and listener.
void cltClient::PlayQueuedEffectSound() { GetSoundInfo().Action(float(GetFrameClock().GetTime())); }

void cltClient::PlayBackgroundMusic(int32_t map, int32_t music)
{
    const cltCharClient* const own = FindOwnChar();
    // Only a call that names neither music nor map lets the event's music take over.
    if (music <= 0 && map < 0 && GetGMEvents().PlayMusicAgain())
        return;
    // Without a map the hero's counts, or inside a house the map the house stands on.
    if (map < 0 && own)
        map = own->GetInHouse() ? House().GetInfo().map : own->GetMapIndex();
    // A music number above 0 wins over the map. With music 0 and a map whose set is 12, 12 is
    // played; a set of -1 becomes 0.
    GetSoundInfo().PlayMusic(music > 0 ? music : std::max(GetMapManager().GetMusicSet(map), 0));
}
