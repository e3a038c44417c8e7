// What the boxes held.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>
#include <string>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;
class cltMsg;

class CFMassBoxOpenResultDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 994 };

    const DialogLayout& Layout() const override;
    bool IsNeverLate() const override { return true; }
    void ShowOpenResult(const cltMsg& msg);
    void ShowBreakResult(const cltMsg& msg);

private:
    static constexpr int32_t kCells = 50;

    struct Texts // of the interface: with the boxes that were used, with those that were not, what follows
    {
        int32_t used, left, end;
    };
    void OnCreate() override;
    void ShowResult(const cltMsg& msg, const Texts& texts);

    CDUIStatic* title;
    std::u16string openTitle; // the layout's own
    CDUIColorStatic* summary;
    std::array<CDUIImageStatic*, kCells> backs;
    std::array<CDUIListView*, kCells> cells;
};
