/*
 * Runs one tutorial at a time from step tables read at construction. CheckTrigger, on an event,
 * and Action, by elapsed time, both lead to RunStep, which moves on to the next step and puts the
 * action among the running ones. The steps own their actions; the running list holds plain
 * pointers into the tables, so no step may be removed while it runs.
 */
#include "present/cltTutorialManager.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "net/records/Tutorial.h"
#include "present/ScreenSpace.h"

#include <algorithm>

cltTutorialManager::cltTutorialManager()
{
    // Files are numbered from 1, the array from 0; the first table that fails to load ends the
    // loop.
    for (size_t i = 0; i < kTutorials && LoadTutorial(int32_t(i) + 1, tutorials[i]); i++)
        ;
}

bool cltTutorialManager::LoadTutorial(int32_t number, Tutorial& tutorial)
{
    int32_t event, triggerParams[5], reports, actionParams[5];
    std::u16string trigger, action, text;
    return ReadSection(
        Format(u"LANG/ALL/Tutorial/Tutorial%d.ndt", number), nullptr, u"EVENT",
        [&]
        {
            TutorialStep step;
            step.trigger.type = TutorialTrigger::FindType(trigger);
            step.trigger.reports = reports != 0;
            std::ranges::copy(triggerParams, step.trigger.params);
            step.action = TutorialAction::Create(action);
            step.action->event = event;
            step.action->text = text;
            std::ranges::copy(actionParams, step.action->params);
            // The event number is the key by which FindCurrent looks a step up; of two rows with
            // the same number the first stays.
            tutorial.try_emplace(event, std::move(step));
        },
        event, trigger, triggerParams, reports, action, actionParams, text);
}

void cltTutorialManager::StartForUserChar()
{
    const cltCharClient* const hero = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!hero || !person || hero->GetJumping() || !(hero->GetStatus().Test(CharState::TutorialToDo)))
        return;
    if (IsKestroKind(hero->GetKind()))
        Start(1, person->GetTutorialStep());
    else if (IsPromotedHeroKind(hero->GetKind()))
        Start(0, person->GetTutorialStep());
}

void cltTutorialManager::Start(int32_t number, int32_t step)
{
    // A running tutorial is not restarted. With ten steps, 0 to 9 are accepted, so a hero who has
    // finished starts nothing.
    if (running || number < 0 || size_t(number) >= kTutorials || step < 0 || size_t(step) >= tutorials[number].size())
        return;
    running = true;
    tutorial = size_t(number);
    currentStep = step;
    // Otherwise the first frame time would include everything before the start.
    lastTime = pclClient->GetClock();
}

void cltTutorialManager::Stop()
{
    // Actions are dropped without their OnEnd; Reset and the cleared waiting times make the steps
    // ready for another start.
    running = cameraLock = false;
    currentStep = 0;
    actions.clear();
    for (Tutorial& one : tutorials)
        for (auto& [number, step] : one)
        {
            step.trigger.waited = 0;
            step.action->Reset();
        }
}

TutorialStep* cltTutorialManager::FindCurrent()
{
    const auto found = tutorials[tutorial].find(currentStep);
    return !running || found == tutorials[tutorial].end() ? nullptr : &found->second;
}

int32_t cltTutorialManager::RunStep(TutorialStep& step)
{
    // Counted up before the report, so the server is told the step to go on with: starting step 0
    // reports 1.
    currentStep++;
    if (step.trigger.reports)
        pclClient->SendMsg(cltMsg(TutorialProgressRequest::kType, TutorialProgressRequest{ currentStep }));
    step.action->OnStart(*this);
    actions.push_back(step.action.get());
    return currentStep;
}

// Answers 0 when no step waits, the new step number when the type fits, else the type that is
// being waited for.
int32_t cltTutorialManager::CheckTrigger(int32_t type)
{
    TutorialStep* const step = FindCurrent();
    if (!step)
        return 0;
    return step->trigger.type == type ? RunStep(*step) : step->trigger.type;
}

void cltTutorialManager::StopRunningAction(int32_t event)
{
    const auto found = std::ranges::find(actions, event, &TutorialAction::event);
    if (found == actions.end())
        return;
    TutorialAction* const action = *found;
    // Taken out before OnEnd, so a call back from there does not find it again.
    actions.erase(found);
    action->OnEnd(*this);
}

void cltTutorialManager::Action()
{
    if (!running)
        return;
    const uint32_t now = pclClient->GetClock();
    // Taken before the loading check, so time behind the loading screen never counts towards a
    // trigger.
    frameTime = now - std::exchange(lastTime, now);
    if (IsLoadingScreenShown())
        return; // nobody would see it
    if (TutorialStep* const step = FindCurrent(); step && step->trigger.IsDue(frameTime))
        RunStep(*step);

    // An action may stop another, or the whole tutorial.
    const std::vector<TutorialAction*> started = actions;
    // The copy keeps the loop valid while the list changes; the search skips actions that an
    // earlier one has stopped.
    for (TutorialAction* const action : started)
        if (std::ranges::find(actions, action) != actions.end() && action->Run(*this))
            StopRunningAction(action->event);
    // Past the last step the tutorial still waits for its running actions to end.
    if (running && actions.empty() && size_t(currentStep) >= tutorials[tutorial].size())
        Stop();
}

void cltTutorialManager::Draw()
{
    for (TutorialAction* const action : actions)
        action->Draw();
}
