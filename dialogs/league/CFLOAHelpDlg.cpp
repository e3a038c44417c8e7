/*
 * Runs the help as one window with two states, the index of topics and the frame around a single
 * page. ShowPage is the only place that changes the state: it hides the old page, switches the
 * controls and asks the board to show the new page. The pages are windows of their own, all of one
 * class that differs only in the layout it picks by number. Topic buttons and turn buttons both
 * lead back to ShowPage.
 */
#include "dialogs/league/CFLOAHelpDlg.h"

#include "dialogs/league/CFLOAMainBGDlg.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFLOAHelpDlg::Layout() const
{
    using D = CFLOAHelpDlg;
    // The order is the page number: a topic's place here is what ShowPage receives and what picks
    // the layout of CFLOAHelpCommonDlg.
    static constexpr const char16_t* topicNames[] = { u"dav_start", u"ban_pick", u"battle_screen", u"battle_result",
        u"rank", u"switch_sol", u"recommend_sol", u"battle_dictionary", u"temp" };
    // The order is the `way` that Turn receives: 0 back, 1 next, 2 to the index.
    static constexpr const char16_t* turnNames[] = { u"prev", u"next", u"return" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::back>(16681, u"imagestatic_background", kNoMouse),
        Bind<&D::title>(16682, u"statictext_dav"),
        Bind<&D::hint>(16683, u"statictext_battle_tip", kLineCentre),
        Bind<&D::pageText>(16684, u"statictext_page", kLineCentre),
        Bind<&D::topics>(16685, u"button_%s", Each{ topicNames }, Click<&D::ShowPage>),
        Bind<&D::turns>(16694, u"button_%s", Each{ turnNames }, Click<&D::Turn>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/DAVDlg/DAV_Help/DLG_Dav_Help.ddf", .dialog = u"dialog_dav_help", .controls = controls
    };
    return layout;
}

// The parent has to be the board: the cast is to a reference, so a parent of another type throws
// std::bad_cast.
CFLOAMainBGDlg& CFLOAHelpDlg::GetBoard() const { return dynamic_cast<CFLOAMainBGDlg&>(*GetParent()); }

void CFLOAHelpDlg::Show()
{
    CDialogInterface::Show();
    // Every opening starts at the index, whatever page was left open before.
    ShowPage(-1);
}

void CFLOAHelpDlg::ShowPage(int32_t newPage)
{
    // Done before anything else, also on the way to the index, so two pages are never on show
    // together.
    GetBoard().HideHelpPages();
    page = newPage;
    const bool isIndex = page < 0;
    hint->SetVisible(isIndex);
    for (CDUIButton* const topic : topics)
        topic->SetVisible(isIndex);
    // The exact opposite of the hint and topics above; a new control has to join one of the two
    // groups.
    for (CDUIControl* const control :
        std::initializer_list<CDUIControl*>{ back, title, pageText, turns[0], turns[1], turns[2] })
        control->SetVisible(!isIndex);
    if (isIndex)
        return;
    // Pages count from 0 but are shown from 1, so page 0 reads "1 / 9".
    pageText->SetText(Format(u"%d / %d", page + 1, kTopics));
    GetBoard().ShowHelpPage(page);
}

void CFLOAHelpDlg::Turn(int32_t way)
{
    constexpr int32_t back = 0, next = 1;
    // The first test picks its limit by direction. On page 8, next fails because 9 < 9 is false,
    // and the second test keeps it from falling through to the index, so the click does nothing;
    // back on page 0 is the same. Any other way, such as 2, goes to the index.
    if (way == next ? page + 1 < kTopics : way == back && page > 0)
        ShowPage(way == next ? page + 1 : page - 1);
    else if (way != next && way != back)
        ShowPage(-1);
}

// --- A page ----------------------------------------------------------------------------------------------------------

const DialogLayout& CFLOAHelpCommonDlg::Layout() const
{
    // One binding table serves all nine layouts, so each page file must hold these same controls.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(16715, u"imagestatic_Image", kNoMouse),
        Unnamed<CDUIStatic>(16697, u"statictext_Title"),
        Unnamed<CDUIStatic>(16706, u"statictext_Description", DT_WORDBREAK),
    };
// The number is pasted into both the file and the dialog name, so HELP_PAGE(3) reads
// DLG_DAV_Help_Sub3.ddf and dialog_dav_sub3.
#define HELP_PAGE(number)                                                                                              \
    {                                                                                                                  \
        .file = u"DUI/Data/DAVDlg/DAV_Help/DLG_DAV_Help_Sub" #number ".ddf", .dialog = u"dialog_dav_sub" #number,      \
        .controls = controls                                                                                           \
    }
    static constexpr DialogLayout layouts[] = { HELP_PAGE(0), HELP_PAGE(1), HELP_PAGE(2), HELP_PAGE(3), HELP_PAGE(4),
        HELP_PAGE(5), HELP_PAGE(6), HELP_PAGE(7), HELP_PAGE(8) };
#undef HELP_PAGE
    // Not checked against the table, so a page must be created with a number from 0 to 8.
    return layouts[page];
}
