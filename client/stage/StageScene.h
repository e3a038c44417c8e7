// What is special about one stage of the game (game/Stage.h). A scene lives as long as the player is there; a new kind
// of place is one such class:
//
//     class HouseScene : public StageScene { … };
//     REGISTER_STAGE(HouseScene, Stage::House);
#pragma once

#include "core/Owned.h"
#include "core/Registered.h"
#include "game/Stage.h"

class cltCharClient;
struct MouseInputRecord;
namespace platform
{
    struct WindowMessage;
}

class StageScene
{
public:
    virtual ~StageScene() = default;

    // The player is called elsewhere: takes down what stands here, and leaves the stage. This scene is gone by then.
    virtual void End() {}

    virtual void ShowNames() {} // over heads
    virtual void Draw() {}      // over the world, below the windows

    virtual void OnMouse(cltCharClient& /*self*/, const MouseInputRecord* /*button*/) {} // once a frame; null: none
    virtual void ReleaseKeys() {}                                                        // nobody runs on by them
    virtual bool IsAllowed(uint32_t /*key*/) const { return true; }
    // Before the chat, the quick slots and the menus get it. A command is one of client/Accelerators.h, or Escape.
    virtual bool OnKey(const platform::WindowMessage& /*pressed*/) { return false; }
    virtual bool OnCommand(int32_t /*command*/) { return false; }
};

struct StageEntry
{
    Stage stage;
    Owned<StageScene> (*make)();
};

#define REGISTER_STAGE(type, stage)                                                                                    \
    static const Registered<StageEntry> entryOf_##type(                                                                \
        { stage, []() -> Owned<StageScene> { return MakeOwned<type>(); } })
