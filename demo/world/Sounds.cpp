// The demo world's sound files, the tables that say when they are heard, and the sound models of what stands and walks
// there.
#include "core/Utf.h"
#include "demo/DemoPart.h"
#include "demo/SaveFile.h"
#include "demo/TableText.h"
#include "demo/models/DemoModels.h"
#include "demo/sound/DemoSounds.h"
#include "demo/world/Heroes.h"
#include "demo/world/People.h"
#include "demo/world/SoundEvents.h"
#include "engine/audio/NiAudioController.h"
#include "engine/audio/NiAudioExtraData.h"
#include "engine/audio/NiAudioNode.h"
#include "engine/audio/NiAudioSource.h"
#include "platform/Sound.h"
#include "present/cltSoundInfoManager.h"
#include "scenegraph/NiFloatExtraData.h"
#include "scenegraph/NiStream.h"
#include "scenegraph/NiStringsExtraData.h"

namespace demo
{
    namespace
    {
        // Encodes each mix as Ogg and saves it under its own name in the folder, which must end
        // with a backslash since the name is simply appended.
        bool Save(std::u16string_view folder, const std::vector<DemoSound>& sounds)
        {
            constexpr double kQuality = 0.3;
            bool good = true;
            for (const DemoSound& sound : sounds)
            {
                const std::string file =
                    platform::EncodeSound(sound.mix.Join(), sound.mix.GetChannels(), kSoundRate, kQuality);
                // An empty encoding counts as a failure and is not saved. The old result stands
                // last in the condition, so one bad sound does not keep the later ones from being
                // written, yet the answer stays false.
                good = !file.empty() && SaveFile(std::u16string(folder) + ToUtf16(sound.name) + u".ogg", file) && good;
            }
            return good;
        }

        // --- Tables --------------------------------------------------------------------------------------------------

        struct Event
        {
            int32_t number;
            const char16_t* sound;
        };
        // Most numbers are the program's own: what it says, opens and gives.
        constexpr Event kEvents[] = { { 1, u"HitHard" }, { 2, u"Heal" }, { 3, u"Refused" }, { 4, u"Success" },
            { 5, u"Refused" }, { 6, u"Letter" }, { 7, u"Refused" }, { 8, u"Confirm" }, { 10, u"Success" },
            { 11, u"Refused" }, { 12, u"Bell" }, { 13, u"Whisper" }, { 14, u"Whisper" }, { 15, u"Whisper" },
            { 16, u"Whisper" }, { 17, u"Whisper" }, { 18, u"Announced" }, { 19, u"Choose" }, { 20, u"Open" },
            { 21, u"Bell" }, { 27, u"Quest" }, { 28, u"Alarm" }, { 33, u"Chest" }, { 34, u"Open" }, { 35, u"Open" },
            { 36, u"Close" }, { 37, u"Choose" }, { 38, u"Click" }, { 40, u"Confirm" }, { 42, u"Coins" },
            { 44, u"Open" }, { 45, u"Chest" }, { 46, u"Confirm" }, { 50, u"Arrival" }, { 51, u"Won" },
            { 59, u"Choose" }, { 69, u"Bell" }, { 70, u"Confirm" }, { 75, u"Choose" }, { 184, u"Refused" },
            { 233, u"Chest" }, { 246, u"PickUp" }, { 255, u"PickUp" }, { 328, u"Won" }, { 349, u"Refused" },
            { 1917, u"Coins" }, { 4731, u"Refused" }, { 127, u"Won" }, { 128, u"Refused" }, { 4766, u"Won" },
            { 4773, u"Refused" }, { 4774, u"Choose" }, { 4775, u"Bell" }, { 4776, u"Confirm" }, { 4777, u"Announced" },
            { 4778, u"Open" }, { 4779, u"Won" }, { 4751, u"Announced" }, { kHitEvent, u"Hit" },
            { kHardHitEvent, u"HitHard" }, { kEvadeEvent, u"Evade" }, { kShieldEvent, u"Shield" },
            { kHealEvent, u"Heal" }, { kBowEvent, u"Bow" }, { kFireEvent, u"Fire" }, { kGreetingEvent, u"Greeting" },
            { kHighGreetingEvent, u"GreetingHigh" }, { kEffortEvent, u"Effort" }, { kPainEvent, u"Pain" },
            { kBladeEvent, u"Blade" }, { kGrowlEvent, u"Growl" }, { kYelpEvent, u"Yelp" },
            { kLevelUpEvent, u"LevelUp" } };

