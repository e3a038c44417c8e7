// What the item slots ask of the server: cltClient::ItemOperation sends one a frame.
#pragma once

#include "core/Lifetime.h"
#include "game/char/PickedMember.h"
#include "game/item/PickedItem.h"

#include <deque>
#include <vector>

struct ItemRequest
{
    enum Kind : int16_t
    {
        kMove = 20011,
        kUse = 20012,
        kDrop = 20014,
        kMakeInBag = 20017,
        kExchange = 20020,
        kOpenSealed = 20021,
        kChangeState = 20023,
        kSortStorage = 20024,
        kQuickMove = 20031,
        kQuickUse = 20032,
        kQuickDrop = 20034,
        kQuickExchange = 20040,
        kIntoExtraBag = 20041,
        kOutOfExtraBag = 20051,
        kExtraUse = 20052,
        kExtraDrop = 20054,
        kExtraExchange = 20060,
        kStorageMove = 20071,
        kStorageDrop = 20074,
        kStorageExchange = 20080,
    };

    int16_t kind = 0;

    // Of a use or a drop, when its turn comes; of a move the stack when the player says how many of it
    PickedItem thing;
    PickedMember whom;

    // Of a move. Sorting asks for one after another, each for what the ones before it will have brought there.
    ItemLocation from, to;
    cltItem item;

    int32_t value = 0; // the storage's page to sort
};

class cltItemRequestQueue
{
public:
    void Push(const ItemRequest& request) { requests.push_back(request); }
    bool Pop(ItemRequest* request)
    {
        if (requests.empty())
            return false;
        *request = requests.front();
        requests.pop_front();
        return true;
    }
    void Clear() { requests.clear(); }
    bool IsEmpty() const { return requests.empty(); }
    size_t GetCount() const { return requests.size(); }

    // While one that was sent has not arrived, the server may have another thing where the player sees this one.
    void NoteMove(const ItemRequest& move);
    bool AreThingsMoving();

private:
    struct SentMove
    {
        ItemLocation to;
        cltItem item;
        uint32_t since = 0; // client clock
    };
    std::deque<ItemRequest> requests;
    std::vector<SentMove> sent;
    Lives ofHero{ LivesFor::Hero, *this };
};
