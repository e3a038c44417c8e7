// One step of a tutorial: when it is due, and what happens then.
#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

class cltTutorialManager;

struct TutorialTrigger
{
    // The numbers by which other rooms report what has happened.
    enum Type : int32_t
    {
        kAtOnce = 0,
        kTime = 1, // after so many milliseconds
        kQuest = 2,
        kAttack = 3,
        kSearch = 4,
        kTurnOver = 5,
        kSelectSol = 6,
        kMagic = 7,
        kPlace = 8, // the hero is so near to a tile
        kQuestDone = 9,
        kRevive = 10,
    };
    static int32_t FindType(std::u16string_view keyword); // an unknown one is due at once

    bool IsDue(uint32_t frameTime);

    int32_t type = kAtOnce;
    int32_t params[5] = {};
    bool reports = false; // the server shall know
    uint32_t waited = 0;
};

class TutorialAction
{
public:
    virtual ~TutorialAction() = default;

    // By its keyword; an unknown one does nothing.
    static std::unique_ptr<TutorialAction> Create(std::u16string_view keyword);

    virtual void OnStart(cltTutorialManager&) {}
    virtual bool Run(cltTutorialManager&) { return true; } // every frame until it answers true
    virtual void OnEnd(cltTutorialManager&) {}
    virtual void Draw() {}
    virtual void Reset() {} // the tutorial has stopped

    int32_t event = -1; // the step's number
    int32_t params[5] = {};
    std::u16string text;
};

struct TutorialStep
{
    TutorialTrigger trigger;
    std::unique_ptr<TutorialAction> action;
};
