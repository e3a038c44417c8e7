/*
 * Reads the kinds of battleground objects from a table and runs the rules of a single object on
 * the field. An object points to its kind and adds what changes: its holder, whether it is
 * enabled, and the time until it returns. GetOfferedAction only says what a team could do; Apply
 * carries an action out without asking it, and Update brings back what was used up.
 */
#include "game/battlefield/cltBattleGroundObjectCommon.h"

#include "base/ReadTable.h"
#include "core/Utf.h"

#include <algorithm>
#include <iterator>
#include <span>

// --- Their kinds -----------------------------------------------------------------------------------------------------

static int32_t FindKeyword(std::span<const std::u16string_view> words, const std::u16string& word)
{
    const auto found = std::ranges::find(words, word);
    return found == words.end() ? -1 : int32_t(found - words.begin());
}

void cltBattleGroundObjectManagerCommon::Load()
{
    // The position of a word becomes the number stored in info, which is compared with the kBG
    // constants, so the order here must match theirs. An unknown word gives -1.
    static constexpr std::u16string_view kUses[] = { u"ACQUIRE", u"ZONE", u"ITEM" };
    static constexpr std::u16string_view kKinds[] = { u"FLAG", u"FLAG_GOAL", u"SPEEDUP", u"GUARD", u"HEAL", u"ITEM" };
    cltBattleGroundObjectInfo info;
    std::u16string name, use, kind, model;
    const auto add = [&]
    {
        info.use = FindKeyword(kUses, use);
        info.kind = FindKeyword(kKinds, kind);
        info.model = ToUtf8(model);
        // If an id occurs twice, the first row stays.
        infos.try_emplace(info.id, info);
    };
    ReadTable(u"NBattleGround\\BG_Object_Info.ndt", nullptr, add, info.id, name, use, kind, info.doodad, info.team,
        info.respawnTime, info.acquireTime, info.effectValue, info.effectTime, info.text, model);
}

const cltBattleGroundObjectInfo* cltBattleGroundObjectManagerCommon::FindInfo(int32_t id) const
{
    // Objects on the field keep a pointer to the entry found here, so the table must outlive them.
    const auto found = infos.find(id);
    return found == infos.end() ? nullptr : &found->second;
}

// --- One of them -----------------------------------------------------------------------------------------------------

// A flag waits for the server.
cltBattleGroundObjectCommon::cltBattleGroundObjectCommon(const cltBattleGroundObjectInfo& info, Point tile)
    : info(&info), tile(tile), enabled(info.kind != kBGFlag)
{
}

BGAction cltBattleGroundObjectCommon::GetOfferedAction(int32_t team) const
{
    // Shuts out a use that the table did not name properly, stored as -1.
    if (info->use < kBGAcquire)
        return kBGNoAction;
    if (info->kind == kBGThing || info->use == kBGItem)
        return info->kind == kBGThing && IsOpenTo(team) ? kBGUseItem : kBGNoAction;
    if (info->use == kBGZone)
        return !IsOpenTo(team) ? kBGNoAction : info->kind == kBGGoal ? kBGDeliver : kBGUseZone;
    // A flag of team 0 is offered to team 1 but not to team 0; one of team -1 is offered to both.
    const bool takes = info->kind == kBGFlag && enabled && holder == -1 && (info->team == -1 || info->team != team);
    return takes ? kBGTake : kBGNoAction;
}

void cltBattleGroundObjectCommon::SetEnabled(bool on)
{
    enabled = on;
    // Flags get no timer, so a disabled one waits for kBGEnable.
    if (info->kind != kBGFlag)
        respawnLeft = on ? 0 : info->respawnTime;
}

bool cltBattleGroundObjectCommon::Apply(int32_t character, int32_t action)
{
    const bool acquires = info->use == kBGAcquire;
    switch (action)
    {
        case kBGTake:
            if (!acquires || character < 0)
                return false;
            holder = character;
            SetEnabled(false);
            return true;
        case kBGDrop:
            // Only the holder is cleared. The flag was disabled when taken, so it is not offered
            // again until kBGEnable.
            if (acquires)
                holder = -1;
            return acquires;
        case kBGEnable:
            if (acquires)
                SetEnabled(true);
            return acquires;
        case kBGDeliver:
        case kBGUseZone:
        case kBGUseItem:
            if (character < 0 || info->use < kBGAcquire || (info->use == kBGItem && action != kBGUseItem))
                return false;
            // With a respawn time of 0 the object stays enabled and can be used again at once.
            if (info->respawnTime > 0)
                SetEnabled(false);
            return true;
        default: return false;
    }
}

void cltBattleGroundObjectCommon::Update(float seconds)
{
    // A timer at 0 is not counted down, so this fires once: 0.01 left minus 0.03 falls below 0,
    // and SetEnabled sets it back to 0.
    if (respawnLeft > 0 && (respawnLeft -= seconds) <= 0)
        SetEnabled(true);
}
