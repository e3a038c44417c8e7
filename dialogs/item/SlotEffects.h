// The same effect over some slots of a list: over talismans that work, or items that another dialog holds.
#pragma once

#include "ui/DialogModelSet.h"

#include <vector>

class CDUIListView;

class SlotEffects
{
public:
    SlotEffects(CDUIDialog& dialog, const char16_t* model) : model(model) { models.SetOwner(&dialog); }
    void Show(const CDUIListView& list, const std::vector<int32_t>& slots); // and over no others

private:
    DialogModelSet models; // by slot
    const char16_t* model;
    std::vector<int32_t> shown;
    bool missing = false;
};
