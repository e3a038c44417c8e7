// What the item slots ask of the server: cltClient::ItemOperation sends one a frame.
#pragma once

#include "game/item/cltItem.h"

#include <deque>

struct ItemRequest
{
    int16_t kind = 0; // 20011..20080
    int16_t sourceSlot = 0;
    int16_t targetSlot = 0;
    int8_t sourceMember = -1; // negative: none
    int8_t targetMember = -1;
    int32_t values[3] = {};
    bool hasItem = false;
    cltItem item;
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

private:
    std::deque<ItemRequest> requests;
};
