// Events that are on: a picture each, with the way to their web page and to their place.
#pragma once

#include "ui/CDialogInterface.h"

#include <vector>

struct EventAlarm;

class CFEventAlarm2Dlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 793 };
    static constexpr int32_t kTabs = 5;

    const DialogLayout& Layout() const override;
    void Action() override;
    void SelectTab(int32_t tab);
    int32_t GetTabCount() const { return int32_t(events.size()); }

private:
    void OnCreate() override;
    void AskForPage();
    void AskToWarp();

    CDUIImageStatic* picture;
    CDUIButton* warp;
    std::array<CDUIButton*, kTabs> tabs;
    std::vector<const EventAlarm*> events; // by tab
    int32_t current = 0, fronts = 0;
};
