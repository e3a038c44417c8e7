/*
 * Works out what lies under the pointer: ground cell, character, gate or other tile object, and
 * the village a gate belongs to. The order matters: the ground pick sets the tile that the object
 * lookup reads, the character pick feeds the watch for missing names, and the gate decides village
 * and notes. Results stay in the members until a later call replaces them. Along the way it may
 * ask the server for a name or a village notice.
 */
#include "present/cltUnderMouseObject.h"

#include "base/NProfiler.h"
#include "base/NamedText.h"
#include "engine/scene/N3DSelector.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/PickRecord.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NTerrainPicker.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "present/CVillageNotice.h"
#include "present/cltHelpManager.h"

void cltUnderMouseObject::GetUnderMouseObject(cltMapCommon* map, int32_t x, int32_t y)
{
    PROFILE("cltUnderMouseObject::GetUnderMouseObject");
    // Returning here leaves the previous results as they were.
    if (x < 0 || y < 0 || x > pclClient->GetScreenWidth() || y > pclClient->GetScreenHeight() ||
        !GetCurrentWorldManager() || !map)
        return;
    PickGround(x, y);
    Character = PickCharacter(map);
    WatchCharacter();

    int32_t value = 0;
    const int32_t object = GetTileObject(value, map, TileX, TileY);
    // Gate 0 means none, and a dialog under the cursor hides the gate; TileObject uses -1 for none
    // and is not affected by dialogs.
    GateIndex = object == 1 && !IsCursorOverDialog() ? value : 0;
    TileObject = object == 2 ? value : -1;
    // Must be cleared first, since FindVillage fills it only while it is 0.
    VillageId = 0;
    const Gate* const gate = GateIndex ? pclClient->GetMapManager().GetGateManager().GetGate(GateIndex) : nullptr;
    if (gate)
        FindVillage(*gate);
    ShowNotes(gate, { x, y });
}

void cltUnderMouseObject::PickGround(int32_t x, int32_t y)
{
    NWorldManager& world = *GetCurrentWorldManager();
    NTerrainPicker& ground = world.GetPath().GetTerrainPicker();
    // A miss, for instance beside the terrain, keeps the last tile and point, and the object
    // lookup goes on with them.
    if (!ground.PerformPick(*world.GetCamera().GetCamera(), x, y))
        return;
    TileX = ground.GetHalfCell().x;
    TileY = ground.GetHalfCell().y;
    const NiPoint3& point = ground.GetPoint();
    WorldPos = WorldPoint{ point.x, point.y, point.z };
}

// Who is looked at for a while without having a name: the server is asked for it.
void cltUnderMouseObject::WatchCharacter()
{
    constexpr uint32_t askAfter = 500, stick = 2000;
    const uint32_t now = pclClient->GetClock();
    if (Character)
    {
        // Renewed in each call that has a character under the pointer, and kept until more than
        // 2000 ms have passed without one.
        sticky = Character;
        stickyClock = now;
    }
    else if (now - stickyClock > stick)
        sticky = {};

    const CharSlot watched = GetShownCharacter();
    // Restarts on a change and while nobody is shown, so the clock measures unbroken time on one
    // character.
    if (watched != hovered || !watched)
        hoverClock = now;
    hovered = watched;
    if (now - hoverClock <= askAfter)
        return;
    // Starting over spaces the requests: while the name is still empty, the next one goes out
    // after more than another 500 ms.
    hoverClock = now;
    const cltCharClient* const character = FindCharacter(watched);
    const CharId unique = character ? character->GetCharUnique() : CharId();
    // The id is tested first, since without a character there is no name to read; a player who has
    // a name is not asked for.
    if (cltCharManager::IsPlayer(unique) && !*character->GetName())
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_NAME, sizeof unique, &unique));
}

// One that the gate leads into, or out of.
void cltUnderMouseObject::FindVillage(const Gate& gate)
{
    // The source comes first and wins when both ends belong to villages whose byte is 1.
    for (const int32_t end : { gate.source.map, gate.destination.map })
    {
        const int32_t village = pclClient->GetMapManager().GetMapVillage(end);
        if (VillageId == 0 && pclClient->GetVillageManager().GetVillageByte(village) == 1)
            VillageId = village;
    }
}

// Its name, and what it asks of those who want to pass.
static std::u16string DescribeGate(const Gate& gate)
{
    // Built up line by line: the name, then a line for the item if one is required, then one for
    // the quest step.
    std::u16string text = gate.name;
    if (gate.requiredItem > 0)
        text += u'\n' + Format(GetText_ToolTip(62), ItemName({ gate.requiredItem }));
    // Without a quest for the step, or without a title, the text ends here.
    const int32_t quest = Quests().FindQuestOfUnique(gate.requiredStep);
    const cltQuestStepText* const step = quest > 0 ? Quests().GetQuestSubRecord(gate.requiredStep, quest) : nullptr;
    if (!step || !step->title.GetText())
        return text;
    char16_t line[256];
    // With a listed giver the line names him and the step's title; otherwise a fixed notice stands
    // in its place.
    if (const int32_t giver = Quests().FindListedQuest(quest))
        FormatNamedText(line, GetText_ToolTip(1), u"npcname", FindKindName(giver), u"quest", step->title.GetText());
    else
        CopyText(line, std::size(line), GetText_Notify(3193));
    return text + u'\n' + line;
}

void cltUnderMouseObject::ShowNotes(const Gate* gate, Point pointer) const
{
    constexpr int32_t aside = 32;
    // SetEnabled stands first so that it also runs without a village and switches the notice off;
    // its answer decides whether the text is requested.
    if (pclClient->GetVillageNotice().SetEnabled(VillageId != 0, pointer.x, pointer.y) && VillageId)
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_VILLAGENOTICE, sizeof VillageId, &VillageId));
    cltHelpManager& notes = pclClient->GetHelpManager();
    // The note stands 32 pixels right of and below the pointer; without a gate it is taken away.
    if (gate)
        notes.ShowAt(DescribeGate(*gate).c_str(), pointer.x + aside, pointer.y + aside);
    else
        notes.HideAll();
}

CharSlot cltUnderMouseObject::PickCharacter(cltMapCommon*)
{
    NWorldManager* world = GetCurrentWorldManager();
    const Point mouse = pclClient->GetMousePos();
    // The selector knows scene handles, not slots, so the picked handle is searched for among the
    // active characters. The player's own figure is passed over, and a handle that matches none
    // gives an empty slot.
    world->GetSelector().PickAt(*world->GetCamera().GetCamera(), mouse.x, mouse.y);
    const PickRecord& pick = world->GetSelector().GetCurrentPick();
    if (pick.kind != kPickCharacter)
        return {};
    const cltCharManager& characters = pclClient->GetCharManager();
    for (int32_t i = 0; i < characters.GetActiveCount(); ++i)
    {
        const CharSlot slot = characters.GetActiveSlot(i);
        const cltCharClient* character = characters.GetChar(slot);
        if (slot != kOwnSlot && character && character->GetChar3DKey().handle == pick.id)
            return slot;
    }
    return {};
}

int32_t cltUnderMouseObject::GetTileObject(int32_t& value, cltMapCommon* map, int32_t tileX, int32_t tileY)
{
    int32_t kind = 0;
    // Answers 1 for a gate, 2 for a hint and 0 for anything else; value has a meaning for the
    // caller only with 1 or 2.
    if (!map->GetFieldObjectInfoAt(kind, value, tileX, tileY))
        return 0;
    return kind == kGateObject ? 1 : kind == kHintObject ? 2 : 0;
}