        // What a kind cries when it is chosen or spoken to, when it falls, when it is selected in a battle, and when it
        // strikes.
        constexpr struct
        {
            const char16_t* kind;
            // Fields that a row leaves out are zero, and zero is written to the table as it is: a
            // villager has only the first of the four.
            int32_t chosen, falls, selected, strikes;
        } kVoices[] = { { u"HEROMSWD2", kGreetingEvent, kPainEvent, kBladeEvent, kEffortEvent },
            { u"SWORDMAN1", kGreetingEvent, kPainEvent, kBladeEvent, kEffortEvent },
            { u"SPEARMAN1", kGreetingEvent, kPainEvent, kBladeEvent, kEffortEvent },
            { u"ARCHER1", kHighGreetingEvent, kPainEvent, 0, kEffortEvent },
            { u"GUNNER1", kGreetingEvent, kPainEvent, 0, kEffortEvent },
            { u"MONK1", kGreetingEvent, kPainEvent, 0, kEffortEvent },
            { u"FOXF1", kYelpEvent, kYelpEvent, 0, kYelpEvent }, { u"WOLFF1", kGrowlEvent, kYelpEvent, 0, kGrowlEvent },
            { u"BANDITF1", kGreetingEvent, kPainEvent, kBladeEvent, kEffortEvent },
            { u"BEARF1", kGrowlEvent, kGrowlEvent, 0, kGrowlEvent }, { u"STONEHOUND", 0, kShieldEvent, 0, kBladeEvent },
            { u"CONJURER", kGreetingEvent, kPainEvent, 0, kEffortEvent },
            { u"BARROWKING", kGreetingEvent, kPainEvent, kBladeEvent, kEffortEvent }, { u"VILLAGER", kGreetingEvent },
            { u"VILLAGER2", kGreetingEvent }, { u"GUARD", kGreetingEvent }, { u"WOMAN", kHighGreetingEvent },
            { u"WOMAN2", kHighGreetingEvent }, { u"BOY", kHighGreetingEvent }, { u"GIRL", kHighGreetingEvent } };

        constexpr struct
        {
            int32_t set;
            const char16_t *file, *title;
            // A tune loops unless its row says otherwise, as only the one for defeat does.
            bool loops = true;
        } kMusic[] = { { 0, u"Front", u"Morning_over_the_hills" }, { kVillageMusic, u"Village", u"Ashgrove" },
            { kBattleMusic, u"Battle", u"Foxes!" }, { kBarrowMusic, u"Barrow", u"Below_the_hill" },
            { 22, u"Front", u"Before_the_duel" },
            { cltSoundInfoManager::kDefeatMusic, u"Defeat", u"The_hero_has_fallen", false } };

        // Builds the three tables as text and saves them one after another, stopping at the first
        // that fails. The columns are fixed by the format strings, so a change there has to keep
        // step with the headings below.
        bool WriteTables()
        {
            std::u16string events, voices, music;
            // The sound goes in without an ending here, while the music rows below add .ogg to
            // theirs.
            for (const Event& event : kEvents)
                events += Format(u"%d\t0\t%s\r\n", event.number, event.sound);
            // The kind and its four events are followed by two NULL columns, which makes the six
            // events of the heading.
            for (const auto& voice : kVoices)
                voices += Format(u"%s\t%d\t%d\t%d\t%d\tNULL\tNULL\r\n", voice.kind, voice.chosen, voice.falls,
                    voice.selected, voice.strikes);
            // The file is named twice, as the first of six and as that of the field; the title
            // also goes in twice, around two NULL columns. The repeated tabs in the heading leave
            // room for the unnamed columns.
            for (const auto& tune : kMusic)
                music += Format(u"%d\t%s.ogg\tNULL\tNULL\tNULL\tNULL\tNULL\t%d\t%s.ogg\t%s\tNULL\tNULL\t%s\r\n",
                    tune.set, tune.file, tune.loops, tune.file, tune.title, tune.title);
            return SaveRows(u"LANG\\eng\\FXSound\\FXSoundInfo.ndt", u"event\tof a language\tten files", events) &&
                   SaveRows(u"CharInfo\\CharSoundEffectInfo.ndt", u"kind\tsix events", voices) &&
                   SaveRows(u"BGSound\\BGSoundInfo.ndt",
                       u"number\tsix files\t\t\t\t\t\tloops\tfile of the field\tthree titles\t\t\ttitle", music);
        }

        // --- Sound models --------------------------------------------------------------------------------------------

        struct Part
        {
            const char* file; // below FXSound
            float gain = 1, reach = 1;
            // The brook and the mill set 0 here; the other parts keep to 1.
            int32_t loops = 1;
            float share = 100; // percent
            // Left empty, the source gets no record of grounds at all.
            std::vector<std::string> grounds = {};
        };

