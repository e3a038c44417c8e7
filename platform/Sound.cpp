/*
 * Plays sounds through OpenAL and decodes them with libsndfile. Sound::Load decodes a file whole
 * into a buffer, or for a stream notes its data, and a Voice plays it from a source of its own; a
 * streaming voice gets its pieces from a SoundStream. One SoundOutput, guarded by soundLock, owns
 * the device and lists the living sounds and voices, so that StopSound can take their OpenAL
 * objects away while they live on. A thread keeps the streams filled; while a RecordedSound
 * exists, UpdateSound renders into it instead. StartSound comes first: Load answers null without
 * it.
 */
#include "platform/Sound.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "platform/Clock.h"
#include "platform/Paths.h"

#include <algorithm>
#include <atomic>
#include <chrono>
#include <cmath>
#include <condition_variable>
#include <cstdio>
#include <cstring>
#include <mutex>
#include <stop_token>
#include <thread>
#include <utility>

#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <AL/efx.h>
#include <sndfile.h>

namespace platform
{
    namespace
    {
        // Changed only after StopSound, so that an output runs from start to end as one kind: a
        // device with its thread, or a loopback rendered by UpdateSound.
        RecordedSound* recording = nullptr;

        // Reads any file that the library knows, as at most two channels of 16 bits.
        class SoundReader
        {
        public:
            explicit SoundReader(const std::filesystem::path& path) : file(sf_open(path.c_str(), SFM_READ, &info)) {}
            ~SoundReader()
            {
                if (file)
                    sf_close(file);
            }
            SoundReader(const SoundReader&) = delete;

            bool IsGood() const
            {
                constexpr int32_t kMaxChannels = 8, kMinRate = 4000, kMaxRate = 192'000;
                return file && info.frames > 0 && info.channels > 0 && info.channels <= kMaxChannels &&
                       info.samplerate >= kMinRate && info.samplerate <= kMaxRate;
            }
            const SF_INFO& GetInfo() const { return info; }
            void Seek(int64_t frame) { sf_seek(file, frame, SEEK_SET); }

            // Appends; answers the number of frames, 0 at the end.
            int64_t Read(int64_t frames, int32_t channels, std::vector<int16_t>& out)
            {
                // Samples lie frame by frame: with 2 channels frame 3 starts at index 6. The float
                // buffer is a member, so its memory is used again by the next call.
                const auto given = size_t(info.channels);
                samples.resize(size_t(frames) * given);
                const int64_t count = sf_readf_float(file, samples.data(), frames);
                for (size_t frame = 0; frame < size_t(std::max<int64_t>(count, 0)); frame++)
                {
                    const float* const from = &samples[frame * given];
                    // One channel gets the mean of the file's channels, so it cannot exceed the
                    // loudest of them. Two get the first two: a mono file goes to both sides, of
                    // six channels the last four are dropped.
                    if (channels == 1)
                    {
                        float sum = 0;
                        for (size_t i = 0; i < given; i++)
                            sum += from[i];
                        out.push_back(ToInteger(sum / float(given)));
                    }
                    else
                        for (size_t side = 0; side < size_t(channels); side++)
                            out.push_back(ToInteger(from[std::min(side, given - 1)]));
                }
                return std::max<int64_t>(count, 0);
            }

        private:
            static int16_t ToInteger(float value)
            {
                constexpr float kFull = 32767;
                // Clamped before rounding: 1.5 becomes 32767, not a wrapped number. NaN and
                // infinities become silence, for clamp and lrint cannot bring NaN into range.
                return std::isfinite(value) ? int16_t(std::lrint(std::clamp(value, -1.f, 1.f) * kFull)) : int16_t(0);
            }

            // Must stand before file: members are initialised in the order of declaration, and
            // sf_open fills info in while file is being initialised. The other way round {} would
            // erase it.
            SF_INFO info = {};
            SNDFILE* file;
            std::vector<float> samples;
        };

        ALenum FormatOf(int32_t channels) { return channels == 1 ? AL_FORMAT_MONO16 : AL_FORMAT_STEREO16; }
    }

