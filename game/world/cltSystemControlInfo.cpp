/*
 * Turns paged server messages into lists of items, contents and events with a period each, and
 * tells whether an item or content is within its period now. A page marked as first empties its
 * list and the others append to it, so the first page has to arrive before the rest. Contents and
 * events share one parser and differ in the extra bytes behind the names and times.
 */
#include "game/world/cltSystemControlInfo.h"

#include "core/Format.h"
#include "game/common/ServerSeconds.h"
#include "game/common/cltCommonLogic.h"
#include "net/TextField.h"
#include "net/cltMsg.h"

#include <algorithm>

static constexpr int32_t kPage = 10;

bool cltSystemControlInfo::Period::IsNow() const
{
    const int64_t now = GetServerSeconds();
    // Both ends belong to the period: from 100 to 200, the seconds 100 and 200 count and 201 does
    // not.
    return start <= now && now <= end;
}

void cltSystemControlInfo::OnItemInfo(const cltMsg& msg)
{
    struct Page
    {
        int32_t items[kPage];
        int64_t starts[kPage], ends[kPage];
        uint8_t isFirst, unused[7];
    };
    // Ten 4-byte items and twice ten 8-byte times make 40 + 80 + 80 = 200. The check catches
    // padding or a changed field that would move the flag away from its place in the message.
    static_assert(offsetof(Page, isFirst) == 200);
    const auto page = msg.Body<Page>();
    if (!page)
        return;
    if (page->isFirst)
        items.clear();
    // A page has ten places even when fewer are in use. Those without a positive item, start and
    // end are skipped.
    for (int32_t i = 0; i < kPage; ++i)
        if (page->items[i] > 0 && page->starts[i] > 0 && page->ends[i] > 0)
            items.push_back({ page->items[i], { page->starts[i], page->ends[i] } });
}

void cltSystemControlInfo::AddPage(std::vector<Content>& list, const cltMsg& msg, int32_t values)
{
    struct Names
    {
        TextField<32> names[kPage];
        int64_t starts[kPage], ends[kPage];
    };
    constexpr size_t longest = 19;
    const auto page = msg.Body<Names>();
    // One byte per value follows the names and times, then the flag of the first page. With 10
    // values that is bytes 0 to 9 and the flag at 10; with none, the flag is byte 0.
    const auto bytes = msg.Records<uint8_t>(sizeof(Names), values + 1);
    if (!page || int32_t(bytes.size()) <= values)
        return;
    if (bytes[values]) // the first page
        list.clear();
    // Names are cut to 19 characters, so a longer name given to IsContentControlled finds nothing.
    // Without values, as for contents, 0 is stored.
    for (int32_t i = 0; i < kPage; ++i)
        if (const std::u16string_view name = page->names[i]; !name.empty() && page->starts[i] > 0 && page->ends[i] > 0)
            list.push_back({ std::u16string(name.substr(0, longest)), i < values ? bytes[i] : uint8_t(0),
                { page->starts[i], page->ends[i] } });
}

void cltSystemControlInfo::OnContentInfo(const cltMsg& msg) { AddPage(contents, msg, 0); }
void cltSystemControlInfo::OnEventInfo(const cltMsg& msg) { AddPage(events, msg, kPage); }

bool cltSystemControlInfo::IsItemControlled(int32_t item) const
{
    // Only the first entry of an item counts, even if a later one has a period that is running.
    const auto found = std::ranges::find(items, item, &Item::item);
    return found != items.end() && found->period.IsNow();
}

bool cltSystemControlInfo::IsContentControlled(const char16_t* content) const
{
    const auto found = std::ranges::find(contents, std::u16string_view(content), &Content::name);
    return found != contents.end() && found->period.IsNow();
}
