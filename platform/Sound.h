// What the player hears. A sound lies in memory or comes from its file bit by bit; voices play it, flat or at a place
// around the ears. Without a device nothing loads, voices stay silent, and no call minds.
#pragma once

#include <cstdint>
#include <filesystem>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace platform
{
    struct SoundVector // right-handed: x right, y up, z towards the listener
    {
        float x = 0, y = 0, z = 0;
    };

    bool StartSound(); // true also when it runs already
    void StopSound();  // all that sounds falls silent for good
    void UpdateSound();
    bool HasSoundDevice(); // false once it is unplugged: then all is silent until the sound is stopped and started
    bool HasRoomSound();   // the device can make rooms

    void SetEars(const SoundVector& place, const SoundVector& forward, const SoundVector& up);

    // How the walls answer the sounds that have a place. Gains are factors, times seconds.
    struct SoundRoom
    {
        float size = 7.5f, density = 1, diffusion = 1, gain = 0.316f, gainHigh = 0.9f;
        float decay = 1.5f, decayHigh = 0.8f, earlyGain = 0.05f, earlyDelay = 0.007f, lateGain = 1.25f,
              lateDelay = 0.011f;
        float echoTime = 0.25f, echoDepth = 0, modulationTime = 0.25f, modulationDepth = 0;
        bool limitsDecayHigh = true;
    };
    bool SetSoundRoom(const SoundRoom* room); // null: the open air

    class Sound
    {
    public:
        enum class Use
        {
            Flat,   // as it was recorded
            Placed, // mixed down to one point
            Stream, // flat, read while it plays
        };

        static std::shared_ptr<Sound> Load(std::u16string_view path, Use use); // null when it cannot be played
        ~Sound();
        Sound(const Sound&) = delete;
        Sound& operator=(const Sound&) = delete;

        float GetSeconds() const { return float(frames) / float(rate); }

    private:
        friend class Voice;
        friend class SoundStream;
        friend struct SoundOutput;
        Sound() = default;

        std::filesystem::path file;
        Use use = Use::Flat;
        int32_t rate = 1, channels = 1;
        int64_t frames = 0;
        uint32_t buffer = 0;
    };

    // An OGG file of samples from -1 to 1, the channels in turn; quality 0 … 1. Empty when that fails.
    std::string EncodeSound(const std::vector<float>& samples, int32_t channels, int32_t rate, double quality);

    class SoundStream;

    // One playing of a sound. A device has room for some 250 at a time; those beyond do not sound.
    class Voice
    {
    public:
        explicit Voice(std::shared_ptr<Sound> sound);
        ~Voice();
        Voice(const Voice&) = delete;
        Voice& operator=(const Voice&) = delete;

        bool Play(); // from where it stands; false: there is no room for it
        void Pause();
        bool IsPlaying() const; // not paused, and not at its end
        float GetPosition() const;
        void SetPosition(float seconds);
        void SetEndless(bool on);
        void SetGain(float gain);

        // For sounds with a place alone.
        void SetPlace(const SoundVector& place);
        void SetReach(float full, float silent); // distances between which it fades
        void SetCone(float inside, float outside, float outsideGain, const SoundVector& direction); // degrees
        void SetHindered(float direct, float room); // what walls let through, 1: all

    private:
        friend struct SoundOutput;

        std::shared_ptr<Sound> sound;
        std::unique_ptr<SoundStream> stream;
        uint32_t source = 0;
        bool asked = false; // to play, while a stream may run dry
    };

    // For tests and tours: while one lives, sound is mixed here instead of for loudspeakers, as much at each update as
    // the clock has moved.
    class RecordedSound
    {
    public:
        static constexpr int32_t kRate = 44100, kChannels = 2;

        explicit RecordedSound(const std::filesystem::path& wave = {}); // a file that gets all of it
        ~RecordedSound();
        RecordedSound(const RecordedSound&) = delete;
        RecordedSound& operator=(const RecordedSound&) = delete;

        struct Start
        {
            std::string file; // its name alone
            double seconds;   // since the recording began
        };
        const std::vector<Start>& GetStarts() const { return starts; }
        int32_t CountStarts(std::string_view file) const;
        double GetSeconds() const;

        // The last seconds, at most ten: samples of the left and right side in turn, and how loud they are on the
        // whole.
        std::vector<float> GetLast(double seconds) const;
        float GetLoudness(double seconds) const;

    private:
        friend class Voice;
        friend struct SoundOutput;
        void Take(const std::vector<float>& samples);

        std::vector<Start> starts;
        std::vector<float> last;
        int64_t frames = 0;
        void* wave = nullptr;
    };
}