    // A file on its way into a voice: a few pieces wait in the device's queue, so that a busy moment of the game is not
    // heard.
    class SoundStream
    {
    public:
        // Opens the file once more for itself, so that voices of the same sound keep their own
        // places in it. The sound is held by reference; the Voice's shared pointer keeps it alive.
        explicit SoundStream(const Sound& sound) : sound(sound), reader(sound.file)
        {
            alGenBuffers(kPieces, buffers);
            free.assign(std::begin(buffers), std::end(buffers));
        }
        // OpenAL refuses to delete buffers that a source still queues, so the source has to be
        // deleted before its stream.
        ~SoundStream() { alDeleteBuffers(kPieces, buffers); }

        void Refill(ALuint source)
        {
            ALint done = 0;
            // The source hands its buffers back oldest first, the order in which lengths was
            // filled. At 44100 a full piece has 22050 frames, so two finished pieces move played
            // on by 44100.
            alGetSourcei(source, AL_BUFFERS_PROCESSED, &done);
            for (; done > 0; done--)
            {
                ALuint buffer = 0;
                alSourceUnqueueBuffers(source, 1, &buffer);
                free.push_back(buffer);
                played += lengths.front();
                lengths.erase(lengths.begin());
            }
            while (!free.empty() && !atEnd && reader.IsGood())
            {
                const int64_t wanted = sound.rate / 2;
                samples.clear();
                int64_t count = 0;
                // Fills a whole piece even when the end comes in the middle. An endless sound of
                // 8000 frames fills 22050 as 8000, 8000 and 6050, going back to the start in
                // between. Two reads in a row without a frame end even an endless one, or a file
                // that yields nothing would keep the loop here for good.
                while (count < wanted && !atEnd)
                {
                    const int64_t more = reader.Read(wanted - count, sound.channels, samples);
                    count += more;
                    if (more)
                        isEmpty = false;
                    else if (endless && !isEmpty)
                    {
                        reader.Seek(0);
                        isEmpty = true; // until the next piece proves the opposite
                    }
                    else
                        atEnd = true;
                }
                if (samples.empty())
                    break;
                alBufferData(free.back(), FormatOf(sound.channels), samples.data(),
                    ALsizei(samples.size() * sizeof(samples[0])), sound.rate);
                alSourceQueueBuffers(source, 1, &free.back());
                free.pop_back();
                lengths.push_back(count);
            }
        }

        // Leaves the source stopped with an empty queue: the caller has to Refill it and start it
        // again. The queue can be detached only from a stopped source, hence the stop first;
        // afterwards even pieces that were not yet heard are free.
        void Seek(ALuint source, int64_t frame)
        {
            alSourceStop(source);
            alSourcei(source, AL_BUFFER, 0);
            free.assign(std::begin(buffers), std::end(buffers));
            lengths.clear();
            reader.Seek(frame);
            played = frame;
            atEnd = false;
        }

        // The offset counts from the oldest piece still queued and played holds what was taken off
        // before it, so the sum does not jump when Refill takes pieces off. The remainder brings
        // an endless sound back into its length: 20000 in a sound of 8000 frames is place 4000.
        int64_t GetPosition(ALuint source) const
        {
            ALint along = 0;
            alGetSourcei(source, AL_SAMPLE_OFFSET, &along);
            return (played + along) % std::max<int64_t>(sound.frames, 1);
        }
        // Becomes true only after Refill has taken the last finished piece off the queue.
        bool HasEnded() const { return atEnd && lengths.empty(); }

        bool endless = false;

    private:
        static constexpr ALsizei kPieces = 4; // of half a second

        const Sound& sound;
        SoundReader reader;
        ALuint buffers[kPieces] = {};
        std::vector<ALuint> free;
        std::vector<int64_t> lengths; // of the pieces in the queue
        std::vector<int16_t> samples;
        int64_t played = 0; // frames before the queue
        bool atEnd = false, isEmpty = false;
    };

