/*
 * Decides when a cut scene plays. The constructor sorts the rows of a table by trigger; the On
 * methods look through the list of their trigger and give the first fitting scene to Play. At most
 * one scene plays and one waits: Play parks a scene that comes at a bad moment, and ProcessPending
 * tries it again. A scene reports its end through Forget, which makes room for the next.
 */
#include "present/managers/CutSceneManager.h"

#include "base/ReadTable.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/cltClient.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/world/cltMapManager.h"
#include "platform/TextFile.h"
#include "present/CNLoading.h"
#include "ui/CutSceneDlg.h"

#include <algorithm>
#include <cmath>

// The place in the array becomes the Trigger value, so the order must follow that enum:
// "QUEST_CLEAR" is found at 2. Unknown names give kNoTrigger.
static CutScene::Trigger FindTrigger(std::u16string_view name)
{
    static constexpr std::u16string_view names[] = { u"QUEST_GREETING", u"QUEST_ACCEPT", u"QUEST_CLEAR", u"QUEST_END",
        u"QUEST_CLICK", u"ENTER_MAP", u"ENTER_POS", u"USE_ITEM" };
    const auto* const found = std::ranges::find(names, name);
    return found == std::end(names) ? CutScene::kNoTrigger : CutScene::Trigger(found - names);
}

CutSceneManager::CutSceneManager()
{
    CutScene row;
    std::u16string_view name, trigger, script;
    ReadTable(
        u"LANG/All/CutScenes.ndt", nullptr,
        [&]
        {
            row.manager = this;
            row.name = name;
            row.trigger = FindTrigger(trigger);
            row.script = script;
            // One row serves as buffer for the whole table and is copied here. playing and pending
            // point at these copies, so the lists must not change while either is set. Rows
            // without a known trigger are kept and can still be found by PlayById.
            scenes[row.trigger].push_back(row);
        },
        row.id, name, trigger, row.target, row.map, row.mapAttribute, row.x, row.y, row.radius, row.extraValue,
        row.item, row.dialogValue, script);
}

CutSceneManager::~CutSceneManager() = default;

// --- Triggers --------------------------------------------------------------------------------------------------------

static bool IsHere(const CutScene& scene, int32_t map)
{
    // An attribute of -1 fits every map.
    return scene.mapAttribute == -1 || pclClient->GetMapManager().GetIndunKind(map) == scene.mapAttribute;
}

// Of the player's own map, and of a quest at that step.
static bool IsAtStep(const CutScene& scene)
{
    const PersonQuestProgress* const progress = FindOwnQuests();
    // Up to kQuestEnd the target is the quest of the event itself, which the On methods compare.
    // For later triggers it names a quest that must be at its current step, or -1 for none.
    return scene.target == -1 || scene.trigger <= CutScene::kQuestEnd ||
           (progress && progress->IsCurrentStep(scene.target));
}

static bool IsEligible(const CutScene& scene)
{
    const cltCharClient* const self = FindOwnChar();
    return self && (scene.map == -1 || scene.map == self->GetMapIndex()) && IsAtStep(scene);
}

template <class Test>
void CutSceneManager::PlayFirst(CutScene::Trigger trigger, Test test)
{
    // The first fit in table order ends the search, even if Play then refuses it.
    for (CutScene& scene : scenes[trigger])
        if (IsEligible(scene) && test(scene))
            return void(Play(&scene, false));
}

void CutSceneManager::OnQuestGreeting(int32_t quest)
{
    PlayFirst(CutScene::kQuestGreeting, [&](const CutScene& scene) { return scene.target == quest; });
}
void CutSceneManager::OnQuestAccept(int32_t quest)
{
    PlayFirst(CutScene::kQuestAccept, [&](const CutScene& scene) { return scene.target == quest; });
}
void CutSceneManager::OnQuestClear(int32_t quest)
{
    PlayFirst(CutScene::kQuestClear, [&](const CutScene& scene) { return scene.target == quest; });
}
void CutSceneManager::OnQuestEnd(int32_t quest)
{
    PlayFirst(CutScene::kQuestEnd, [&](const CutScene& scene) { return scene.target == quest; });
}
void CutSceneManager::OnUseItem(int32_t item)
{
    // Only the low 16 bits of both numbers are compared.
    PlayFirst(CutScene::kUseItem, [&](const CutScene& scene) { return int16_t(scene.item) == int16_t(item); });
}

void CutSceneManager::OnEnterMap(int32_t map)
{
    // The map attribute is tested after the search, so if the first unplayed scene fails it, no
    // later one is tried.
    const auto first = std::ranges::find_if(scenes[CutScene::kEnterMap],
        [&](const CutScene& scene) { return !scene.played && scene.map == map && IsAtStep(scene); });
    if (first != scenes[CutScene::kEnterMap].end() && IsHere(*first, map))
        Play(&*first, false);
}

void CutSceneManager::OnPosition(int32_t map, int32_t x, int32_t y)
{
    // Standing still costs no search: the same point as last time returns at once.
    if (std::exchange(lastPosition, Point{ x, y }) == Point{ x, y })
        return;
    PlayFirst(CutScene::kEnterPosition,
        [&](const CutScene& scene)
        {
            // The edge of the circle counts: from (100, 100) to (130, 140) is exactly 50, which a
            // radius of 50 still reaches.
            return !scene.played && IsHere(scene, map) &&
                   std::hypot(float(x) - float(scene.x), float(y) - float(scene.y)) <= float(scene.radius);
        });
}

// --- Playing ---------------------------------------------------------------------------------------------------------

bool CutSceneManager::Play(CutScene* scene, bool force)
{
    // A scene that comes while another plays or waits is dropped, not queued. This holds for
    // forced ones too.
    if (!scene || playing || pending)
        return false;
    const cltCharClient* const self = FindOwnChar();
    const bool loads = pclClient->GetLoading().IsShown();
    if (!force && (loads || !pclClient->IsInGame() || (self && self->IsInBattle())))
    {
        pending = scene;
        return false;
    }
    auto* const dialog = pclClient->GetOrOpenDialog<CutSceneDlg>();
    if (!dialog)
        return false;
    // Must be set before Start, which may end the scene at once and call Forget. Set afterwards, a
    // finished scene would block all later ones.
    playing = scene;
    scene->Start(dialog);
    return true;
}

void CutSceneManager::ProcessPending()
{
    // Emptied before the call because Play refuses while something is pending. If the moment is
    // still bad, Play parks the same scene again.
    if (pending)
        Play(std::exchange(pending, nullptr), false);
}

void CutSceneManager::StopCurrent()
{
    if (playing)
        playing->End();
}

void CutSceneManager::Forget(const CutScene* scene)
{
    // The comparison keeps a scene that is not the current one from clearing another's place.
    if (playing == scene)
        playing = nullptr;
}

// Ends the running scene first and plays the wanted one regardless of loading screen or battle.
bool CutSceneManager::PlayById(int32_t id)
{
    StopCurrent();
    for (auto& [trigger, list] : scenes)
        for (CutScene& scene : list)
            if (scene.id == id)
            {
                const bool started = Play(&scene, true);
                // Start has set this; clearing it lets the scene still come by its own trigger
                // later.
                scene.played = false;
                return started;
            }
    return false;
}

void CutSceneManager::PlayTestCutScene()
{
    platform::TextFile file(u"CutSceneTest.config", platform::TextMode::Read);
    int32_t id = 0;
    if (file.ReadNumbers({ &id }) == 1)
        PlayById(id);
}
