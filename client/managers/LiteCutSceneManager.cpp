/*
 * Loads two tables, the lines of each script and the scenes that start them, and plays a scene
 * when a game event matches it. The event methods search the scenes of their trigger and go
 * through CanFire and Fire to Show, which uses one of two dialogs or speaks the lines over the
 * running game. If the player cannot watch yet, Show parks the scene in pending, and Update tries
 * it again once retry is set. Update has to run regularly, since it also moves the spoken lines
 * on.
 */
#include "present/managers/LiteCutSceneManager.h"

#include "base/ReadTable.h"
#include "base/Strings.h"
#include "dialogs/event/CFLiteCutSceneBaseDlg.h"
#include "dialogs/event/CFSmallLiteCutSceneDlg.h"
#include "game/PlayerNews.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltKindInfo.h"
#include "game/cltClient.h"
#include "game/common/ClassTypes.h"
#include "game/common/Texts.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/world/cltMapManager.h"
#include "present/CNLoading.h"

#include <algorithm>
#include <cmath>

// The name is filled in at each call, and is empty while there is no own character.
std::u16string LiteCutSceneRow::GetText() const
{
    const cltCharClient* const self = FindOwnChar();
    const TextId text{ .table = 20, .id = textId };
    return text.With(u"name", self ? self->GetName() : u"");
}

// --- The tables ------------------------------------------------------------------------------------------------------

static int32_t ReadNumber(std::u16string_view cell, int32_t otherwise)
{
    return cell.empty() ? otherwise : int32_t(ParseInteger(cell));
}

LiteCutSceneManager::LiteCutSceneManager()
{
    // The callback captures these views by reference and reads what they hold when it runs, so
    // they must outlive ReadSection.
    std::u16string_view script, kind, left, top, scale, height, text;
    ReadSection(
        u"LANG/ALL/LiteCutSceneScript.ndt", nullptr, u"LITE_CUT_SCENE_SCRIPT",
        [&]
        {
            // A default row supplies the value for each empty number cell, so the defaults live
            // only in the struct.
            constexpr LiteCutSceneRow plain;
            // The kind is copied into a string first because FindIndex takes a C string and a view
            // need not end in a terminator.
            const LiteCutSceneRow row{ .script = ReadNumber(script, plain.script),
                .kind = KindIndexHash::FindIndex(std::u16string(kind).c_str()),
                .left = ReadNumber(left, plain.left),
                .top = ReadNumber(top, plain.top),
                .scale = ReadNumber(scale, plain.scale),
                .height = ReadNumber(height, plain.height),
                .textId = ReadNumber(text, plain.textId) };
            // Drops rows with a negative script, a kind whose index is negative, or a text id
            // below 1.
            if (row.script >= 0 && row.kind >= 0 && row.textId > 0)
                rows.push_back(row);
        },
        script, kind, left, top, scale, height, text);
    LoadScenes();
}

void LiteCutSceneManager::LoadScenes()
{
    std::u16string_view script, presentation, trigger, quest, map, attribute, x, y, radius, kind, item, className,
        playMs;
    ReadSection(
        u"LANG/ALL/LiteCutSceneTrigger.ndt", nullptr, u"LITE_CUT_SCENE_TRIGGER",
        [&]
        {
            // The markers are compared with exact case, NULL for the kind and Null for the class.
            const bool anyKind = kind.empty() || kind == u"NULL", anyClass = className.empty() || className == u"Null";
            int32_t variant = 0;
            // GetClassMask also writes variant, so it has to run before the scene below copies
            // both.
            const uint64_t mask =
                anyClass ? 0 : cltClassTypeIndexHashWrap::GetClassMask(std::u16string(className).c_str(), &variant);
            // In map, mapAttribute and quest, -1 from an empty cell means no restriction when
            // CanFire and IsAttributeHere test them.
            const Scene scene{ .script = ReadNumber(script, -1),
                .presentation = ReadNumber(presentation, -1),
                .trigger = FindTrigger(trigger),
                .quest = ReadNumber(quest, -1),
                .map = ReadNumber(map, -1),
                .mapAttribute = ReadNumber(attribute, -1),
                .x = ReadNumber(x, -1),
                .y = ReadNumber(y, -1),
                .radius = ReadNumber(radius, 0),
                .kind = anyKind ? -1 : KindIndexHash::FindIndex(std::u16string(kind).c_str()),
                .item = ReadNumber(item, -1),
                .classMask = mask,
                .classVariant = variant,
                .playMs = ReadNumber(playMs, 0) };
            // Scenes are grouped by trigger in table order, which later decides which of several
            // matches wins.
            if (scene.script >= 0 && scene.presentation >= 0)
                scenes[scene.trigger].push_back(scene);
        },
        script, presentation, trigger, quest, map, attribute, x, y, radius, kind, item, className, playMs);
}

