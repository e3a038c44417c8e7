// The tour's player and his things.
#pragma once

#include "core/WindowId.h"
#include "demo/tour/Script.h"

#include <cstdint>
#include <string>

namespace demo
{
    Script OpenBag();
    void CloseBag();
    void CloseWindow(WindowId id);                                    // by its cross
    Script UseThing(int32_t unique);                                  // by a right click in the open bag
    Script PickInBag(WindowId window, int32_t unique);                // in the small bag that a window holds
    Script Choose(WindowId window, const char16_t* box, int32_t row); // in a list that drops down
    Script OpenByMenu(const char16_t* menu, std::u16string entry);    // a button of the bar, then a line
    Script ChooseInMenu(WindowId window, std::u16string entry);       // of one that has opened over it
    Script Agree(const char* picture = nullptr);                      // to the question that comes

    int32_t CountThings(int32_t unique); // that he carries
    int32_t CellInBag(int32_t unique);   // from 0 on; -1: he has none
    int32_t PlaceInSquad(int32_t kind);  // of his companion; 0: he has none
}