    struct SoundOutput
    {
        ALCdevice* device = nullptr;
        ALCcontext* context = nullptr;
        std::vector<Sound*> sounds;
        std::vector<Voice*> voices;
        ALuint roomSlot = 0, roomEffect = 0, filter = 0;
        uint32_t lastTime = 0;
        double owed = 0; // frames
        std::jthread refiller;

        bool Start()
        {
            if (recording)
            {
                // Pairs of name and value, ended by 0; Render's float samples in two channels
                // depend on this format.
                const ALCint wanted[] = { ALC_FREQUENCY, RecordedSound::kRate, ALC_FORMAT_CHANNELS_SOFT,
                    ALC_STEREO_SOFT, ALC_FORMAT_TYPE_SOFT, ALC_FLOAT_SOFT, ALC_HRTF_SOFT, ALC_FALSE, 0 };
                device = alcLoopbackOpenDeviceSOFT(nullptr);
                context = device ? alcCreateContext(device, wanted) : nullptr;
                lastTime = Clock::Milliseconds();
            }
            else
            {
                setenv("ALSOFT_LOGLEVEL", "0", 0); // one line below says it
                device = alcOpenDevice(nullptr);
                context = device ? alcCreateContext(device, nullptr) : nullptr;
            }
            if (!context || !alcMakeContextCurrent(context))
            {
                if (static bool isTold = false; !std::exchange(isTold, true)) // it is looked for again and again
                    LogError("There is no sound device: the game plays in silence");
                Close();
                return false;
            }
            alDistanceModel(AL_LINEAR_DISTANCE_CLAMPED);
            if (alcIsExtensionPresent(device, ALC_EXT_EFX_NAME))
            {
                alGenAuxiliaryEffectSlots(1, &roomSlot);
                alGenEffects(1, &roomEffect);
                alGenFilters(1, &filter);
                alEffecti(roomEffect, AL_EFFECT_TYPE, AL_EFFECT_EAXREVERB);
                alFilteri(filter, AL_FILTER_TYPE, AL_FILTER_LOWPASS);
            }
            // Comes last. The thread will ask for soundLock, which StartSound holds until output
            // is set.
            if (!recording)
                refiller = std::jthread(RefillAll);
            return true;
        }

        void Close()
        {
            // The order matters: sources go first, since buffers and the effect slot cannot be
            // deleted while a source uses them. A voice whose source is 0 makes no sound from then
            // on, even after another StartSound.
            for (Voice* const voice : voices)
            {
                alDeleteSources(1, &voice->source);
                voice->source = 0;
                voice->stream.reset();
            }
            for (Sound* const sound : sounds)
                if (sound->buffer)
                    alDeleteBuffers(1, &sound->buffer), sound->buffer = 0;
            if (roomSlot)
            {
                alDeleteAuxiliaryEffectSlots(1, &roomSlot);
                alDeleteEffects(1, &roomEffect);
                alDeleteFilters(1, &filter);
            }
            alcMakeContextCurrent(nullptr);
            if (context)
                alcDestroyContext(context);
            if (device)
                alcCloseDevice(device);
        }

        void Refill()
        {
            for (Voice* const voice : voices)
                if (voice->stream && voice->asked)
                {
                    voice->stream->Refill(voice->source);
                    // Starts as AL_PLAYING so that a failed query starts nothing. Pieces were
                    // added above, so a source found stopped has something to play again.
                    ALint state = AL_PLAYING;
                    alGetSourcei(voice->source, AL_SOURCE_STATE, &state);
                    if (state != AL_PLAYING && !voice->stream->HasEnded())
                        alSourcePlay(voice->source); // it ran dry
                }
        }

