#include "tools/TriggerDocument.h"

#include "core/Format.h"
#include "platform/File.h"

#include <algorithm>
#include <cstring>

static constexpr BFTriggerParameter kAreas[] = { kParamArea, kParamArea2, kParamArea3, kParamArea4, kParamArea5,
    kParamArea6, kParamArea7 };

bool IsTextParameter(BFTriggerParameter parameter)
{
    constexpr BFTriggerParameter texts[] = { kParamCharKind, kParamCharKind2, kParamCharKind3, kParamObjKind,
        kParamObjKind2, kParamObjKind3, kParamObjKind4, kParamEffect, kParamMagic, kParamSoundName };
    return std::ranges::count(texts, parameter) > 0;
}

bool IsTimeParameter(BFTriggerParameter parameter) { return parameter == kParamTime || parameter == kParamActionTime; }

std::u16string DescribeTriggerItem(int32_t kind, const cltBFTriggerItem& item)
{
    constexpr int32_t noAlly = 8, second = 1000;
    const char16_t* const name = GetTypeName(kind, item.GetType());
    std::u16string text = std::u16string(name ? name : u"") + u" ";
    for (int32_t i = kParamCount; i <= kParamArea7; i++)
    {
        const auto parameter = BFTriggerParameter(i);
        const char16_t* const word = GetParameterName(i);
        if (!word)
            continue;
        if (IsTextParameter(parameter))
        {
            if (const std::u16string value = item.GetText(parameter); !value.empty())
                text += Format(u"%s : %s,", word, value);
            continue;
        }
        const int32_t value = item.GetNumber(parameter);
        const bool isAlly = parameter == kParamAlly || parameter == kParamAlly1 || parameter == kParamAlly2;
        if (value != -1 && !(isAlly && value == noAlly))
            text += Format(u"%s : %d,", word, IsTimeParameter(parameter) ? value / second : value);
    }
    return text;
}

// --- The file --------------------------------------------------------------------------------------------------------

void TriggerDocument::Clear()
{
    groups.clear();
    areas.clear();
    map = -1;
}

bool TriggerDocument::Load(std::u16string_view path)
{
    const std::optional<std::string> bytes = platform::ReadFile(path);
    if (!bytes || bytes->size() < sizeof map || !Read(std::as_bytes(std::span(*bytes))))
        return false;
    std::memcpy(&map, bytes->data(), sizeof map);
    return true;
}

bool TriggerDocument::CheckAreas(const BFTriggerGroup& event, int32_t kind, std::u16string& fault) const
{
    for (const auto& item : kind == kTriggerConditions ? event.conditions : event.actions)
        for (const BFTriggerParameter parameter : kAreas)
            if (const int32_t area = item->GetNumber(parameter); area >= 0 && !FindArea(area))
            {
                fault = kind == kTriggerConditions
                            ? Format(u"존재하지 않는 영역을 가진 트리거를 저장할 수 없습니다.\n이벤트유니크:%d\n"
                                     u"트리거타입:%s\nAreaUnique:%d\n저장을 중지합니다.",
                                  event.header.id, GetTypeName(kind, item->GetType()), area)
                            : u"존재하지 않는 영역을 가진 액션 저장할 수 없습니다.";
                return false;
            }
    return true;
}

bool TriggerDocument::Save(std::u16string_view path, std::u16string& fault)
{
    std::vector<std::byte> bytes;
    const auto put = [&](const auto& value)
    {
        const auto* const first = reinterpret_cast<const std::byte*>(&value);
        bytes.insert(bytes.end(), first, first + sizeof value);
    };
    put(map);
    put(int32_t(areas.size()));
    for (const BFTriggerArea& area : areas)
        put(area);
    put(int32_t(groups.size()));
    for (BFTriggerGroup& event : groups)
    {
        if (!CheckAreas(event, kTriggerConditions, fault) || !CheckAreas(event, kTriggerActions, fault))
            return false;
        event.header.conditionCount = int32_t(event.conditions.size());
        event.header.actionCount = int32_t(event.actions.size());
        put(event.header);
        for (const Items* const items : { &event.conditions, &event.actions })
            for (const auto& item : *items)
                item->Write(bytes);
    }
    return platform::WriteFile(path, { reinterpret_cast<const char*>(bytes.data()), bytes.size() });
}

int32_t TriggerDocument::NextEvent() const
{
    int32_t highest = 0;
    for (const BFTriggerGroup& event : groups)
        highest = std::max(highest, event.header.id);
    return highest + 1;
}

int32_t TriggerDocument::NextArea() const
{
    int32_t highest = 0;
    for (const BFTriggerArea& area : areas)
        highest = std::max(highest, area.id);
    return highest + 1;
}
