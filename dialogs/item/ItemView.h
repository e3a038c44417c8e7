// An item in 3D, in the place of one of a dialog's controls: worn by the hero where that shows it best, else by itself,
// else as a parcel of its kind.
#pragma once

#include "core/Geometry.h"

#include <cstdint>

class CDUIDialog;

struct ItemViewPlace // within its area
{
    int32_t x = 1, y = 1;
    int32_t tilt = 0, turn = 0; // degrees
    int32_t tiltsOn = 0;        // … and so far before one's eyes
    float scale = 1;
    float zoom = 0; // percent further away
    float spin = 0; // degrees a frame that it turns by itself
};

class ItemView
{
public:
    explicit ItemView(CDUIDialog& dialog) : dialog(dialog) {}
    ~ItemView() { Clear(); }
    ItemView(const ItemView&) = delete;
    ItemView& operator=(const ItemView&) = delete;

    void ShowItem(int32_t unique, Rect area, const ItemViewPlace& place);
    // The two halves of that, for who gives parcels another place. False: the item has no model of its own. Headgear is
    // worn by a figure of `headKind` (0: the hero's).
    bool ShowItself(int32_t unique, Rect area, const ItemViewPlace& place, int32_t headKind = 0);
    void ShowParcel(int32_t parcel, Rect area, const ItemViewPlace& place);
    static int32_t GetParcel(int32_t unique);
    void ShowCharacter(int32_t kind, Rect area, const ItemViewPlace& place);
    void ShowElement(int32_t number, Rect area, const ItemViewPlace& place);
    void ShowProp(int32_t doodad, Rect area, const ItemViewPlace& place); // as it stands in the world
    void Clear();
    bool IsShown() const { return slot >= 0; }

private:
    void Show(int32_t kind, int32_t model, Rect area, const ItemViewPlace& place, int32_t mount = 0);

    CDUIDialog& dialog;
    int32_t slot = -1;
};
