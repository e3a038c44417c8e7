// From one stage to the next.
#include "client/stage/StageScene.h"
#include "game/cltClient.h"
#include "present/cltHelpManager.h"
#include "present/cltScreenEffect.h"
#include "ui/DialogForm.h"
#include "ui/cltDUIManager.h"

static Owned<StageScene> MakeScene(Stage stage)
{
    Owned<StageScene> made;
    Registered<StageEntry>::ForEach(
        [&](const StageEntry& entry)
        {
            if (entry.stage == stage)
                made = entry.make();
        });
    return made;
}

// What ends the windows of who comes or goes.
static Moment EndOfWindows(Stage stage)
{
    switch (stage)
    {
        case Stage::Front: return Moment::Entry;
        case Stage::Road: return Moment::None;
        case Stage::Arena:
        case Stage::Battlefield: return Moment::Fight;
        case Stage::House: return Moment::House;
    }
    return Moment::None;
}

StageScene& cltClient::GetScene()
{
    if (!scene)
        scene = MakeScene(stage);
    return *scene;
}

void cltClient::EnterStage(Stage next)
{
    if (next == stage)
        return;
    GetScene().End();
    if (next != stage)
        SetStage(next);
}

void cltClient::LeaveStage(Stage left)
{
    if (left == stage)
        SetStage(Stage::Road);
}

void cltClient::SetStage(Stage next)
{
    if (cltScreenEffect* const talks = GetScreenEffect(); talks && talks->IsNpcTalkMode())
        talks->CloseNpcTalkDialogs(-1); // with whom he speaks is not there
    if (GetHelpManager())
        GetHelpManager()->HideAll(); // notes about what was pointed at
    const Stage before = std::exchange(stage, next);
    if (GetDUIManager())
        GetDUIManager()->EndOf(EndOfWindows(before) | EndOfWindows(next));
    scene = nullptr; // what it hid comes back
    scene = MakeScene(next);
}
