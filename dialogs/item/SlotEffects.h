// The same effect over some slots of a list: over talismans that work, new items, or those that must rest.
#pragma once

#include "ui/DialogModelSet.h"

#include <vector>

class CDUIListView;

class SlotEffects
{
public:
    SlotEffects(CDUIDialog& dialog, const char16_t* model, float speed = 1) : model(model), speed(speed)
    {
        models.SetOwner(&dialog);
    }
    ~SlotEffects() { models.HideAll(); }
    void Show(const CDUIListView& list, const std::vector<int32_t>& slots); // and over no others

private:
    DialogModelSet models; // by slot
    const char16_t* model;
    float speed;
    std::vector<int32_t> shown;
    bool missing = false;
};
