/*
 * Loads and saves the triggers of a map, which are events with conditions and actions, together
 * with the areas they refer to, and describes single items in words. Load lets Read take the bytes
 * apart, then finds the highest ids, puts names to sounds and fits times to spoken texts. Save
 * puts the map, the areas and the events into one buffer, and it stops before the file is touched
 * if an item names an area that does not exist.
 */
#include "tools/TriggerDocument.h"

#include "core/Format.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/world/cltEffectManager.h"
#include "platform/File.h"
#include "present/NCSoundManager.h"
#include "present/cltSoundInfoManager.h"

#include <algorithm>
#include <cstring>
#include <span>

// CheckAreas looks through these alone, so a new area parameter must be added here to be checked.
static constexpr BFTriggerParameter kAreas[] = { kParamArea, kParamArea2, kParamArea3, kParamArea4, kParamArea5,
    kParamArea6, kParamArea7 };

bool IsTextParameter(BFTriggerParameter parameter)
{
    // DescribeTriggerItem asks for these with GetText and for the others with GetNumber.
    constexpr BFTriggerParameter texts[] = { kParamCharKind, kParamCharKind2, kParamCharKind3, kParamObjKind,
        kParamObjKind2, kParamObjKind3, kParamObjKind4, kParamEffect, kParamMagic, kParamSoundName };
    return std::ranges::count(texts, parameter) > 0;
}

bool IsTimeParameter(BFTriggerParameter parameter) { return parameter == kParamTime || parameter == kParamActionTime; }

namespace
{
    struct ParameterWord
    {
        BFTriggerParameter parameter;
        const char16_t* word;
    };
    // The order here is the order in the description. A parameter that is not listed does not show
    // up in it.
    constexpr ParameterWord kConditionWords[] = {
        { kParamCount, u"COUNT" },
        { kParamCharKind, u"KIND" },
        { kParamCharKind2, u"KIND2" },
        { kParamArea, u"AREA" },
        { kParamAlly, u"ALLY" },
        { kParamObjKind, u"OBJKIND" },
        { kParamItem, u"ITEM" },
        { kParamEvent, u"EVENT" },
        { kParamAlly1, u"ALLY1" },
        { kParamAlly2, u"ALLY2" },
        { kParamText, u"TEXTINDEX" },
        { kParamPlace, u"UIPOSITION" },
        { kParamTime, u"TIME" },
        { kParamActionTime, u"ACTIME" },
        { kParamHp, u"HP" },
        { kParamSoundName, u"SOUND" },
        { kParamX, u"X" },
        { kParamY, u"Y" },
        { kParamHorizon, u"HORIZON" },
        { kParamVertical, u"VERTICAL" },
        { kParamRange, u"RANGE" },
        { kParamMode, u"MODE" },
        { kParamArea2, u"AREA2" },
        { kParamArea3, u"AREA3" },
    };
    // Actions have their own list, since they use parameters that conditions do not show, such as
    // MP or GRADE.
    constexpr ParameterWord kActionWords[] = {
        { kParamCount, u"COUNT" },
        { kParamCount2, u"COUNT2" },
        { kParamCount3, u"COUNT3" },
        { kParamCharKind, u"KIND" },
        { kParamCharKind2, u"KIND2" },
        { kParamCharKind3, u"KIND3" },
        { kParamArea, u"AREA" },
        { kParamArea2, u"AREA2" },
        { kParamArea3, u"AREA3" },
        { kParamArea4, u"AREA4" },
        { kParamArea5, u"AREA5" },
        { kParamArea6, u"AREA6" },
        { kParamArea7, u"AREA7" },
        { kParamAlly, u"ALLY" },
        { kParamObjKind, u"OBJKIND" },
        { kParamObjKind2, u"OBJKIND2" },
        { kParamObjKind3, u"OBJKIND3" },
        { kParamObjKind4, u"OBJKIND4" },
        { kParamItem, u"ITEM" },
        { kParamEvent, u"EVENT" },
        { kParamAlly1, u"ALLY1" },
        { kParamAlly2, u"ALLY2" },
        { kParamText, u"TEXTINDEX" },
        { kParamPlace, u"UIPOSITION" },
        { kParamTime, u"TIME" },
        { kParamActionTime, u"ACTIME" },
        { kParamHp, u"HP" },
        { kParamMp, u"MP" },
        { kParamTurn, u"ACTIVATETURN" },
        { kParamMode, u"MODE" },
        { kParamPercent, u"PERCENT" },
        { kParamSoundName, u"SOUND" },
        { kParamX, u"X" },
        { kParamY, u"Y" },
        { kParamHorizon, u"HORIZON" },
        { kParamVertical, u"VERTICAL" },
        { kParamEventEnable, u"EVENTENABLE" },
        { kParamRange, u"RANGE" },
        { kParamEffect, u"EFFECTKIND" },
        { kParamMagic, u"MAGICKIND" },
        { kParamGrade, u"GRADE" },
        { kParamSkillLevel, u"SKILLLEVEL" },
    };

