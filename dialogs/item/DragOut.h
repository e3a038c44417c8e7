// Things that are carried out of their places in a window: a click picks one up, the next lets go of it.
#pragma once

#include <cstdint>
#include <span>

class CDialogInterface;
class CDUIListView;

// The next click, which comes to the view that the thing was taken from. The index of that view when he lets go over
// another control of the window; -1: the thing stays.
int32_t LetGoOfThing(const CDialogInterface& dialog, std::span<CDUIListView* const> views, const CDUIListView& clicked);