        void Render()
        {
            const uint32_t now = Clock::Milliseconds();
            constexpr double kMaxFrames = RecordedSound::kRate, kSlice = 4410;
            // The unsigned difference stays right when the clock wraps: from 4294967290 to 4 it is
            // 10. After a long break at most one second is made up, and the fraction of a frame
            // waits in owed for the next call.
            owed = std::min(owed + double(now - lastTime) * RecordedSound::kRate / 1000, kMaxFrames);
            lastTime = now;
            std::vector<float> samples;
            while (owed >= 1)
            {
                // Small slices, so that Refill runs in between and a stream's queue does not run
                // dry within one long render.
                const double frames = std::floor(std::min(owed, kSlice));
                Refill();
                samples.resize(size_t(frames) * RecordedSound::kChannels);
                alcRenderSamplesSOFT(device, samples.data(), ALCsizei(frames));
                recording->Take(samples);
                owed -= frames;
            }
        }

        static void RefillAll(std::stop_token stop);
        static void NoteStart(const Sound& sound)
        {
            if (recording)
                recording->starts.push_back({ sound.file.filename().string(), recording->GetSeconds() });
        }
    };

    // Guards the output and all that hangs on it.
    static std::mutex soundLock;
    static std::unique_ptr<SoundOutput> output;

    void SoundOutput::RefillAll(std::stop_token stop)
    {
        std::mutex mine;
        std::condition_variable_any wake;
        std::unique_lock waiting(mine);
        while (!wake.wait_for(waiting, stop, std::chrono::milliseconds(200), [&] { return stop.stop_requested(); }))
        {
            const std::lock_guard guard(soundLock);
            // Asked again, since the stop may have been requested while this thread waited for
            // soundLock.
            if (output && !stop.stop_requested())
                output->Refill();
        }
    }

    bool StartSound()
    {
        const std::lock_guard guard(soundLock);
        if (output)
            return true;
        auto started = std::make_unique<SoundOutput>();
        if (!started->Start())
            return false;
        output = std::move(started);
        return true;
    }

    void StopSound()
    {
        // Three steps: the thread is taken out under the lock, joined without it, and only then is
        // the output closed. Assigning an empty jthread requests the stop and joins.
        std::jthread refiller;
        {
            const std::lock_guard guard(soundLock);
            if (output)
                refiller = std::move(output->refiller);
        }
        refiller = {}; // it may wait for the lock
        const std::lock_guard guard(soundLock);
        if (output)
            output->Close();
        output.reset();
    }

    void UpdateSound()
    {
        const std::lock_guard guard(soundLock);
        if (output && recording)
            output->Render();
    }

    bool HasSoundDevice()
    {
        const std::lock_guard guard(soundLock);
        ALCint isConnected = output != nullptr;
        if (output && !recording && alcIsExtensionPresent(output->device, "ALC_EXT_disconnect"))
            alcGetIntegerv(output->device, ALC_CONNECTED, 1, &isConnected);
        return isConnected;
    }

    bool HasRoomSound()
    {
        const std::lock_guard guard(soundLock);
        return output && output->roomSlot;
    }

    void SetEars(const SoundVector& place, const SoundVector& forward, const SoundVector& up)
    {
        const std::lock_guard guard(soundLock);
        if (!output)
            return;
        const ALfloat ways[] = { forward.x, forward.y, forward.z, up.x, up.y, up.z };
        alListener3f(AL_POSITION, place.x, place.y, place.z);
        alListenerfv(AL_ORIENTATION, ways);
    }