    bool IsSide(BFTriggerParameter parameter)
    {
        return parameter == kParamAlly || parameter == kParamAlly1 || parameter == kParamAlly2;
    }
}

std::u16string DescribeTriggerItem(int32_t kind, const cltBFTriggerItem& item)
{
    constexpr int32_t noAlly = 8, second = 1000, lowByte = 0xFF;
    const char16_t* const name = GetTypeName(kind, item.GetType());
    std::u16string text = std::u16string(name ? name : u"") + u" ";
    // Whatever is not a condition is described with the words for actions.
    for (const auto& [parameter, word] :
        kind == kTriggerConditions ? std::span<const ParameterWord>(kConditionWords) : kActionWords)
    {
        if (IsTextParameter(parameter))
        {
            if (const std::u16string value = item.GetText(parameter); !value.empty())
                text += Format(u"%s : %s,", word, value);
            continue;
        }
        int32_t value = item.GetNumber(parameter);
        // -1 stands for a parameter that is not set. It must be tested before the mask below,
        // which would turn it into 255 and show it.
        if (value == -1 || (parameter == kParamEventEnable && !value))
            continue;
        // Only the low byte counts for these: a side stored as 0x108 becomes 8, which means none
        // and is left out.
        if (IsSide(parameter) || parameter == kParamPlace || parameter == kParamMode)
            value &= lowByte;
        // Any value but 0 and -1 is shown as 1. Times are divided into whole seconds, so 2500
        // shows as 2.
        if (parameter == kParamEventEnable)
            text += u"EVENTENABLE : 1";
        else if (!IsSide(parameter) || value != noAlly)
            text += Format(u"%s : %d,", word, IsTimeParameter(parameter) ? value / second : value);
    }
    return text;
}

void FitToVoice(cltBFTriggerItem& action, int32_t milliseconds)
{
    // Other types of action get 0 and are left alone, as is a spoken text without a positive
    // number.
    const int32_t voice = action.GetType() == kBFShowSpokenText ? action.GetNumber(kParamText) : 0;
    if (voice <= 0)
        return;
    const std::string file = Format("LANG/%s/FxSound/TBS/%d.ogg", GetLanguageFolder(), voice);
    const int32_t length = Sounds().GetSoundLength(file.c_str());
    // The time is only ever made longer. With a voice of 3000 and 10 to spare, 2000 becomes 3010
    // and 5000 stays; a length of 0 or less changes nothing.
    if (length > 0 && action.GetNumber(kParamTime) < length + milliseconds)
        action.SetNumber(kParamTime, length + milliseconds);
}

// --- The file --------------------------------------------------------------------------------------------------------

void TriggerDocument::Clear()
{
    // Back to a document without a map, in which the highest ids count from 0 again.
    groups.clear();
    areas.clear();
    map = -1;
    lastEvent = lastArea = 0;
}

