/*
 * Plays the scenes that belong to a moment of a quest step, through a table of member function
 * pointers. The moment's number is the row, so the rows must keep the order of QuestMoment's
 * values, and a new moment needs a row of its own.
 */
#include "game/quest/QuestScenes.h"

#include "game/cltClient.h"
#include "present/managers/CutSceneManager.h"
#include "present/managers/LiteCutSceneManager.h"

void PlayQuestScenes(QuestMoment moment, int32_t step)
{
    static constexpr struct // by the moment
    {
        void (CutSceneManager::*play)(int32_t);
        void (LiteCutSceneManager::*playLite)(int32_t);
    } calls[] = {
        { &CutSceneManager::OnQuestGreeting, nullptr }, // the small one comes when it may be accepted
        { &CutSceneManager::OnQuestAccept, &LiteCutSceneManager::OnQuestAccept },
        { &CutSceneManager::OnQuestClear, &LiteCutSceneManager::OnQuestClear },
        { &CutSceneManager::OnQuestEnd, &LiteCutSceneManager::OnQuestEnd },
    };
    const auto& call = calls[size_t(moment)];
    (pclClient->GetCutScenes().*call.play)(step);
    if (call.playLite)
        (pclClient->GetLiteCutScenes().*call.playLite)(step);
}