    bool SetSoundRoom(const SoundRoom* room)
    {
        const std::lock_guard guard(soundLock);
        if (!output || !output->roomSlot)
            return false;
        const ALuint slot = output->roomSlot, effect = output->roomEffect;
        if (!room)
        {
            alAuxiliaryEffectSloti(slot, AL_EFFECTSLOT_EFFECT, AL_EFFECT_NULL);
            return true;
        }
        // OpenAL rejects a value out of range and would keep the former one, hence the limits. A
        // small room gets less density: with size 2 the factor is 8 / 16 = 0.5, from about 2.52 on
        // it is 1.
        const struct
        {
            ALenum name;
            float value, min, max;
        } values[] = {
            { AL_EAXREVERB_DENSITY, room->density * std::min(1.f, room->size * room->size * room->size / 16), 0, 1 },
            { AL_EAXREVERB_DIFFUSION, room->diffusion, 0, 1 },
            { AL_EAXREVERB_GAIN, room->gain, 0, 1 },
            { AL_EAXREVERB_GAINHF, room->gainHigh, 0, 1 },
            { AL_EAXREVERB_DECAY_TIME, room->decay, 0.1f, 20 },
            { AL_EAXREVERB_DECAY_HFRATIO, room->decayHigh, 0.1f, 2 },
            { AL_EAXREVERB_REFLECTIONS_GAIN, room->earlyGain, 0, 3.16f },
            { AL_EAXREVERB_REFLECTIONS_DELAY, room->earlyDelay, 0, 0.3f },
            { AL_EAXREVERB_LATE_REVERB_GAIN, room->lateGain, 0, 10 },
            { AL_EAXREVERB_LATE_REVERB_DELAY, room->lateDelay, 0, 0.1f },
            { AL_EAXREVERB_ECHO_TIME, room->echoTime, 0.075f, 0.25f },
            { AL_EAXREVERB_ECHO_DEPTH, room->echoDepth, 0, 1 },
            { AL_EAXREVERB_MODULATION_TIME, room->modulationTime, 0.04f, 4 },
            { AL_EAXREVERB_MODULATION_DEPTH, room->modulationDepth, 0, 1 },
        };
        for (const auto& value : values)
            alEffectf(effect, value.name, std::clamp(value.value, value.min, value.max));
        alEffecti(effect, AL_EAXREVERB_DECAY_HFLIMIT, room->limitsDecayHigh);
        // The slot copies the effect's values when it is attached, so this comes after they are
        // set; changing the effect alone would not be heard.
        alAuxiliaryEffectSloti(slot, AL_EFFECTSLOT_EFFECT, ALint(effect));
        return true;
    }

    // --- Sounds ------------------------------------------------------------------------------------------------------

    std::shared_ptr<Sound> Sound::Load(std::u16string_view path, Use use)
    {
        {
            // Spares the decoding when there is no output. The lock is then let go, since reading
            // a long file under it would hold up the refilling.
            const std::lock_guard guard(soundLock);
            if (!output)
                return nullptr;
        }
        std::shared_ptr<Sound> sound(new Sound);
        sound->file = FindPath(path);
        sound->use = use;
        if (sound->file.empty())
            return nullptr;
        SoundReader reader(sound->file);
        constexpr int64_t kMaxFrames = 48'000 * 600; // what is longer belongs in a stream
        if (!reader.IsGood() || (use != Use::Stream && reader.GetInfo().frames > kMaxFrames))
        {
            LogWarning("%s: is no sound that can be played", ToUtf8(path));
            return nullptr;
        }
        sound->rate = reader.GetInfo().samplerate;
        // OpenAL places only sounds of one channel in space, so a placed one is mixed down.
        sound->channels = use == Use::Placed ? 1 : std::min(reader.GetInfo().channels, 2);
        sound->frames = reader.GetInfo().frames;
        std::vector<int16_t> samples;
        if (use != Use::Stream)
        {
            samples.reserve(size_t(sound->frames * sound->channels));
            constexpr int64_t kPiece = 16'384;
            // Read answers 0 at the end, which also ends the loop when the file holds less than
            // its header says; frames is then set from what was read.
            while (int64_t(samples.size()) < sound->frames * sound->channels &&
                   reader.Read(kPiece, sound->channels, samples))
                ;
            if (samples.empty())
                return nullptr;
            sound->frames = int64_t(samples.size()) / sound->channels;
        }

        // StopSound may have run meanwhile, so output is asked again. The guard must be declared
        // after sound: it is then released first on return, where ~Sound would otherwise lock the
        // same mutex a second time.
        const std::lock_guard guard(soundLock);
        if (!output)
            return nullptr;
        if (use != Use::Stream)
        {
            alGenBuffers(1, &sound->buffer);
            alBufferData(sound->buffer, FormatOf(sound->channels), samples.data(),
                ALsizei(samples.size() * sizeof(samples[0])), sound->rate);
        }
        output->sounds.push_back(sound.get());
        return sound;
    }