bool TriggerDocument::Load(std::u16string_view path)
{
    const std::optional<std::string> bytes = platform::ReadFile(path);
    // The size is tested first, so the map's number can be copied from the front of the bytes
    // below.
    if (!bytes || bytes->size() < sizeof map || !Read(std::as_bytes(std::span(*bytes))))
        return false;
    std::memcpy(&map, bytes->data(), sizeof map);
    constexpr int32_t afterVoice = 10;
    // Found anew from what was read, and left at 0 where there are no areas or events.
    lastEvent = lastArea = 0;
    for (const BFTriggerArea& area : areas)
        lastArea = std::max(lastArea, area.id);
    for (BFTriggerGroup& event : groups)
    {
        lastEvent = std::max(lastEvent, event.header.id);
        // The number is turned into a name in conditions and actions alike. Without a name for it,
        // the item's text stays as it is.
        for (const Items* const items : { &event.conditions, &event.actions })
            for (const auto& item : *items)
                if (const char16_t* const sound = GetEffectEventName(item->GetNumber(kParamSound)); sound && *sound)
                    item->SetText(kParamSoundName, sound);
        // Loading can thus lengthen times, and a document saved without any editing may differ
        // from its file.
        for (const auto& action : event.actions)
            FitToVoice(*action, afterVoice);
    }
    return true;
}

bool TriggerDocument::CheckAreas(const BFTriggerGroup& event, int32_t kind, Fault& fault) const
{
    // A negative number means no area. The first area that cannot be found fills the fault and
    // ends the search.
    for (const auto& item : kind == kTriggerConditions ? event.conditions : event.actions)
        for (const BFTriggerParameter parameter : kAreas)
            if (const int32_t area = item->GetNumber(parameter); area >= 0 && !FindArea(area))
            {
                if (kind == kTriggerConditions)
                    fault = { u"트리거에서 잘못된 영역 저장",
                        Format(u"존재하지 않는 영역을 가진 트리거를 저장할 수 없습니다.\n이벤트유니크:%d\n"
                               u"트리거타입:%s\nAreaUnique:%d\n저장을 중지합니다.",
                            event.header.id, GetTypeName(kind, item->GetType()), area) };
                else
                    fault = { u"트리거 액션에서 잘못된 영역 저장",
                        u"존재하지 않는 영역을 가진 액션 저장할 수 없습니다." };
                return false;
            }
    return true;
}

bool TriggerDocument::Save(std::u16string_view path, Fault& fault)
{
    std::vector<std::byte> bytes;
    const auto put = [&](const auto& value)
    {
        // Copies the value's bytes as they lie in memory, so it suits plain structs and numbers
        // but nothing that holds pointers.
        const auto* const first = reinterpret_cast<const std::byte*>(&value);
        bytes.insert(bytes.end(), first, first + sizeof value);
    };
    put(map);
    // The cast sets the width in the file to four bytes, which size() alone would not.
    put(int32_t(areas.size()));
    for (const BFTriggerArea& area : areas)
        put(area);
    put(int32_t(groups.size()));
    for (BFTriggerGroup& event : groups)
    {
        // Up to here only the buffer has grown, so a refusal leaves the file on disk as it was.
        if (!CheckAreas(event, kTriggerConditions, fault) || !CheckAreas(event, kTriggerActions, fault))
            return false;
        // The lists may have changed since loading, so the header gets their sizes just before it
        // is copied.
        event.header.conditionCount = int32_t(event.conditions.size());
        event.header.actionCount = int32_t(event.actions.size());
        put(event.header);
        // Conditions go before actions, right after the header that counts them.
        for (const Items* const items : { &event.conditions, &event.actions })
            for (const auto& item : *items)
                item->Write(bytes);
    }
    // If the writing itself fails, the result is false but the fault has not been filled in.
    return platform::WriteFile(path, { reinterpret_cast<const char*>(bytes.data()), bytes.size() });
}