LiteCutSceneManager::Trigger LiteCutSceneManager::FindTrigger(std::u16string_view name)
{
    // The position in this array is cast to Trigger, so the order must follow the enumerators:
    // ENTER_MAP stands at index 5 and becomes Trigger(5).
    static constexpr std::u16string_view names[] = { u"QUEST_GREETING", u"QUEST_ACCEPT", u"QUEST_CLEAR", u"QUEST_END",
        u"NPC_CLICK", u"ENTER_MAP", u"ENTER_POS", u"USE_ITEM", u"NEW_SOL" };
    const auto* const found = std::ranges::find(names, name);
    return found == std::end(names) ? kNoTrigger : Trigger(found - names);
}

// Returns copies in table order, or an empty list for an unknown script.
std::vector<LiteCutSceneRow> LiteCutSceneManager::GetScriptRows(int32_t script) const
{
    std::vector<LiteCutSceneRow> found;
    std::ranges::copy_if(
        rows, std::back_inserter(found), [&](const LiteCutSceneRow& row) { return row.script == script; });
    return found;
}

// --- Triggers --------------------------------------------------------------------------------------------------------

bool LiteCutSceneManager::CanFire(const Scene& scene)
{
    const cltCharClient* const self = FindOwnChar();
    if (!self || !scene.enabled || (scene.map != -1 && scene.map != self->GetMapIndex()))
        return false;
    // Quest events skip the progress check because their handlers compare the quest themselves.
    // This relies on the quest triggers coming first in the enum, up to kQuestEnd.
    if (scene.quest == -1 || scene.trigger <= kQuestEnd)
        return true;
    const PersonQuestProgress* const progress = FindOwnQuests();
    return progress && progress->IsCurrentStep(scene.quest);
}

bool LiteCutSceneManager::IsAttributeHere(const Scene& scene, int32_t map)
{
    return scene.mapAttribute == -1 || pclClient->GetMapManager().GetIndunKind(map) == scene.mapAttribute;
}

bool LiteCutSceneManager::IsShowing(int32_t presentation) const
{
    // A dialog counts as showing while it can be found, and an unknown presentation never does.
    switch (presentation)
    {
        case kWindow: return pclClient->GetDialog(CFLiteCutSceneBaseDlg::kId);
        case kSmallWindow: return pclClient->GetDialog(CFSmallLiteCutSceneDlg::kId);
        case kOverGame: return overGame.IsRunning();
        default: return false;
    }
}

template <class Test>
void LiteCutSceneManager::FireFirst(Trigger trigger, Test test)
{
    // At most one scene starts per event. The loop takes references because Fire changes the
    // enabled flag of the stored scene.
    for (Scene& scene : scenes[trigger])
        if (CanFire(scene) && test(scene))
            return Fire(scene);
}

void LiteCutSceneManager::OnQuestGreeting(int32_t quest)
{
    FireFirst(kQuestGreeting, [&](const Scene& scene) { return scene.quest == quest; });
}
void LiteCutSceneManager::OnQuestAccept(int32_t quest)
{
    FireFirst(kQuestAccept, [&](const Scene& scene) { return scene.quest == quest; });
}
void LiteCutSceneManager::OnQuestClear(int32_t quest)
{
    FireFirst(kQuestClear, [&](const Scene& scene) { return scene.quest == quest; });
}
void LiteCutSceneManager::OnQuestEnd(int32_t quest)
{
    FireFirst(kQuestEnd, [&](const Scene& scene) { return scene.quest == quest; });
}
void LiteCutSceneManager::OnNpcClick(int32_t kind)
{
    // The kind is compared literally, so -1 from an empty cell is no wildcard here.
    FireFirst(kNpcClick, [&](const Scene& scene) { return scene.kind == kind; });
}
void LiteCutSceneManager::OnEnterMap(int32_t map)
{
    // CanFire has already compared the scene's map with the character's own; the argument serves
    // only the attribute test.
    FireFirst(kEnterMap, [&](const Scene& scene) { return IsAttributeHere(scene, map); });
}
void LiteCutSceneManager::OnUseItem(int32_t item)
{
    // Only the low 16 bits count, so 65537 matches 1.
    FireFirst(kUseItem, [&](const Scene& scene) { return int16_t(scene.item) == int16_t(item); });
}
void LiteCutSceneManager::OnNewMercenary(const cltKindInfo& kind)
{
    FireFirst(
        kNewMercenary, [&](const Scene& scene) { return kind.HasVariantAtbFlag(scene.classMask, scene.classVariant); });
}