    std::string EncodeSound(const std::vector<float>& samples, int32_t channels, int32_t rate, double quality)
    {
        struct Memory
        {
            std::string bytes;
            size_t place = 0;
        } memory;
        SF_VIRTUAL_IO file = { [](void* to) { return sf_count_t(static_cast<Memory*>(to)->bytes.size()); },
            [](sf_count_t offset, int whence, void* to)
            {
                Memory& out = *static_cast<Memory*>(to);
                const auto from =
                    whence == SEEK_SET ? 0 : sf_count_t(whence == SEEK_CUR ? out.place : out.bytes.size());
                out.place = size_t(from + offset);
                return sf_count_t(out.place);
            },
            [](void*, sf_count_t, void*) { return sf_count_t(0); },
            [](const void* data, sf_count_t count, void* to)
            {
                Memory& out = *static_cast<Memory*>(to);
                // Grows only when writing past the end: with 100 bytes, 20 at place 90 make it
                // 110, 20 at place 40 leave it at 100.
                out.bytes.resize(std::max(out.bytes.size(), out.place + size_t(count)));
                std::memcpy(out.bytes.data() + out.place, data, size_t(count));
                out.place += size_t(count);
                return count;
            },
            [](void* to) { return sf_count_t(static_cast<Memory*>(to)->place); } };
        SF_INFO info = { .samplerate = rate, .channels = channels, .format = SF_FORMAT_OGG | SF_FORMAT_VORBIS };
        SNDFILE* const encoder = sf_open_virtual(&file, SFM_WRITE, &info, &memory);
        if (!encoder)
            return {};
        sf_command(encoder, SFC_SET_VBR_ENCODING_QUALITY, &quality, sizeof quality);
        // The encoder keeps what it gets at once on its stack.
        constexpr size_t kPiece = 4096;
        const size_t frames = samples.size() / size_t(channels);
        size_t written = 0;
        for (sf_count_t count = 1; written < frames && count > 0; written += size_t(count))
            count = sf_writef_float(
                encoder, &samples[written * size_t(channels)], sf_count_t(std::min(kPiece, frames - written)));
        // Closing writes the rest of the file into memory, so the bytes are complete only after
        // it. An incomplete encoding is answered with an empty string.
        sf_close(encoder);
        return written == frames ? std::move(memory.bytes) : std::string();
    }

    // A sound that outlives the output has had its buffer deleted and set to 0 by Close, so OpenAL
    // is not called without a context. No voice's source uses the buffer here, for a Voice holds
    // its sound.
    Sound::~Sound()
    {
        const std::lock_guard guard(soundLock);
        if (output)
            std::erase(output->sounds, this);
        if (buffer)
            alDeleteBuffers(1, &buffer);
    }

    // --- Voices ------------------------------------------------------------------------------------------------------

    Voice::Voice(std::shared_ptr<Sound> given) : sound(std::move(given))
    {
        const std::lock_guard guard(soundLock);
        if (!output || !sound)
            return;
        // Clears an older error, so that the test below speaks of alGenSources alone. A voice that
        // gets no source stays mute.
        alGetError();
        alGenSources(1, &source);
        if (alGetError() != AL_NO_ERROR || !source)
        {
            source = 0;
            return;
        }
        if (sound->use == Sound::Use::Stream)
            stream = std::make_unique<SoundStream>(*sound);
        else
            alSourcei(source, AL_BUFFER, ALint(sound->buffer));
        const bool placed = sound->use == Sound::Use::Placed;
        alSourcei(source, AL_SOURCE_RELATIVE, !placed);
        alSourcef(source, AL_ROLLOFF_FACTOR, placed ? 1 : 0);
        if (placed && output->roomSlot)
            alSource3i(source, AL_AUXILIARY_SEND_FILTER, ALint(output->roomSlot), 0, AL_FILTER_NULL);
        output->voices.push_back(this);
    }

