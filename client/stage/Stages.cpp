// From one stage to the next.
#include "client/stage/StageScene.h"
#include "game/cltClient.h"
#include "present/CVillageNotice.h"
#include "present/cltCursor.h"
#include "present/cltHelpManager.h"
#include "present/cltScreenEffect.h"
#include "present/cltTextMotion.h"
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

static Moment ComingTo(Stage stage)
{
    switch (stage)
    {
        case Stage::Arena:
        case Stage::Battlefield: return Moment::Fight;
        case Stage::House: return Moment::House;
        default: return Moment::None;
    }
}

static Moment GoingFrom(Stage stage)
{
    switch (stage)
    {
        case Stage::Front: return Moment::Entry;
        case Stage::Arena: return Moment::FightOver; // a talk may follow at once
        case Stage::Battlefield: return Moment::FightOver | Moment::Talk;
        case Stage::House: return Moment::House;
        default: return Moment::None;
    }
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
    const Moment moment = GoingFrom(stage) | ComingTo(next);
    if (HasAny(moment, Moment::Elsewhere | Moment::Talk))
    {
        if (GetScreenEffect().IsNpcTalkMode())
            GetScreenEffect().CloseNpcTalkDialogs(); // with whom he speaks is not there
        SetTalkTarget({});                           // nor whom he only clicked
    }
    GetHelpManager().HideAll(); // notes about what was pointed at
    GetVillageNotice().SetEnabled(false, 0, 0);
    GetCursor().RequestShape(kCursorNormal); // it showed what a click would have done there
    if (next == Stage::Arena || next == Stage::Battlefield)
        GetTextMotion().SetVillageGuild(nullptr, 0); // he fights somewhere else
    stage = next;
    GetDUIManager().EndOf(moment);
    scene = nullptr; // what it hid comes back
    scene = MakeScene(next);
}
