// A list in pages: "2 / 7" with a button for the page before and one for the page after.
//
//     PageText<&D::pager>(14590, u"statictext_page"),
//     PageButton<&D::pager, -1, &D::ShowPage>(14588, u"button_prev"),
//     PageButton<&D::pager, +1, &D::ShowPage>(14589, u"button_next"),
//
//     pager.SetCount(entries, 10);
//     for (int32_t i = pager.First(); i < pager.End(); i++) …
//
// Pages that the server keeps: the buttons' handler takes the wanted page and only asks for it; the number belongs to
// the rows that are there, so SetPage comes with the answer.
//
//     void D::AskForPage(int32_t wanted) { Send(GAMEMSG_REQUEST_…, wanted); }
#pragma once

#include "ui/CDUIButton.h"
#include "ui/DialogForm.h"

struct Pager
{
    void SetCount(int32_t newEntries, int32_t newPerPage); // the page stays where it can
    void SetPage(int32_t newPage);
    bool Turn(int32_t pagesOn); // false at the ends

    int32_t Pages() const { return entries > 0 ? (entries - 1) / perPage + 1 : 1; }
    int32_t First() const { return page * perPage; }
    int32_t End() const { return perPage < entries - First() ? First() + perPage : entries; }

    int32_t page = 0; // from 0
    int32_t entries = 0, perPage = 1;
    CDUIControl* label = nullptr;
    CDUIButton* back = nullptr;
    CDUIButton* on = nullptr;
};

namespace dialog_form
{
    template <auto pager>
    Pager& PagerOf(CDialogInterface& dialog)
    {
        return static_cast<typename MemberTraits<decltype(pager)>::Dialog&>(dialog).*pager;
    }
}

template <auto pager, class... Settings>
constexpr ControlBinding PageText(int32_t id, const char16_t* name, Settings... settings)
{
    ControlBinding line = Unnamed<CDUIStatic>(id, name, kLineCentre, settings...);
    line.store = [](CDialogInterface& dialog, CDUIControl* control, int32_t)
    { return (dialog_form::PagerOf<pager>(dialog).label = control) != nullptr; }; // any kind that shows a text
    return line;
}

template <auto pager, int32_t pagesOn, auto show, class... Settings>
constexpr ControlBinding PageButton(int32_t id, const char16_t* name, Settings... settings)
{
    ControlBinding line = Unnamed<CDUIButton>(id, name, settings...);
    line.store = [](CDialogInterface& dialog, CDUIControl* control, int32_t)
    {
        Pager& pages = dialog_form::PagerOf<pager>(dialog);
        return ((pagesOn < 0 ? pages.back : pages.on) = dynamic_cast<CDUIButton*>(control)) != nullptr;
    };
    line.Set(Reaction{ kClick, [](CDialogInterface& dialog, int32_t, CDUIControl*)
        {
            Pager& pages = dialog_form::PagerOf<pager>(dialog);
            using D = typename dialog_form::MemberTraits<decltype(show)>::Dialog;
            if constexpr (std::is_invocable_v<decltype(show), D&, int32_t>)
            {
                if (const int32_t wanted = pages.page + pagesOn; wanted >= 0 && wanted < pages.Pages())
                    (static_cast<D&>(dialog).*show)(wanted);
            }
            else if (pages.Turn(pagesOn))
                dialog_form::Run<show>(dialog, 0, nullptr);
        } });
    return line;
}
