// The pages of the window about growth have this in common: a list of who waits in the corps' hall, whom one ticks. The
// first ticked one gains, the others leave for it.
#pragma once

#include "dialogs/corps/CorpsGrowth.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <algorithm>
#include <array>

// Base of the pages that build a lesson from a list. A derived page includes RowControls in its
// layout, names its orders, and decides who is listed and who may follow. Its OnCreate has to run
// this one too, or the pager has no label and the order box stays empty.
class CorpsGrowthPage : public CDialogInterface
{
public:
    void Rebuild(); // from the hall
    void ClearLesson();
    virtual void Run() = 0;
    // One learner and at least one teacher.
    bool IsReady() const { return lesson.size() > 1; }

protected:
    // An even value and the odd one after it share a key, as 2 and 3 do for the level. The kind
    // has just the even one.
    enum Order : int32_t // odd ones begin with the highest
    {
        kByGrade = 0,
        kByLevel = 2,
        kByKind = 6,
    };
    struct OrderEntry
    {
        int32_t text, order;
    };
    // Row controls come in runs of kRows, so a portrait id of 100 takes 100 to 104 and the next
    // run must begin after it.
    struct RowIds // the first of each kind of control
    {
        int32_t portrait, back, frame, name, level, tick, cover, page, before, after, nobody, order;
    };
    static constexpr int32_t kRows = 5;

    static consteval auto RowControls(const RowIds& ids)
    {
        using D = CorpsGrowthPage;
        return std::to_array<ControlBinding>({
            Bind<&D::rowBacks>(ids.back, u"imagestatic_SolListBg%d", From(1), kNoMouse),
            Bind<&D::rowFrames>(ids.frame, u"img_SolRBg%d", From(1), kNoMouse),
            Bind<&D::rowPortraits>(ids.portrait, u"imagestatic_SolR%d", From(1), kNoMouse),
            Bind<&D::rowNames>(ids.name, u"statictext_SolName%d", From(1), kNoMouse),
            Bind<&D::rowLevels>(ids.level, u"statictext_SolLevel%d", From(1), kNoMouse),
            Bind<&D::rowCovers>(ids.cover, u"imagestatic_SolListCover%d", From(1), kNoMouse | kHidden),
            Bind<&D::ticks>(ids.tick, u"checkbox_Check%d", From(1), Change<&D::Choose>),
            Bind<&D::pageText>(ids.page, u"colorstatic_pageInfo", kLineCentre),
            PageButton<&D::pager, -1, &D::ShowRows>(ids.before, u"button_prev"),
            PageButton<&D::pager, +1, &D::ShowRows>(ids.after, u"button_next"),
            Bind<&D::nobody>(ids.nobody, u"statictext_ListEmpty", kHidden),
            Bind<&D::order>(ids.order, u"combobox_Sort", Change<&D::Sort>),
        });
    }
    // Puts a page's own controls before the shared ones while compiling, so that a layout can keep
    // them in one constant array; 4 own and the 12 from RowControls make 16.
    template <size_t own, size_t rows>
    static constexpr auto Join(const ControlBinding (&first)[own], const std::array<ControlBinding, rows>& then)
    {
        std::array<ControlBinding, own + rows> all;
        std::copy(first, first + own, all.begin());
        std::copy(then.begin(), then.end(), all.begin() + own);
        return all;
    }

    // Must not be empty, since Sort falls back on one of its entries.
    virtual std::span<const OrderEntry> GetOrders() const = 0; // the texts and what they mean
    // A position in GetOrders, not an order value.
    virtual size_t GetFirstOrder() const { return 0; }
    virtual bool IsCandidate(const cltStoredSolInfo&) const { return true; }
    // Also asked while nobody is ticked, so it has to cope with an empty lesson. Whoever is ticked
    // already is not asked about.
    virtual bool MayFollow(const HallMember& member) const = 0; // after those who are ticked
    // Called after each change of the lesson made here, including when it is cleared; sorting and
    // paging don't call it.
    virtual void ShowPreview() = 0;

    void OnCreate() override;
    void AllowRun() const;
    bool IsChosen(const HallMember& member) const;
    static int32_t GetLevelCap(const HallMember& member);

    // In the order shown. The records belong to the client's table, so Rebuild has to run again
    // when the hall changes.
    std::vector<HallMember> members;
    Lesson lesson;
    // Null unless the page binds them; ShowRow then leaves the grade bar out.
    std::array<CDUIImageStatic*, kRows> rowGrades{}; // where one chooses by grade

private:
    void Sort();
    void ShowRows();
    void ShowRow(int32_t row);
    void Choose(int32_t row);
    // A ticked member can't be ticked again or taken out singly; ClearLesson drops them all.
    bool CanChoose(const HallMember& member) const { return !IsChosen(member) && MayFollow(member); }

    std::array<CDUIImageStatic*, kRows> rowBacks, rowFrames, rowPortraits, rowCovers;
    std::array<CDUIStatic*, kRows> rowNames, rowLevels;
    std::array<CDUICheckBox*, kRows> ticks;
    CDUIColorStatic* pageText;
    CDUIStatic* nobody;
    CDUIComboBox* order;
    Pager pager;
};
