// The layouts of the demo's dialogs: drawn ones stand in Layouts_<Topic>.cpp; every other dialog gets one on a grid.
//
//     constexpr ControlPlace kItemNum[] = {
//         { u"statictext_title", { 10, 4, 200, 26 } },
//         { u"button_move", { 20, 90, 110, 114 } },
//     };
//     DRAWN_LAYOUT(CFItemNum, { 220, 130 }, kItemNum);
#pragma once

#include "demo/interface/LayoutWriter.h"
#include "ui/CDialogInterface.h"

struct DrawnLayout
{
    std::unique_ptr<CDialogInterface> (*make)();
    WindowPlace window;
    std::span<const ControlPlace> places;
};

#define DRAWN_LAYOUT(Class, ...) static const Registered<DrawnLayout> drawn##Class({ MakeDialog<Class>, __VA_ARGS__ })

bool WriteLayouts(); // into the data folder