// Whoever stays within the reach of a place sees its scene once; he has to leave before the next one.
void LiteCutSceneManager::OnPosition(int32_t map, int32_t x, int32_t y)
{
    // Stores the new position and compares the old one in a single step; standing still ends here.
    if (std::exchange(lastPosition, Point{ x, y }) == Point{ x, y })
        return;
    for (Scene& scene : scenes[kEnterPosition])
    {
        if (IsShowing(scene.presentation) || !CanFire(scene) || !IsAttributeHere(scene, map))
            continue;
        // The edge belongs to the place: with the centre at (100, 100) and a radius of 50, (130,
        // 140) is exactly 50 away and counts as inside. The scene fires only when isInside turns
        // from false to true.
        if (std::hypot(float(x - scene.x), float(y - scene.y)) > float(scene.radius))
            isInside = false;
        else if (!std::exchange(isInside, true))
            return Fire(scene);
    }
}

// Makes scenes that were used up by entering available again and forgets the parked one.
void LiteCutSceneManager::ResetTriggers()
{
    for (auto& [trigger, list] : scenes)
        for (Scene& scene : list)
            scene.enabled = true;
    pending = {};
}

// --- Playing ---------------------------------------------------------------------------------------------------------

void LiteCutSceneManager::Fire(Scene& scene)
{
    // Scenes for entering a map or place play once until ResetTriggers. The flag falls before
    // Show, so a parked scene is not fired a second time.
    if (scene.trigger == kEnterMap || scene.trigger == kEnterPosition)
        scene.enabled = false;
    Show(scene);
}

void LiteCutSceneManager::PlayScript(int32_t script)
{
    // An unknown script is ignored here, because passing an empty list on would close the open
    // window.
    if (!GetScriptRows(script).empty())
        Show({ .script = script, .presentation = kWindow });
}

bool LiteCutSceneManager::Show(const Scene& scene)
{
    const cltCharClient* const self = FindOwnChar();
    const bool loads = pclClient->GetLoading().IsShown();
    if (!self || loads || !pclClient->IsInGame() || self->IsInBattle())
    {
        // There is room for one parked scene, so a later one replaces it.
        pending = scene;
        return false;
    }
    switch (scene.presentation)
    {
        case kWindow: PlayLiteCutScene(GetScriptRows(scene.script)); break;
        case kSmallWindow: PlaySmallLiteCutScene(GetScriptRows(scene.script)); break;
        case kOverGame: overGame.Play(GetScriptRows(scene.script), scene.playMs); break;
        default: break;
    }
    return true;
}

void LiteCutSceneManager::Update()
{
    // The request is used up even if nothing is parked. Pending is emptied before Show runs, so
    // Show can park the same scene again, which then waits for the next request.
    if (std::exchange(retry, false) && pending.script >= 0)
        Show(std::exchange(pending, {}));
    overGame.Step();
}

bool LiteScriptSequence::Play(std::vector<LiteCutSceneRow> script, int32_t totalMs)
{
    // Cleared first, so a script that is refused below still stops the one running.
    lines.clear();
    // Each line gets an equal share: 10000 ms over 4 lines gives 2500 each. No lines, a negative
    // total, or fewer milliseconds than lines gives 0 and nothing plays.
    lineMs = script.empty() ? 0 : uint32_t(std::max(totalMs, 0)) / uint32_t(script.size());
    if (lineMs == 0)
        return false;
    lines = std::move(script);
    line = 0;
    Say();
    lineStart = pclClient->GetClock();
    return true;
}

void LiteScriptSequence::Step()
{
    if (lines.empty() || pclClient->GetClock() - lineStart < lineMs)
        return;
    // Counts from now and not from the missed deadline, so a late frame delays the following lines
    // but does not shorten them.
    lineStart = pclClient->GetClock();
    // The last line also keeps its full time; clearing the list then makes further steps return at
    // once.
    if (++line < lines.size())
        Say();
    else
        lines.clear();
}

// Needs line to be a valid index into lines, which Play and Step ensure before calling.
void LiteScriptSequence::Say() const
{
    ShowLine(Format(u"%s: %s", FindKindName(lines[line].kind), lines[line].GetText()));
}

template <class Dialog>
static bool PlayIn(std::vector<LiteCutSceneRow> script)
{
    // An empty script only looks for an open dialog, so a request to close never opens one.
    auto* const dialog = script.empty() ? pclClient->GetDialog<Dialog>() : pclClient->GetOrOpenDialog<Dialog>();
    if (!dialog)
        return false;
    if (!script.empty())
    {
        dialog->Play(std::move(script));
        return true;
    }
    dialog->CloseDialog();
    return false;
}

// Returns true only if the lines were handed to the dialog; an empty script closes it and gives
// false.
bool PlayLiteCutScene(std::vector<LiteCutSceneRow> script) { return PlayIn<CFLiteCutSceneBaseDlg>(std::move(script)); }

bool PlaySmallLiteCutScene(std::vector<LiteCutSceneRow> script)
{
    return PlayIn<CFSmallLiteCutSceneDlg>(std::move(script));
}
