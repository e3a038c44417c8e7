// The tables of the pages that sale events share. An event names its files and its first controls.
#pragma once

#include "dialogs/event/SaleEventPages.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"

// Each Event type gets its own table, built at compile time from its kItemControls and kItemFile.
// The tables are static, so the returned reference stays valid after the call.
template <class Event>
const DialogLayout& SaleEventItemsPage::MakeLayout()
{
    using D = SaleEventItemsPage;
    // The ids run without a gap from first to first + 24, so an event has to keep 25 of them free
    // from kItemControls on.
    constexpr int32_t first = Event::kItemControls;
    static constexpr const char16_t* labels[] = { u"titlechipin", u"itemnametext" };
    // Each family of slot controls starts two ids after the one before it, which leaves room for
    // two slots. With more slots the families would overlap. The control names count from 1, but
    // SelectSlot works with slots from 0. A press on the frame or on the item's picture selects
    // the same slot.
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(first, u"statictext_title", kNoMouse),
        Bind<&D::explanation>(first + 1, u"colorstatic_explain"),
        Bind<&D::frames>(
            first + 2, u"imagestatic_selectitem%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::SelectSlot>),
        Bind<&D::views>(first + 4, u"listview_item%d", From(1), When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::SelectSlot>),
        Bind<&D::names>(first + 6, u"statictext_item%dname", From(1), kNoMouse),
        Bind<&D::texts>(first + 8, u"colorstatic_item%dexplain", From(1), kNoMouse),
        Unnamed<CDUIStatic>(first + 10, u"statictext_%s", Each{ labels }, kNoMouse),
        Bind<&D::chosenName>(first + 12, u"statictext_itemname"),
        Unnamed<CDUIStatic>(first + 13, u"statictext_itempricetext"),
        Bind<&D::price>(first + 14, u"statictext_itemprice"),
        Unnamed<CDUIStatic>(first + 15, u"statictext_itempricegold"),
        Bind<&D::count>(first + 16, u"editbox_itemnum", kDigits, Change<&D::UpdateTotal>),
        Unnamed<CDUIStatic>(first + 17, u"statictext_itemnumea"),
        Unnamed<CDUIStatic>(first + 18, u"statictext_totalpricetext"),
        Bind<&D::totalPrice>(first + 19, u"statictext_totalprice"),
        Unnamed<CDUIStatic>(first + 20, u"statictext_totalpricegold"),
        Bind<&D::buy>(first + 21, u"button_chipin", Click<&D::Buy>),
        PageButton<&D::pager, +1, &D::AskForPage>(first + 22, u"button_next"),
        PageButton<&D::pager, -1, &D::AskForPage>(first + 23, u"button_prev"),
        PageText<&D::pager>(first + 24, u"statictext_page"),
    };
    // Only the file differs between events. The dialog name is the same, so each event's file has
    // to hold a dialog of that name with these controls.
    static constexpr DialogLayout layout = {
        .file = Event::kItemFile, .dialog = u"dialog_sellexpchipin", .controls = controls
    };
    return layout;
}

// Works like the table of the items page, with kRankControls and kRankFile as the parts that an
// event supplies.
template <class Event>
const DialogLayout& SaleEventRankPage::MakeLayout()
{
    using D = SaleEventRankPage;
    // This page takes 14 ids, first to first + 13.
    constexpr int32_t first = Event::kRankControls;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(first, u"statictext_title"),
        Unnamed<CDUIColorStatic>(first + 1, u"colorstatic_explain"),
        Unnamed<CDUIStatic>(first + 2, u"statictext_mystate"),
        Unnamed<CDUIStatic>(first + 3, u"statictext_myranktext"),
        Bind<&D::myRank>(first + 4, u"statictext_myrank"),
        Unnamed<CDUIStatic>(first + 5, u"statictext_myranktext2"),
        Unnamed<CDUIStatic>(first + 6, u"statictext_mytotalpricetext"),
        Bind<&D::myTotal>(first + 7, u"statictext_mytotalprice"),
        Unnamed<CDUIStatic>(first + 8, u"statictext_mytotalpricegold"),
        Unnamed<CDUIStatic>(first + 9, u"statictext_currank"),
        Bind<&D::ranking>(first + 10, u"listbox_currank", Columns(kSaleRankColumns), HeaderColour{ kSaleRankHeader }),
        PageText<&D::pager>(first + 11, u"statictext_page"),
        PageButton<&D::pager, -1, &D::AskForPage>(first + 12, u"button_prev"),
        PageButton<&D::pager, +1, &D::AskForPage>(first + 13, u"button_next"),
    };
    // The 500 ms beat calls SaleEventRankPage::Action, which wakes the pager.
    static constexpr DialogLayout layout = { .file = Event::kRankFile,
        .dialog = u"dialog_sellexpcurstate",
        .controls = controls,
        .actionMs = 500,
        .hidden = true };
    return layout;
}