    Voice::~Voice()
    {
        const std::lock_guard guard(soundLock);
        // With a source there is an output too, since Close sets the sources to 0. The lock is
        // released before the member sound goes, whose destructor may take it.
        if (!source)
            return;
        std::erase(output->voices, this);
        alDeleteSources(1, &source);
        stream.reset();
    }

    bool Voice::Play()
    {
        const std::lock_guard guard(soundLock);
        if (!source)
            return false;
        ALint state = AL_INITIAL;
        alGetSourcei(source, AL_SOURCE_STATE, &state);
        // alSourcePlay would start a playing source from the beginning again.
        if (state == AL_PLAYING)
            return true;
        if (state != AL_PAUSED)
            SoundOutput::NoteStart(*sound);
        if (stream && stream->HasEnded())
            stream->Seek(source, 0);
        // Filled before it is started, for a source with an empty queue stops at once.
        if (stream)
            stream->Refill(source);
        asked = true;
        alSourcePlay(source);
        return true;
    }

    void Voice::Pause()
    {
        const std::lock_guard guard(soundLock);
        asked = false;
        if (source)
            alSourcePause(source);
    }

    bool Voice::IsPlaying() const
    {
        const std::lock_guard guard(soundLock);
        if (!source || !asked)
            return false;
        ALint state = AL_STOPPED;
        alGetSourcei(source, AL_SOURCE_STATE, &state);
        // A stream that ran dry still counts as playing, since Refill starts it again.
        return state == AL_PLAYING || (stream && !stream->HasEnded());
    }

    float Voice::GetPosition() const
    {
        const std::lock_guard guard(soundLock);
        if (!source)
            return 0;
        if (stream)
            return float(stream->GetPosition(source)) / float(sound->rate);
        ALfloat seconds = 0;
        alGetSourcef(source, AL_SEC_OFFSET, &seconds);
        return seconds;
    }

    void Voice::SetPosition(float seconds)
    {
        const std::lock_guard guard(soundLock);
        if (!source)
            return;
        const float place = std::clamp(seconds, 0.f, sound->GetSeconds());
        if (!stream)
            return alSourcef(source, AL_SEC_OFFSET, place);
        stream->Seek(source, int64_t(double(place) * sound->rate));
        stream->Refill(source);
        // Seek has stopped the source. If Play was not asked for, it stays stopped, ready at the
        // new place.
        if (asked)
            alSourcePlay(source);
    }

    void Voice::SetEndless(bool on)
    {
        const std::lock_guard guard(soundLock);
        // A stream goes round in Refill, since AL_LOOPING would repeat the queue and hand no piece
        // back. Turned on after the end was reached, it takes effect after the next Seek.
        if (stream)
            stream->endless = on;
        else if (source)
            alSourcei(source, AL_LOOPING, on);
    }

    void Voice::SetGain(float gain)
    {
        const std::lock_guard guard(soundLock);
        if (source)
            alSourcef(source, AL_GAIN, std::clamp(gain, 0.f, 1.f));
    }

    void Voice::SetPlace(const SoundVector& place)
    {
        const std::lock_guard guard(soundLock);
        if (source && sound->use == Sound::Use::Placed)
            alSource3f(source, AL_POSITION, place.x, place.y, place.z);
    }

    // The gain falls in a straight line between the two: with full 5 and silent 25 it is 0.5 at
    // 15.
    void Voice::SetReach(float full, float silent)
    {
        const std::lock_guard guard(soundLock);
        if (!source || sound->use != Sound::Use::Placed)
            return;
        // Where both are the same there is no fading: it is as loud everywhere.
        alSourcef(source, AL_REFERENCE_DISTANCE, std::max(full, 0.f));
        alSourcef(source, AL_MAX_DISTANCE, std::max(silent, 0.f));
    }

