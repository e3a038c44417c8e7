// How mercenaries in the corps' hall grow: the window around its pages.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;
class CorpsGrowthPage;

class CFCorpsSolComposeBase : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 868 };

    const DialogLayout& Layout() const override;
    void Refresh() override; // who waits in the hall has changed
    void AllowRun();         // when the open page has what it takes

private:
    static constexpr int32_t kPages = 3;

    void OnCreate() override;
    void ShowPage(int32_t page);
    void Run();
    void ClearLesson();
    void ShowHelp();

    std::array<CorpsGrowthPage*, kPages> pages{};
    std::array<CDUIButton*, kPages> tabs;
    CDUIColorStatic* title;
    CDUIImageStatic* frame;
    CDUIButton* run;
    size_t open = 0;
};
