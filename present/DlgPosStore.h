// Remembers over restarts where the player put some dialogs, and a number for each: how large the chat is.
#pragma once

#include "core/WindowId.h"

#include <cstdint>
#include <string>
#include <vector>

class DlgPosStore
{
public:
    static DlgPosStore& Get();

    int32_t Bind(WindowId dialogId, const char* name); // the stored number; 0 for a name that is not kept
    void SetValue(WindowId dialogId, int32_t value);
    void StorePosition(WindowId dialogId, float x, float y, float width, float height);
    void Load();
    void Save();

private:
    struct Place
    {
        std::string name;
        float x = -1, y = -1; // on the screen; below 0: it was never moved
        int32_t value = 0;
        WindowId dialogId; // 0: not bound
    };
    Place* Find(WindowId dialogId);

    std::vector<Place> places;
};