        // Makes one node with a source below it for each part. What the part says is split: file,
        // gain, reach and loops go into the audio record, share and grounds into extra data under
        // the keys of NiRandAudioNode.
        NiPointer<NiAudioNode> MakeNode(const std::vector<Part>& parts)
        {
            const NiPointer<NiAudioNode> node = new NiRandAudioNode;
            node->SetName("Sounds");
            for (const Part& part : parts)
            {
                const NiPointer<NiAudioSource> source = new NiAudioSource;
                const NiPointer<NiAudioExtraData> record = new NiAudioExtraData;
                // Relative to the same FXSound folder into which WriteSounds saves the effects and
                // the sounds of nature, so a part's name has to be that of a sound made there.
                record->file = Format("FXSound\\%s.ogg", part.file);
                record->gain = part.gain;
                record->reach = part.reach;
                record->loopCount = part.loops;
                source->AddExtraData(NiAudioExtraData::kKey, record);
                source->AddExtraData(NiRandAudioNode::kShareName, new NiFloatExtraData(part.share));
                if (!part.grounds.empty())
                    source->AddExtraData(NiRandAudioNode::kGroundName, new NiStringsExtraData(part.grounds));
                node->AttachChild(source);
            }
            return node;
        }

        // Stands both in the saved model and in the controller that looks for the node by name, so
        // one constant serves the two.
        constexpr const char* kSoundPlace = "Sound"; // a node of the models that only sound

        // Plays one of the parts in each round of so many seconds.
        NiPointer<NiAudioNode> InRounds(
            const std::vector<Part>& parts, float seconds, float phase, const char* place = kSoundPlace)
        {
            // The controller runs from 0 to the given seconds and begins again, with its trigger
            // 0.02 seconds into the round. A round of 5.3 seconds thus triggers once in each 5.3.
            const NiPointer<NiAudioNode> node = MakeNode(parts);
            const NiPointer<NiAudioController> controller = new NiAudioController;
            controller->SetCycle(NiTimeController::Cycle::Loop);
            controller->SetBeginKeyTime(0);
            controller->SetEndKeyTime(seconds);
            // Shifts the rounds against those of other places: the three groups of birds differ in
            // phase as well as in length, so that they do not sing in step.
            controller->SetPhase(phase);
            controller->SetTriggerTime(0.02f);
            controller->SetNodeName(place);
            // Hangs the controller on the node, which keeps it after the local pointer is gone;
            // WriteFlares fetches it from there again.
            controller->SetTarget(node);
            return node;
        }

        // Writes the objects as the top-level ones of a single stream, in the order given. Saving
        // the vector's pointers rather than bare ones keeps the objects alive until the stream is
        // done.
        bool SaveModel(const std::u16string& path, const std::vector<NiPointer<NiObject>>& objects)
        {
            NiStream stream;
            for (const auto& object : objects)
                stream.InsertObject(object);
            return SaveFile(path, stream.Save());
        }

        // What one hears and does not see.
        bool SaveSoundPlace(const char16_t* name, const std::vector<Part>& parts, float seconds, float phase)
        {
            // The .nif holds nothing but a root and an empty named node to sound from; the .ac
            // beside it, under the same name, holds the sounds and refers to that node.
            const NiPointer<NiNode> root = new NiNode, place = new NiNode;
            place->SetName(kSoundPlace);
            root->AttachChild(place);
            const std::u16string path = std::u16string(u"NModel\\Demo\\") + name;
            return SaveModel(path + u".nif", { root.Get() }) &&
                   SaveModel(path + u".ac", { InRounds(parts, seconds, phase).Get() });
        }

        bool WritePlaces()
        {
            // Four birds at 15 make only 60 of the 100 percent, unlike the steps below, whose
            // shares fill the hundred.
            constexpr float kSeldom = 15;
            const std::vector<Part> songs = { { "Bird1", 0.8f, 1.8f, 1, kSeldom }, { "Bird2", 0.7f, 1.8f, 1, kSeldom },
                { "Bird3", 0.8f, 2.2f, 1, kSeldom }, { "Bird4", 0.7f, 1.8f, 1, kSeldom } };
            // Each call gives the length of a round and then its phase. The three groups of birds
            // share one list of songs and differ only in these two.
            return SaveSoundPlace(u"Brook", { { "Brook", 0.75f, 1.1f, 0 } }, 2, 0) &&
                   SaveSoundPlace(u"Mill", { { "Mill", 0.8f, 1.6f, 0 } }, 2, 0) &&
                   SaveSoundPlace(u"BirdsNear", songs, 5.3f, 1) && SaveSoundPlace(u"BirdsOak", songs, 7.1f, 3) &&
                   SaveSoundPlace(u"BirdsWood", songs, 4.1f, 2);
        }

