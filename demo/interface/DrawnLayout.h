// The layouts of the demo's dialogs: drawn ones stand in Layouts_<Topic>.cpp; any other dialog gets a plain one.
//
//     constexpr ControlPlace kItemNum[] = {
//         { u"statictext_title", { 10, 4, 200, 26 } },
//         { u"button_move", { 20, 90, 110, 114 } },
//     };
//     DRAWN_LAYOUT(CFItemNum, { 220, 130 }, kItemNum);
#pragma once

#include "demo/interface/LayoutWriter.h"
#include "dialogs/town/CFStrBaseDlg.h"
#include "ui/CDialogInterface.h"

struct DrawnLayout
{
    std::unique_ptr<CDialogInterface> (*make)();
    WindowPlace window;
    std::span<const ControlPlace> places;
};

#define DRAWN_LAYOUT(Class, ...) static const Registered<DrawnLayout> drawn##Class({ MakeDialog<Class>, __VA_ARGS__ })

// For a dialog without a header of its own: by the id that it is registered under.
template <auto id>
std::unique_ptr<CDialogInterface> MakeRegisteredDialog()
{
    std::unique_ptr<CDialogInterface> dialog;
    Registered<DialogEntry>::ForEach(
        [&](const DialogEntry& entry)
        {
            for (const IdRange& range : entry.ids)
                if (IdRange(id).first >= range.first && IdRange(id).first <= range.last)
                    dialog = entry.make();
        });
    return dialog;
}

#define DRAWN_LAYOUT_OF(id, ...)                                                                                       \
    static const Registered<DrawnLayout> drawn##id({ MakeRegisteredDialog<id>, __VA_ARGS__ })

// For a page of a town building's window.
template <int32_t building, size_t tab>
std::unique_ptr<CDialogInterface> MakeBuildingPage()
{
    const auto window = MakeRegisteredDialog<building>();
    return dynamic_cast<CFStrBaseDlg&>(*window).GetFacility().tabs[tab].page();
}

#define DRAWN_PAGE_LAYOUT(building, tab, ...)                                                                          \
    static const Registered<DrawnLayout> drawn##building##_##tab({ MakeBuildingPage<building, tab>, __VA_ARGS__ })

// … which only its owner sees.
template <int32_t building>
std::unique_ptr<CDialogInterface> MakeOwnersPage()
{
    const auto window = MakeRegisteredDialog<building>();
    return dynamic_cast<CFStrBaseDlg&>(*window).GetFacility().chiefPage();
}

#define DRAWN_OWNERS_PAGE_LAYOUT(building, ...)                                                                        \
    static const Registered<DrawnLayout> drawnOwners##building({ MakeOwnersPage<building>, __VA_ARGS__ })

bool WriteLayouts(); // into the data folder
