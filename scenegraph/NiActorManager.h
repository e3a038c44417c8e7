// Plays an actor's sequences on its skeleton, blends from one to the next, and tells a listener what happens on the
// way.
#pragma once

#include "platform/MissingFile.h"
#include "scenegraph/NiAVObject.h"
#include "scenegraph/NiActorDescription.h"
#include "scenegraph/NiSequenceData.h"
#include "scenegraph/NiStream.h"

// Says which text keys a listener wants.
class NiTextKeyMatch : public NiRefObject
{
public:
    explicit NiTextKeyMatch(const NiFixedString& text) : text(text) {}

    virtual bool IsMatch(const NiFixedString& key) { return key == text; }
    const NiFixedString& GetText() const { return text; }

protected:
    NiFixedString text;
};

// Where an actor's movements stand, for those who go along with them and may outlive him.
class NiActorClock : public NiRefObject
{
public:
    bool GetTime(int32_t sequence, float& seconds) const // false: it does not run
    {
        for (const Running& one : running)
            if (one.isOn && one.sequence == sequence)
            {
                seconds = one.seconds;
                return true;
            }
        return false;
    }

private:
    friend class NiActorManager;
    struct Running
    {
        bool isOn = false;
        int32_t sequence = 0;
        float seconds = 0;
    } running[2]; // the newer one, and the one that it replaces little by little
};

class NiActorManager : public NiObject
{
    NI_ABSTRACT(NiActorManager, NiObject);

public:
    static constexpr int32_t kNoSequence = -2;

    enum class Event : int32_t
    {
        Activated = 0,
        Deactivated = 1,
        Completed = 2, // the blend into the sequence is over
        TextKey = 3,
        EndOfSequence = 4,
    };

    class CallbackObject
    {
    public:
        virtual ~CallbackObject() = default;
        virtual void AnimActivated(NiActorManager*, int32_t /*sequence*/, float /*time*/, float /*eventTime*/) {}
        virtual void AnimDeactivated(NiActorManager*, int32_t /*sequence*/, float /*time*/, float /*eventTime*/) {}
        virtual void AnimCompleted(NiActorManager*, int32_t /*sequence*/, float /*time*/, float /*eventTime*/) {}
        virtual void TextKeyEvent(NiActorManager*, int32_t /*sequence*/, const NiFixedString& /*textKey*/,
            const NiTextKeyMatch*, float /*time*/, float /*eventTime*/)
        {
        }
        virtual void EndOfSequence(NiActorManager*, int32_t /*sequence*/, float /*time*/, float /*eventTime*/) {}
    };

    // Reads the .kfm and its model; null when either fails. Sequences are read when they are first asked for. All files
    // come through a stream with the hooks of the given one.
    static NiPointer<NiActorManager> Create(std::u16string_view kfmPath, const NiStream& hooks = {});
    NiActorManager(NiActorDescription* description, NiAVObject* root, std::u16string_view folder = {});
    ~NiActorManager() override;

    NiAVObject* GetRoot() const { return root; }
    const NiActorDescription& GetDescription() const { return *description; }

    // --- Sequences ---
    NiSequenceData* GetSequence(int32_t id); // null when it has none, or its file is missing
    bool LoadSequence(int32_t id) { return GetSequence(id) != nullptr; }
    bool LoadAllSequences();
    // By the name that the .kfm gives it, else, once it is loaded, by its own: older files number their sequences.
    int32_t FindSequence(std::string_view name) const;      // letter case does not count; kNoSequence: unknown
    void AddSequence(int32_t id, NiSequenceData* sequence); // one that was made in code
    float GetSequenceLength(int32_t id);                    // seconds at frequency 1; 0 without it

    // --- Playing ---
    bool SetTargetAnimation(int32_t id); // false when there is no such sequence
    int32_t GetTargetAnimation() const { return target; }
    int32_t GetCurrentAnimation() const { return playing; } // the target as soon as the next update has taken it
    void Update(float time); // moves the skeleton's local transforms; update the root after
    void Reset();            // stops, and forgets the time
    NiActorClock* GetClock() const { return clock; }
    // After a pause unseen: the next update moves all at once, without events for what was missed.
    void SetRefresh() { refresh = true; }
    void SetLodLevel(int32_t level) { lodLevel = level; } // above 0 the fine ends of the skeleton stay still

    // --- Events: none comes that was not registered; registering twice is the same as once ---
    void SetCallbackObject(CallbackObject* object) { callbackObject = object; }
    bool RegisterCallback(Event event, int32_t sequence, NiTextKeyMatch* match = nullptr);

protected:
    NiObject* CreateCopy() const override;
    void CloneParts(NiCloningProcess&) override;

private:
    NiActorManager(const NiActorManager& other);
    struct Player;
    struct Registration
    {
        Event event;
        int32_t sequence;
        NiPointer<NiTextKeyMatch> match;
    };

    std::unique_ptr<Player> Begin(int32_t id, float time);
    void Advance(Player& player, float time, bool silent);
    void Pose(Player& player, float share);
    void SetClock();
    void Notify(Event event, int32_t sequence, float time, float eventTime, const NiFixedString& text = {});

    NiPointer<NiActorDescription> description;
    NiPointer<NiAVObject> root;
    std::u16string folder;
    std::vector<std::pair<int32_t, NiPointer<NiSequenceData>>> sequences; // null: looked for and not found
    platform::MissingFile missedSequence;                                 // the last of them
    std::vector<Registration> registrations;
    CallbackObject* callbackObject = nullptr;
    std::unique_ptr<Player> current, previous;
    const NiPointer<NiActorClock> clock = new NiActorClock;
    std::vector<std::unique_ptr<Player>> retired; // by a listener, in the middle of their update
    int32_t target = kNoSequence, playing = kNoSequence;
    float lastTime = NiTimeController::kUnsetTime, blendStart = 0, blendDuration = 0;
    int32_t lodLevel = 0;
    bool refresh = false;
};
