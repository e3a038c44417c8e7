// The lobby's help: an index of nine topics, each with a page that only shows what its layout holds.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CFLOAMainBGDlg;

class CFLOAHelpDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 907 };

    const DialogLayout& Layout() const override;
    void Show() override; // the index

private:
    static constexpr int32_t kTopics = 9;
    void ShowPage(int32_t newPage); // -1: the index
    void Turn(int32_t way);         // back, on, to the index
    CFLOAMainBGDlg& GetBoard() const;

    std::array<CDUIButton*, kTopics> topics{};
    CDUIStatic *title = nullptr, *hint = nullptr, *pageText = nullptr;
    CDUIImageStatic* back = nullptr;
    std::array<CDUIButton*, 3> turns{};
    int32_t page = -1;
};

class CFLOAHelpCommonDlg : public CDialogInterface
{
public:
    static constexpr WindowId kFirstId{ 908 };

    explicit CFLOAHelpCommonDlg(int32_t page) : page(page) {}
    const DialogLayout& Layout() const override;

private:
    int32_t page;
};