        // What flares up is heard once.
        bool WriteFlares()
        {
            constexpr struct
            {
                const char16_t* model;
                const char* sound;
            } kFlares[] = { { u"burst", "Burst" }, { u"lightning", "Lightning" }, { u"heal", "Heal" } };
            bool good = true;
            for (const auto& flare : kFlares)
            {
                // These sounds sit at the node Body of the effect's model instead of the place
                // made for sounds, and no .nif is written here.
                const NiPointer<NiAudioNode> node = InRounds({ { flare.sound, 0.9f } }, 1, 0, "Body");
                // InRounds has set the controller to loop. Without this change a flare would sound
                // anew each second for as long as its model stayed.
                node->GetController<NiAudioController>()->SetCycle(NiTimeController::Cycle::Clamp);
                // The result so far stands last, so the remaining flares are still written after a
                // failure.
                good = SaveModel(Format(u"NModel\\Effect\\%s.ac", flare.model), { node.Get() }) && good;
            }
            return good;
        }

        // Each foot is heard when its heel comes down, on stone otherwise than on grass.
        NiPointer<NiAudioNode> MakeStep(const std::string& movement, float heel, float gain)
        {
            // Makes the node for one heel of one movement: four sounds for stone and four for
            // grass, played at the moment when the heel lands.
            static constexpr const char *kStone[] = { "Stone1", "Stone2", "Stone3", "Stone4" },
                                        *kGrass[] = { "Grass1", "Grass2", "Grass3", "Grass4" };
            // Four of these make 100.04, so together they cover the whole hundred with a little to
            // spare, where a share rounded down would leave a gap.
            constexpr float kQuarter = 25.01f, kReach = 0.6f;
            std::vector<Part> parts;
            for (size_t i = 0; i < std::size(kStone); i++)
            {
                // Only the stone sounds name their grounds; the grass ones name none and so are
                // not bound to any. Each kind has its own four quarters.
                parts.push_back({ kStone[i], gain, kReach, 1, kQuarter, { "cobble", "rock" } });
                parts.push_back({ kGrass[i], gain, kReach, 1, kQuarter });
            }
            const NiPointer<NiAudioNode> node = MakeNode(parts);
            // Tied to a sequence by its name and not to a round of its own: the trigger time
            // counts within that movement, so the step follows the animation.
            const NiPointer<NiKFMAudioController> controller = new NiKFMAudioController;
            controller->SetNodeName("Bip01");
            controller->SetSequenceName(movement);
            controller->SetTriggerTime(heel);
            controller->SetTarget(node);
            return node;
        }

        // Gathers the steps of one figure into a single file, in a folder that bears the same name
        // as the file. Without weapons it holds six nodes, one for each heel; with n weapons it
        // holds 6 × (1 + n).
        bool WriteStepsOf(std::string_view model, std::span<const int32_t> weapons)
        {
            // Two heels for each movement, at the times when they land: in RUN1 at 0.237 and 0.507
            // seconds, 0.27 apart. A change to the length of a movement calls for new times here.
            constexpr struct
            {
                const char* movement;
                float heel, gain;
            } kHeels[] = { { "WALK1", 0.5f, 0.5f }, { "WALK1", 1.02f, 0.5f }, { "RUN1", 0.237f, 0.8f },
                { "RUN1", 0.507f, 0.8f }, { "BRUN1", 0.237f, 0.8f }, { "BRUN1", 0.507f, 0.8f } };
            std::vector<NiPointer<NiObject>> feet;
            for (const auto& heel : kHeels)
            {
                // The plain movement comes first, then the same heel under the name that
                // NameMovement gives it for each weapon. The temporary pointer holds the new node
                // until the vector has its own.
                feet.push_back(MakeStep(heel.movement, heel.heel, heel.gain).Get());
                for (const int32_t weapon : weapons)
                    feet.push_back(MakeStep(NameMovement(heel.movement, weapon), heel.heel, heel.gain).Get());
            }
            return SaveModel(Format(u"NChar3D\\Char\\%s\\%s.ac", model, model), feet);
        }

        bool WriteSteps()
        {
            bool good = true;
            // Figures with a body of their own are passed over and count as good; the others get
            // the plain movements only. Heroes follow below with their weapons.
            for (const Figure& figure : GetFigures())
                good = (figure.body || WriteStepsOf(figure.code, {})) && good;
            for (const HeroBody& body : GetHeroBodies())
                good = WriteStepsOf(body.model, kHeroWeapons) && good;
            return good;
        }

        bool WriteSounds()
        {
            // Sounds come before the tables and models that name them. Unlike the loops above,
            // this chain stops at the first step that fails, so later files are then not written.
            return Save(u"BGSound\\", MakeTunes()) && Save(u"FXSound\\", MakeEffects()) &&
                   Save(u"FXSound\\", MakeNature()) && WriteTables() && WritePlaces() && WriteFlares() && WriteSteps();
        }
        DEMO_PART(Sounds, WriteSounds);
    }
}
