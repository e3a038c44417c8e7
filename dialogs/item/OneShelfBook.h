// A collection book of one family of things: three rows of seven. The controls of these books differ in names and
// numbers only.
#pragma once

#include "dialogs/item/ItemDictionaryDlg.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/JoinControls.h"
#include "ui/Pager.h"

// What one book hands to CommonControls as its template argument, which is why it has to be a
// compile-time constant with static storage. The shared control table is built from these numbers
// and names, so a new book needs another BookNames, not another table.
struct BookNames
{
    const DictionaryFamily& family;
    // CommonControls adds offsets of 0 to 18 to first, so that whole run belongs to one book. The
    // other three lie outside the run and are given separately; firstMark begins a run of 21, one
    // for each cell.
    int32_t first, firstMark, shownMark, bonuses; // numbers of its controls
    // An array of one, because Each is built from an array, here just as with kCellNames.
    const char16_t* word[1];                      // that stands in most of their names
    const char16_t *row, *large, *mark;
    const char16_t *file, *dialog;
};

class OneShelfBook : public ItemDictionaryDlg
{
protected:
    static constexpr int32_t kRows = 3;

    // One shelf only, so the handlers in CommonControls all use index 0, as in Pick<0> and
    // FillPage<0>. The shelf receives the control pointers, so the controls must be bound before
    // this runs, and it gets the address of pager, which has to outlive it.
    std::vector<CollectionShelf> MakeShelves() override
    {
        return { CollectionShelf(GetFamily(), { rows, marks, frame, shownMark, takeOut, &pager, show }) };
    }
    void ShowModel(const CollectionShelf::Thing& thing) override;
    void ShowWorn(int32_t armour);
    Rect ViewArea() const;
    virtual const DictionaryFamily& GetFamily() const = 0;

    template <const BookNames& names>
    static std::span<const ControlBinding> CommonControls()
    {
        using D = OneShelfBook;
        constexpr int32_t first = names.first;
        constexpr Each word{ names.word };
        // Static, so the returned span stays valid; each BookNames gets a table of its own. The
        // rows take first + 8 to first + 10, which is why the next control is first + 11: another
        // row would shift all that follow.
        static constexpr ControlBinding controls[] = {
            Unnamed<CDUIImageStatic>(first, u"imagestatic_leftbg", kNoMouse),
            Unnamed<CDUIImageStatic>(first + 4, u"imagestatic_rightbg", kNoMouse),
            Unnamed<CDUIStatic>(first + 1, u"statictext_title", kLineCentre),
            Unnamed<CDUIStatic>(first + 2, u"statictext_view"),
            Bind<&D::viewPlace>(first + 3, u"imagestatic_view", kNoMouse),
            Unnamed<CDUIStatic>(first + 5, u"statictext_have%s", word),
            Unnamed<CDUIButton>(first + 6, u"button_help", Click<&D::ShowHelp>),
            Unnamed<CDUIButton>(first + 7, u"button_%sregister", word, Click<&D::OpenRegister>),
            Bind<&D::rows>(first + 8, names.row, From(1), When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::Pick<0>>),
            PageButton<&D::pager, -1, &D::FillPage<0>>(first + 11, u"button_prev"),
            PageText<&D::pager>(first + 12, u"statictext_pagenumber"),
            PageButton<&D::pager, +1, &D::FillPage<0>>(first + 13, u"button_next"),
            Bind<&D::takeOut>(first + 14, u"button_out%s", word, kDisabled, Click<&D::AskToTakeOut<0>>),
            Unnamed<CDUIStatic>(first + 15, u"statictext_%sinfo", word),
            Bind<&D::large>(first + 16, names.large),
            Bind<&D::facts>(first + 17, u"colorstatic_%sinfo", word),
            Bind<&D::frame>(first + 18, u"imagestatic_select%s", word, kNoMouse | kHidden),
            Bind<&D::marks>(names.firstMark, names.mark, Each{ kCellNames }, kNoMouse | kHidden),
            Bind<&D::shownMark>(names.shownMark, u"imagestatic_CS", kNoMouse | kHidden),
            Bind<&D::bonuses>(names.bonuses, u"button_opencollectionInfo", Click<&D::OpenBonuses>),
        };
        return controls;
    }

    std::array<CDUIListView*, kRows> rows;
    // Row by row, in the order of kCellNames.
    std::array<CDUIImageStatic*, size_t(kRows) * CollectionShelf::kColumns> marks;
    CDUIImageStatic *viewPlace, *frame, *shownMark;
    // CommonControls binds no control to show, so it stays null unless a derived book sets it.
    CDUIButton *takeOut, *bonuses, *show = nullptr;
    Pager pager{ { .format = u"%d/%d" } };

private:
    // The row digit, then the column digit, both from 1: "24" is at index (2 - 1) * 7 + (4 - 1) =
    // 10. The list has to match kRows times kColumns.
    static constexpr const char16_t* kCellNames[] = { u"11", u"12", u"13", u"14", u"15", u"16", u"17", u"21", u"22",
        u"23", u"24", u"25", u"26", u"27", u"31", u"32", u"33", u"34", u"35", u"36", u"37" };
};
