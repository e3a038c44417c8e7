// A window that the program brings itself, with plain looks and without a layout file: for the tools of developers and
// game masters, which stand in no edition's data. Its table says where the controls are, too; their names are what one
// reads on buttons, else before a line or over a list:
//
//     const PlannedLayout& cltDevBattleInfo::Layout() const
//     {
//         using D = cltDevBattleInfo;
//         static constexpr ControlBinding controls[] = {
//             Bind<&D::index>(1605, u"Battle Index"),
//             Unnamed<CDUIButton>(1794, u"ShowInfo", Click<&D::ShowInfo>),
//             Bind<&D::info>(1606, u""),
//         };
//         static constexpr ControlSpot spots[] = {
//             { 1605, 100, 34, 60 },
//             { 1794, 170, 34, 90 },
//             { 1606, 10, 62, 380, 300 },
//         };
//         static constexpr PlannedLayout layout = PlanWindow(u"Battle Room Info", { 400, 372 }, controls, spots);
//         return layout;
//     }
#pragma once

#include "ui/CDialogInterface.h"

struct ControlSpot
{
    int32_t id; // the others of an array follow below the first, unless they have a spot of their own
    int32_t x, y, width;
    int32_t height = 20; // a higher edit box has several lines
    bool readOnly = false;
};

struct PlannedLayout : DialogLayout
{
    const char16_t* title;
    Size size;
    std::span<const ControlSpot> spots;
};

constexpr PlannedLayout PlanWindow(const char16_t* title, Size size, std::span<const ControlBinding> controls,
    std::span<const ControlSpot> spots, int32_t actionMs = 0)
{
    return { { .file = nullptr,
                 .dialog = nullptr,
                 .controls = controls,
                 .place = SC_CENTER_CENTER,
                 .actionMs = actionMs,
                 .hidden = true },
        title, size, spots };
}

class PlannedDialog : public CDialogInterface
{
public:
    const PlannedLayout& Layout() const override = 0;
    void DrawHookBefore(int32_t parentX, int32_t parentY) override;

protected:
    bool Build(CDUIDialog* newParent) override;

private:
    void MakeWindow();
    CDUIControl* MakeControl(const ControlBinding& line, int32_t index); // null: it has no spot
    void AddWords(const char16_t* words, Rect place, eTextAlign format);
};
