// A list in pages: "2 / 7" with a button for the page before and one for the page after.
//
//     PageText<&D::pager>(14590, u"statictext_page"),
//     PageButton<&D::pager, -1, &D::ShowPage>(14588, u"button_prev"),
//     PageButton<&D::pager, +1, &D::ShowPage>(14589, u"button_next"),
//
//     pager.SetCount(entries, 10);
//     for (int32_t i = pager.First(); i < pager.End(); i++) …
//
// A ServedPager is for pages that the server keeps. Its buttons ask for one; the number belongs to the rows that are
// there, so it changes when they arrive:
//
//     void D::ShowTab(int32_t tab) { pager.Ask(0, tab); }
//     void D::AskForPage(int32_t wanted) { Send(ListRequest{ .tab = pager.GetList(), .page = wanted }); }
//     void D::OnPage(const ListPage& told)
//     {
//         if (!pager.Arrived(told.page, told.pages, told.tab))
//             return; // of a tab that was left, or behind the last page, which is on its way now
//         …
#pragma once

#include "ui/CDUIButton.h"
#include "ui/DialogForm.h"

struct PageControls
{
    void ShowNumber(int32_t page, int32_t pages, bool rests = false);

    CDUIControl* label = nullptr; // with a text
    CDUIButton* back = nullptr;
    CDUIButton* on = nullptr;
    const char16_t* format = u"%d / %d";
};

struct Pager : PageControls
{
    void SetCount(int32_t newEntries, int32_t newPerPage); // the page stays where it can
    void SetPage(int32_t newPage);
    bool Turn(int32_t pagesOn); // false at the ends

    int32_t Pages() const { return CountPages(entries, perPage); }
    int32_t First() const { return page * perPage; }
    int32_t End() const { return perPage < entries - First() ? First() + perPage : entries; }
    static int32_t CountPages(int32_t entries, int32_t perPage)
    {
        return entries > 0 && perPage > 0 ? (entries - 1) / perPage + 1 : 1;
    }

    int32_t page = 0; // from 0
    int32_t entries = 0, perPage = 1;
};

class ServedPager : public PageControls
{
public:
    // After each question the buttons rest for so long, until Action calls Wake.
    explicit ServedPager(const char16_t* format = u"%d / %d", uint32_t pause = 0)
        : PageControls{ .format = format }, pause(pause)
    {
    }
    explicit ServedPager(uint32_t pause) : pause(pause) {}

    void Ask(int32_t wanted, int32_t ofList); // another tab, filter or thing
    void Ask(int32_t wanted) { Ask(wanted, list); }
    void AskAgain() { Ask(page); }
    void Turn(int32_t pagesOn); // nothing at the ends

    // Whether these rows are to be shown.
    bool Arrived(int32_t newPage, int32_t newPages);
    bool Arrived(int32_t newPage, int32_t newPages, int32_t ofList)
    {
        return ofList == list && Arrived(newPage, newPages);
    }

    int32_t GetPage() const { return page; } // from 0
    int32_t GetPages() const { return pages; }
    int32_t GetWanted() const { return wanted; } // the last one that was asked for
    int32_t GetList() const { return list; }     // … and of what
    void Clear();                                // nothing is there
    void Rest();                                 // something else was asked for
    void Wake();
    bool IsResting() const { return rests; }

private:
    template <auto, int32_t, auto, class... Settings>
    friend consteval ControlBinding PageButton(int32_t, const char16_t*, Settings...);

    int32_t page = 0, pages = 1, shownList = 0;
    int32_t wanted = 0, list = 0;
    uint32_t pause, askedAt = 0;
    bool rests = false;
    CDialogInterface* dialog = nullptr;
    void (*ask)(CDialogInterface& dialog, int32_t wanted) = nullptr; // by the buttons' lines
};

namespace dialog_form
{
    template <auto pager>
    auto& PagerOf(CDialogInterface& dialog)
    {
        return static_cast<typename MemberTraits<decltype(pager)>::Dialog&>(dialog).*pager;
    }
}

template <auto pager, class... Settings>
consteval ControlBinding PageText(int32_t id, const char16_t* name, Settings... settings)
{
    ControlBinding line = Unnamed<CDUIStatic>(id, name, kLineCentre, settings...);
    line.store = [](CDialogInterface& dialog, CDUIControl* control, int32_t)
    {
        auto& pages = dialog_form::PagerOf<pager>(dialog);
        pages.label = control; // any kind that shows a text
        pages.ShowNumber(0, 1);
        return control != nullptr;
    };
    return line;
}

template <auto pager, int32_t pagesOn, auto show, class... Settings>
consteval ControlBinding PageButton(int32_t id, const char16_t* name, Settings... settings)
{
    constexpr bool isServed = std::is_same_v<typename dialog_form::MemberTraits<decltype(pager)>::Type, ServedPager>;
    static_assert(
        isServed || std::is_invocable_v<decltype(show), typename dialog_form::MemberTraits<decltype(show)>::Dialog&>,
        "who asks a server for pages has a ServedPager");
    ControlBinding line = Unnamed<CDUIButton>(id, name, settings...);
    line.store = [](CDialogInterface& dialog, CDUIControl* control, int32_t)
    {
        auto& pages = dialog_form::PagerOf<pager>(dialog);
        if constexpr (isServed)
        {
            using D = typename dialog_form::MemberTraits<decltype(show)>::Dialog;
            pages.dialog = &dialog;
            pages.ask = [](CDialogInterface& window, int32_t wanted) { (static_cast<D&>(window).*show)(wanted); };
        }
        auto* const button = dynamic_cast<CDUIButton*>(control);
        if constexpr (pagesOn == -1 || pagesOn == 1)
            (pagesOn < 0 ? pages.back : pages.on) = button;
        pages.ShowNumber(0, 1);
        return button != nullptr;
    };
    line.Set(Reaction{ kClick, [](CDialogInterface& dialog, int32_t, CDUIControl*)
        {
            auto& pages = dialog_form::PagerOf<pager>(dialog);
            if constexpr (isServed)
                pages.Turn(pagesOn);
            else if (pages.Turn(pagesOn))
                dialog_form::Run<show>(dialog, 0, nullptr);
        } });
    return line;
}

// Asks for the shown page again.
template <auto pager, class... Settings>
consteval ControlBinding RenewButton(int32_t id, const char16_t* name, Settings... settings)
{
    return Unnamed<CDUIButton>(id, name, settings...,
        Reaction{ kClick,
            [](CDialogInterface& dialog, int32_t, CDUIControl*) { dialog_form::PagerOf<pager>(dialog).AskAgain(); } });
}
