// Which files stand behind the effect sounds and the music of the game; plays one queued effect a pass, keeps the music
// going, and puts the player's ears where he is.
#pragma once

#include "core/Owned.h"

#include <array>
#include <cstdint>
#include <string>
#include <vector>

class NCSoundManager;

class cltBGSoundInfo
{
public:
    static constexpr int32_t kFiles = 6;

    int32_t GetCount() const { return int32_t(files.size()); }
    bool IsLooping() const { return loop; }
    const char* GetFile(int32_t k) const { return k >= 0 && k < GetCount() ? files[k].path.c_str() : ""; }
    const char* GetTitle(int32_t k) const { return k >= 0 && k < GetCount() ? files[k].title.c_str() : ""; }
    void AddFile(std::string_view path, std::string_view title);
    void SetLooping(bool on) { loop = on; }

private:
    struct File
    {
        std::string path, title;
    };
    std::vector<File> files;
    bool loop = false;
};

class cltSoundInfoManager
{
public:
    static constexpr int32_t kMusics = 600;
    static constexpr int32_t kQueue = 5;
    static constexpr int32_t kDefeatMusic = 21; // when the player's hero has fallen

    cltSoundInfoManager();
    ~cltSoundInfoManager();

    // 0 for id 0, a full queue, or an id already queued.
    int32_t QueueEffectSound(int16_t id, int16_t a = 0, int16_t b = 0);
    void PlayQueuedEffectSound();
    int32_t StopEffectSound(int16_t id);

    void PlayLastMusic() { PlayMusic(lastMusic); }            // of the place or the fight
    void PlayMusic(int32_t index);                            // one of its files; what plays already goes on
    void Action(float time);                                  // every frame
    const cltBGSoundInfo* GetMusic(int32_t index) const;      // null outside
    const cltBGSoundInfo* GetFieldMusic(int32_t index) const; // played when nothing else is
    NCSoundManager& GetSoundManager() const { return *soundManager; }

private:
    void LoadEffectSoundTable();
    void LoadBackgroundSoundTable();
    const char* PickEffectSound(int16_t id) const;
    void KeepMusic();
    void PlaceEars();

    Owned<NCSoundManager> soundManager;
    std::vector<std::vector<std::string>> effects; // files by effect event
    std::vector<int16_t> queue;
    std::array<cltBGSoundInfo, kMusics> musics, fieldMusics;
    bool wasFront = false;
    int32_t lastMusic = 0;
    int32_t ears = 0; // where they are
    uint32_t lastLook = 0;
};

NCSoundManager& Sounds();
