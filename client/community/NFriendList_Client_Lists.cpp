// The friends as a window lists them.
#include "game/cltClient.h"
#include "game/community/NFriendList_Client.h"
#include "game/world/cltServerList.h"
#include "ui/CDUIListBox.h"
#include "ui/ListRefill.h"

#include <algorithm>
#include <vector>

static constexpr Color kOnline = 0xFFFFFFFF, kOffline = 0xFF777777;

static std::u16string GetServerName(int32_t server)
{
    // A server that is not found gives an empty text, so the column stays blank.
    WorldRecord world;
    return pclClient->GetServerList().FindServer(server, world) ? std::u16string(world.name) : std::u16string();
}

void NFriendList_Client::FillListBox(CDUIListBox& list, int32_t page) const
{
    enum Column
    {
        kName = 1,
        kServer = 2,
        kLevel = 3,
    };
    const ListRefill refill(list, kName);
    // The view points into the friends map instead of copying records, so the map must not change
    // until the rows are built.
    std::vector<const FriendRecord*> view;
    for (const auto& [key, record] : friends)
        view.push_back(&record);
    // Moves those online to the front before the page is cut, so they fill the first pages. Being
    // stable, it keeps the order of the map within both groups.
    std::ranges::stable_partition(view, [](const FriendRecord* each) { return each->online == 1; });

    const bool allServers = pclClient->HasServerAttribute(kServerSeveralServers);
    // A negative page counts as page 0. A page past the end starts beyond the view, and the loop
    // adds no rows.
    const size_t first = size_t(std::max(page, 0)) * kPageRows;
    for (size_t i = first; i < std::min(view.size(), first + kPageRows); i++)
    {
        const FriendRecord& record = *view[i];
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(kName, record.name, record.key.ToValue()); // by which a chosen one stays so
        // With one server the column is filled just for friends from elsewhere; with several it is
        // filled for everyone.
        if (allServers || record.key.GetServer() != pclClient->GetOwnServer())
            row.SetColumnText(kServer, GetServerName(record.key.GetServer()));
        row.SetColumnText(kLevel, record.online == 1 ? Format(u"%d", record.level) : u"off");
        row.SetColor(record.online == 1 ? kOnline : kOffline);
        list.AddItem(row);
    }
}

// Unlike FillListBox, this has no pages and leaves out whoever is not online.
void NFriendList_Client::FillNameList(CDUIListBox& list) const
{
    list.RemoveAllItems();
    for (const auto& [key, record] : friends)
    {
        if (record.online != 1)
            continue;
        CDUIListBoxItem row;
        row.SetColumnText(0, record.name);
        row.SetColumnText(2, Format(u"%d", record.level));
        row.SetColumnColor(2, kOnline);
        list.AddItem(row);
    }
}
