// The timetable of events: what is on in this week, what is on now, and the way there.
#pragma once

#include "net/records/EventNotice.h"
#include "ui/CDialogInterface.h"

#include <vector>

class CDUIColorStatic;
class CDUIListBox;
class CDUIRadioButton;

class CFEventNoticeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 753 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

    void SetNoticeData(const EventNoticeList& list);
    void OpenFirstPage();    // of those that are to be read now
    bool TakeNewEventFlag(); // an event has begun since the last time

private:
    static constexpr int32_t kPictures = 20;

    void OnCreate() override;
    void LoadTable();
    void SortByTime() { Sort(false); }
    void SortByType() { Sort(true); }
    void Sort(bool byTitle);
    void FillList();
    void SelectCurrentEvent();
    void ShowTimetable();
    void ShowSelectedEvent();
    void ShowNoEvent();
    void ShowPicture(int32_t number);
    void CheckNewEvents();
    void RefreshPageButtons();
    void RefreshActionButton();
    void DoEventAction();
    void OpenPage(int32_t page);
    const EventNoticeRow* GetSelected() const; // null: none

    CDUIListBox* list;
    std::array<CDUIImageStatic*, kPictures> pictures;
    CDUIColorStatic* title;
    std::array<CDUIColorStatic*, EventNoticeRow::kLines> lines;
    std::array<CDUIButton*, EventNoticePages::kCount> pageButtons;
    CDUIButton* action;
    CDUIRadioButton *byTime, *byType;

    std::vector<EventNoticeRow> events; // as shown
    EventNoticePages pages;
    bool isSortedByTitle = false, hasNewEvent = false;
};