    void Voice::SetCone(float inside, float outside, float outsideGain, const SoundVector& direction)
    {
        const std::lock_guard guard(soundLock);
        if (!source || sound->use != Sound::Use::Placed)
            return;
        // Angles given the other way round are swapped: 90 and 40 become 40 inside and 90 outside.
        alSourcef(source, AL_CONE_INNER_ANGLE, std::clamp(std::min(inside, outside), 0.f, 360.f));
        alSourcef(source, AL_CONE_OUTER_ANGLE, std::clamp(std::max(inside, outside), 0.f, 360.f));
        alSourcef(source, AL_CONE_OUTER_GAIN, std::clamp(outsideGain, 0.f, 1.f));
        alSource3f(source, AL_DIRECTION, direction.x, direction.y, direction.z);
    }

    void Voice::SetHindered(float direct, float room)
    {
        const std::lock_guard guard(soundLock);
        if (!source || sound->use != Sound::Use::Placed || !output->roomSlot)
            return;
        // One filter serves both paths and the other voices too: a source copies its values when
        // it is attached, so it can be changed right afterwards.
        alFilterf(output->filter, AL_LOWPASS_GAIN, std::clamp(direct, 0.f, 1.f));
        alSourcei(source, AL_DIRECT_FILTER, ALint(output->filter));
        alFilterf(output->filter, AL_LOWPASS_GAIN, std::clamp(room, 0.f, 1.f));
        alSource3i(source, AL_AUXILIARY_SEND_FILTER, ALint(output->roomSlot), 0, ALint(output->filter));
    }

    // --- Recording ---------------------------------------------------------------------------------------------------

    RecordedSound::RecordedSound(const std::filesystem::path& path)
    {
        // Ends an output on the real device before recording is set. StartSound has to be called
        // again afterwards to get the loopback one.
        StopSound();
        if (!path.empty())
        {
            SF_INFO info = { .samplerate = kRate, .channels = kChannels, .format = SF_FORMAT_WAV | SF_FORMAT_PCM_16 };
            wave = sf_open(path.c_str(), SFM_WRITE, &info);
            // Without clipping, samples beyond full volume could wrap around when turned into 16
            // bits.
            if (wave)
                sf_command(static_cast<SNDFILE*>(wave), SFC_SET_CLIPPING, nullptr, SF_TRUE);
            else
                LogError("%s: cannot be written", path.string());
        }
        recording = this;
    }

    RecordedSound::~RecordedSound()
    {
        // Comes first, because a running output's Render writes through recording and into wave.
        StopSound();
        recording = nullptr;
        if (wave)
            sf_close(static_cast<SNDFILE*>(wave));
    }

    void RecordedSound::Take(const std::vector<float>& samples)
    {
        // Two seconds of samples. last may grow to twice that before it is cut back to the newest
        // two, so the shifting happens seldom. Render hands over a second at most, so last holds
        // more than kMax when it is cut.
        constexpr size_t kMax = size_t(2) * kRate * kChannels;
        if (wave)
            sf_write_float(static_cast<SNDFILE*>(wave), samples.data(), sf_count_t(samples.size()));
        if (last.size() + samples.size() > 2 * kMax)
            last.erase(last.begin(), last.end() - ptrdiff_t(kMax));
        last.insert(last.end(), samples.begin(), samples.end());
        frames += int64_t(samples.size()) / kChannels;
    }

    double RecordedSound::GetSeconds() const { return double(frames) / kRate; }

    int32_t RecordedSound::CountStarts(std::string_view file) const
    {
        return int32_t(std::ranges::count(starts, file, &Start::file));
    }

    std::vector<float> RecordedSound::GetLast(double seconds) const
    {
        // Cut to whole frames before the channels are counted; answers less when less was kept.
        // seconds must not be negative.
        const size_t wanted = std::min(last.size(), size_t(seconds * kRate) * kChannels);
        return { last.end() - ptrdiff_t(wanted), last.end() };
    }

    // The root of the mean square over both channels: samples 0.6 and -0.6 give 0.6. Nothing
    // recorded gives 0.
    float RecordedSound::GetLoudness(double seconds) const
    {
        double sum = 0;
        const std::vector<float> samples = GetLast(seconds);
        for (const float sample : samples)
            sum += double(sample) * double(sample);
        return samples.empty() ? 0 : float(std::sqrt(sum / double(samples.size())));
    }
}
