/*
 * Builds single widgets from lines of layout text, sends them mouse and key messages through a
 * headless client, and checks their state, the events they raise and the text they draw. Most
 * tests share a fixture whose dialog stands at 100, 50, so a control at 10, 10 begins at 110, 60
 * on the screen. Drawing is checked only after a frame, because the canvas keeps the calls of the
 * last one. Further tests cover refilling lists and texts without losing the reader's place, and
 * dialogs that lie over one another. The last ones read layouts, icon cells and control sheets
 * without the fixture.
 */
#include "game/common/UIColorTable.h"
#include "game/community/NFriendList_Client.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIRadioButton.h"
#include "ui/CDUISlider.h"
#include "ui/CDUIStatic.h"
#include "ui/CDUITab.h"
#include "ui/ControlFillers.h"
#include "ui/ControlSheet.h"
#include "ui/DdfLoader.h"
#include "ui/DefaultElements.h"
#include "ui/IconSheets.h"
#include "ui/ListRefill.h"
#include "ui/TextRefill.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <array>

using namespace platform;

namespace
{
    // One dialog from the lines of a layout; its events are written down.
    struct WidgetTest : testing::Test
    {
        // Puts the given lines behind a dialog line, builds them and returns the first control
        // they made; others are reached by their index. A second call adds to the same dialog,
        // hence the count taken beforehand. The line break is added here, since the loader drops a
        // last line that has none.
        template <class T>
        T& Make(std::string_view line)
        {
            DdfLoader file;
            file.Parse("dialog>dialog,window,100,50,400,300,\n" + std::string(line) + '\n');
            const int32_t before = dialog.GetControlCount();
            EXPECT_TRUE(file.CreateDialogAndFinish(&dialog, { 1 }, u"window",
                [](int32_t event, int32_t, CDUIControl*, void*)
                {
                    events.push_back(event);
                    return true;
                }));
            // Forgets what was raised while building, so a test sees only the events it caused
            // itself.
            events.clear();
            return dynamic_cast<T&>(*dialog.GetControl(before));
        }
        void ClickIn(const CDUIControl& control, int32_t x, int32_t y)
        {
            client.Click({ dialog.GetX() + control.GetX() + x, dialog.GetY() + control.GetY() + y });
        }

        // Stands before the dialog, so that the dialog is destroyed while its client still exists.
        UiClient client;
        CDialogInterface dialog;
        // The callback captures nothing and can reach only static data. Make empties it, so no
        // test sees the events of the one before.
        static inline std::vector<int32_t> events;
    };
    using Events = std::vector<int32_t>;
}

TEST_F(WidgetTest, ButtonClicksWhenItIsReleasedInside)
{
    auto& button = Make<CDUIButton>("button>button,b,10,10,80,20,");
    ClickIn(button, 5, 5);
    EXPECT_EQ(events, Events{ EVENT_DUI_BUTTON_CLICKED });
    // Pressed 5 pixels inside the button at 110, 60 but released far outside it, which must not
    // count as a click. Neither must a click on the disabled button, so the count stays at 1.
    client.Mouse(WM_LBUTTONDOWN, { 115, 65 });
    client.Mouse(WM_LBUTTONUP, { 300, 200 });
    button.SetEnabled(false);
    ClickIn(button, 5, 5);
    EXPECT_EQ(events.size(), 1u);
}

TEST_F(WidgetTest, EditBoxTakesWhatItMay)
{
    // With a limit of 3, the two syllables and the space fill the box and "text" is refused. A
    // return gives "\r\n" in a box of many lines and nothing in a box of one.
    const struct
    {
        uint32_t mode;
        int32_t max;
        std::u16string_view typed, text;
    } cases[] = {
        { 0, 100, u"ab\bc", u"ac" },
        { 0, 3, u"한글 text", u"한글 " },
        { CDUIEditBox::kPassword, 100, u"한글 text", u" text" }, // these are keys, not letters
        { CDUIEditBox::kDigits, 100, u"-1a2", u"12" },
        { CDUIEditBox::kReadOnly, 100, u"ab", u"" },
        { CDUIEditBox::kMultiLine, 100, u"a\rb", u"a\r\nb" },
        { 0, 100, u"a\rb", u"ab" },
    };
    auto& box = Make<CDUIEditBox>("editbox>editbox,e,10,10,200,60,,,,,,,,,14,");
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.mode);
        const uint32_t all =
            CDUIEditBox::kDigits | CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine | CDUIEditBox::kPassword;
        // The cases share one box, so the modes of the case before are cleared first.
        box.SetMode(all, false);
        box.SetMode(c.mode, true);
        box.SetMaxLength(c.max);
        box.ClearText();
        // Typed characters go to the control with the focus, which the click gives to the box.
        ClickIn(box, 20, 10);
        client.Type(c.typed);
        EXPECT_EQ(std::u16string_view(box.GetText()), c.text);
    }
    // This character takes two UTF-16 units, and one backspace must remove both. The last case
    // left the box focused, with no mode set and room for 100.
    box.SetText(u"a\U0001F600");
    client.Type(u"\b");
    EXPECT_EQ(std::u16string_view(box.GetText()), u"a") << "no half of a character stays";
}

TEST_F(WidgetTest, UpAndDownSkipNoWrappedRow)
{
    auto& box = Make<CDUIEditBox>("editbox>editbox,e,10,10,200,120,,,,,,,,,14,");
    box.SetMode(CDUIEditBox::kMultiLine, true);
    ClickIn(box, 20, 10);
    // The wide letters take several rows, each with fewer letters than the first row has.
    const std::u16string text = std::u16string(20, u'i') + u"\r\n" + std::u16string(60, u'W');
    box.SetText(text);
    // One row of narrow letters and at least three of wide ones; with fewer, the way down and up
    // would not cross a wrapped row.
    ASSERT_GE(box.GetLineCount(), 4);
    // The text has 20 + 2 + 60 = 82 units, so this is -62: the caret counted back from the end,
    // which is right behind the narrow letters.
    box.ReplaceText(text.c_str(), 20 - box.GetLength());
    client.Key(VK_DOWN);
    client.Key(VK_UP);
    client.Type(u"x");
    // A missing "x" fails as well, because find then returns a number far above 20.
    EXPECT_LT(std::u16string_view(box.GetText()).find(u'x'), 20u) << "back in the row where it began";
}

TEST_F(WidgetTest, ComboBoxOpensAndChooses)
{
    auto& box = Make<CDUIComboBox>("combobox>combobox,c,10,10,120,20,,,,,,,,,14,,60,");
    for (const char16_t* const text : { u"one", u"two", u"three" })
        box.AddTextItem(text, 0);
    // The first entry added becomes the choice by itself, and as the check at the end shows,
    // without an event.
    EXPECT_EQ(box.GetSelectedIndex(), 0);
    ClickIn(box, 20, 10);
    ASSERT_TRUE(box.IsOpened());
    client.Frame();
    EXPECT_TRUE(client.canvas.HasText(u"three"));
    // The list opens below the box, which is 20 high. One whole row and half of the next lead into
    // the second entry, index 1.
    ClickIn(box, 20, 20 + box.GetItemHeight() + box.GetItemHeight() / 2 + 2);
    EXPECT_FALSE(box.IsOpened());
    EXPECT_EQ(box.GetSelectedIndex(), 1);
    EXPECT_EQ(events, Events{ EVENT_DUI_COMBOBOX_SELECTION_CHANGED });
}

TEST_F(WidgetTest, RadioButtonsShareOneTick)
{
    // The last number is the group: a and b share group 1, and c stands alone in group 2. Ticking
    // b must therefore untick a and leave c as it is.
    auto& first = Make<CDUIRadioButton>("radiobutton>radiobutton,a,10,10,80,20,,,,,,,,,14,,,1,\n"
                                        "radiobutton>radiobutton,b,10,40,80,20,,,,,,,,,14,,,1,\n"
                                        "radiobutton>radiobutton,c,10,70,80,20,,,,,,,,,14,,,2,");
    auto& second = dynamic_cast<CDUIRadioButton&>(*dialog.GetControl(1));
    auto& other = dynamic_cast<CDUIRadioButton&>(*dialog.GetControl(2));
    ClickIn(first, 5, 5);
    ClickIn(other, 5, 5);
    ClickIn(second, 5, 5);
    EXPECT_FALSE(first.IsChecked());
    EXPECT_TRUE(second.IsChecked());
    EXPECT_TRUE(other.IsChecked());
}

TEST_F(WidgetTest, TabsBringTheirPageToTheFront)
{
    // The button itself is not used; building it gives the dialog its place and size, which the
    // clicks on the tab rely on.
    Make<CDUIButton>("button>button,b,10,200,80,20,");
    ControlTemplate place;
    place.x = place.y = 10;
    place.width = 200;
    place.height = 20;
    CDUITab& tab = *dialog.AddTab(place);
    std::array<std::unique_ptr<CDUIDialog>, 2> pages;
    for (int32_t i = 0; i < 2; i++)
    {
        auto& page = pages[size_t(i)] = std::make_unique<CDUIDialog>();
        page->SetResourceManager(dialog.GetResourceManager(), true);
        // The headings reach from 10 to 110 and from 110 to 210. A click at 150 in the tab, which
        // begins at 10, is at 160 and meets the second.
        tab.AddPage(page.get(), i ? u"second" : u"first", { 10 + i * 100, 10, 110 + i * 100, 30 });
    }
    EXPECT_FALSE(tab.GetActivePage());
    ClickIn(tab, 150, 5);
    EXPECT_EQ(tab.GetActivePage(), pages[1].get());
    ClickIn(tab, 50, 5);
    EXPECT_EQ(tab.GetActivePage(), pages[0].get());
    client.Frame();
    EXPECT_TRUE(client.canvas.HasText(u"second"));
    // The page is destroyed before its tab, which must forget it rather than keep a pointer to it.
    pages[0].reset();
    EXPECT_FALSE(tab.GetActivePage());
}

// The refill object lives for the whole function and restores the choice when it goes out of
// scope, after the last row was added. Each number is also the row's value, by which the row is
// found again.
static void FillAnew(CDUIListBox& list, std::initializer_list<int32_t> numbers)
{
    const ListRefill refill(list);
    for (const int32_t number : numbers)
    {
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, Format(u"%d", number), number);
        list.AddItem(row);
    }
}

TEST_F(WidgetTest, ARefillKeepsAllMarksAndTellsWhenTheChosenRowHasGone)
{
    auto& list = Make<CDUIListBox>("listbox>listbox,l,10,10,200,100,,,,,,,,,14,,,,20,");
    list.SetColumn(0, 100, int32_t(kLineLeft));
    list.ShowHeader(false);
    list.SetMultiSelect(true);
    // Asks for the next marked row after the last one found, starting at -1, and collects the
    // values instead of the indexes, which shift with each refill.
    const auto marked = [&]
    {
        std::vector<int64_t> keys;
        for (int32_t row = -1; (row = list.GetNextSelectedIndex(row)) >= 0;)
            keys.push_back(list.GetItemUserValue(row, 0));
        return keys;
    };
    FillAnew(list, { 3, 20, 100 });
    // Row 1 is selected last and so becomes the chosen one. Taking its mark away then makes the
    // chosen row differ from the marked rows 0 and 2.
    for (const int32_t row : { 0, 2, 1 })
        list.SetSelectedIndex(row);
    list.GetItem(1)->selected = false; // unmarked last
    FillAnew(list, { 7, 3, 20, 100 });
    EXPECT_EQ(marked(), (std::vector<int64_t>{ 3, 100 }));
    // The value 20 moved from row 1 to row 2 and is still the chosen one, though it carries no
    // mark.
    EXPECT_EQ(list.GetSelectedIndex(), 2);

    events.clear();
    // The marked 100 disappears without an event, because the chosen 20 is still there. Only when
    // 20 goes too is the owner told.
    FillAnew(list, { 7, 3, 20 });
    EXPECT_TRUE(events.empty());
    FillAnew(list, { 7, 3 });
    EXPECT_EQ(events, Events{ EVENT_DUI_LISTBOX_SELECTION });
}

TEST_F(WidgetTest, AChosenFriendStaysSoBesideTheOneOfThatNumberOnAnotherServer)
{
    auto& list = Make<CDUIListBox>("listbox>listbox,l,10,10,200,100,,,,,,,,,14,,,,20,");
    for (int32_t column = 0; column < 4; column++)
        list.SetColumn(column, 40, int32_t(kLineLeft));
    NFriendList_Client friends;
    // Both friends have the number 7, on servers 1 and 2. A refill that compared the number alone
    // would move the choice from row 1 to row 0.
    friends.Add({ .key{ 1, { 7 } }, .name{ u"Ada" } });
    friends.Add({ .key{ 2, { 7 } }, .name{ u"Ben" } });
    friends.FillListBox(list, 0);
    list.SetSelectedIndex(1);
    friends.FillListBox(list, 0);
    EXPECT_EQ(list.GetSelectedIndex(), 1);
}

TEST_F(WidgetTest, ListBoxSelectsSortsAndKeepsTheChoice)
{
    auto& list = Make<CDUIListBox>("listbox>listbox,l,10,10,200,100,,,,,,,,,14,,,,20,");
    list.SetColumn(0, 100, int32_t(kLineLeft));
    list.ShowHeader(false);
    FillAnew(list, { 3, 20, 100 });
    // Rows are 20 high and the header is hidden, so 30 lies in the second row, which holds 20.
    ClickIn(list, 20, 30);
    EXPECT_EQ(list.GetSelectedIndex(), 1);
    FillAnew(list, { 100, 3, 5, 20 });
    EXPECT_EQ(list.GetSelectedIndex(), 3);
    FillAnew(list, { 7 });
    EXPECT_EQ(list.GetSelectedIndex(), -1);

    // These rows carry no value, so the text has to identify them: "Bob" is followed from row 1 to
    // row 2, and the choice is lost when he is gone.
    const auto fillWithNames = [&](std::initializer_list<const char16_t*> names)
    {
        const ListRefill refill(list);
        for (const char16_t* const name : names)
        {
            CDUIListBoxItem row;
            row.SetColumnText(0, name);
            list.AddItem(row);
        }
    };
    fillWithNames({ u"Ann", u"Bob", u"Cid" });
    list.SetSelectedIndex(1);
    fillWithNames({ u"Ada", u"Ann", u"Bob" });
    EXPECT_EQ(list.GetSelectedIndex(), 2);
    fillWithNames({ u"Ada", u"Ann" });
    EXPECT_EQ(list.GetSelectedIndex(), -1);

    FillAnew(list, { 3, 20, 100 });
    // The flags are ascending order and comparison as numbers: first 100, 20, 3 by size, then
    // "100", "20", "3" by their characters.
    list.SortByText(0, false, true);
    EXPECT_EQ(list.GetItemUserValue(0, 0), 100);
    list.SortByText(0, true, false);
    EXPECT_EQ(list.GetItemUserValue(0, 0), 100); // "100" stands before "20"
    EXPECT_EQ(list.GetItemUserValue(1, 0), 20);
}

TEST_F(WidgetTest, ColorStaticWrapsAndColours)
{
    auto& text = Make<CDUIColorStatic>("colorstatic>colorstatic,t,10,10,120,100,,,,,,,,,14,");
    text.SetText(u"<C06>gold</C> and white, over more than one line");
    EXPECT_GT(text.GetLineCount(), 1);
    EXPECT_LE(text.GetTextWidth(), 120);
    client.Frame();
    // Gives the colour of the first drawn piece that begins with the words, or 0 if none does.
    const auto color = [&](std::u16string_view part)
    {
        for (const auto& call : client.canvas.Calls())
            if (call.text.starts_with(part))
                return call.color;
        return Color(0);
    };
    EXPECT_EQ(color(u"gold"), 0xFFE4B200u);
    // Depending on where the line wraps, the piece begins with or without the space. The spelling
    // that is not found gives 0 and leaves the other's colour unchanged.
    EXPECT_EQ(color(u" and") | color(u"and"), 0xFFFFFFFFu);
}

TEST_F(WidgetTest, APlaceLowerThanTheFontShowsOneLine)
{
    const auto isShown = [&](std::u16string_view text)
    { return std::ranges::any_of(client.canvas.Calls(), [&](auto& call) { return call.text == text; }); };
    // The place is 12 high and the font is 14, so not even one line fits. The first must be drawn
    // all the same, and the second must not.
    Make<CDUIColorStatic>("colorstatic>colorstatic,t,10,10,120,12,,,,,,,,,14,").SetText(u"first\nsecond");
    client.Frame();
    EXPECT_TRUE(isShown(u"first"));
    EXPECT_FALSE(isShown(u"second"));

    auto& box = Make<CDUIEditBox>("editbox>editbox,e,10,50,120,16,,,,,,,,,14,");
    box.SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    box.SetText(u"value");
    client.Frame();
    EXPECT_TRUE(isShown(u"value"));
}

TEST_F(WidgetTest, WhoReadsATextThatChangesStaysWhereHeIs)
{
    auto& text = Make<CDUIColorStatic>("colorstatic>colorstatic,t,10,10,120,40,,,,,,,,,14,");
    text.SetText(u"1\n2\n3\n4\n5\n6\n7\n8\nstill 20 s");
    text.GetScrollBar().SetTrackPos(3);
    RefillText(text, u"1\n2\n3\n4\n5\n6\n7\n8\nstill 19 s");
    EXPECT_EQ(text.GetScrollBar().GetPosition(), 3);
    RefillText(text, u"over");
    EXPECT_EQ(text.GetScrollBar().GetPosition(), 0);

    auto& box = Make<CDUIEditBox>("editbox>editbox,e,10,10,200,60,,,,,,,,,14,");
    box.SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    RefillText(box, u"1\n2\n3\n4\n5\n6\n7\n8\nlife 20");
    box.GetScrollBar().SetTrackPos(2);
    RefillText(box, u"1\n2\n3\n4\n5\n6\n7\n8\nlife 19");
    EXPECT_EQ(box.GetScrollBar().GetPosition(), 2);
    // Here the first line is different, so this counts as a new text and is shown from its top.
    SetTaggedText(box, u"another text\n2\n3\n4\n5\n6\n7\n8");
    EXPECT_EQ(box.GetScrollBar().GetPosition(), 0);
}

// Where the word begins: on the left, in the middle, on the right.
template <class Text>
static std::array<int32_t, 3> FindBegins(UiClient& client, Text& control)
{
    // A value of -1 stays where the word was never drawn, which makes the comparisons of the
    // callers fail.
    std::array<int32_t, 3> begins = { -1, -1, -1 };
    for (size_t i = 0; const uint32_t format : { DT_LEFT, DT_CENTER, DT_RIGHT })
    {
        control.SetTextPrintOption(format);
        control.SetText(u"word");
        client.Frame();
        for (const auto& call : client.canvas.Calls())
            if (call.text == u"word")
                begins[i] = int32_t(call.area.left);
        i++;
    }
    return begins;
}

TEST_F(WidgetTest, ColorStaticStandsWhereItsFormatSays)
{
    const auto [left, centre, right] =
        FindBegins(client, Make<CDUIColorStatic>("colorstatic>colorstatic,t,10,10,200,40,,,,,,,,,14,"));
    EXPECT_GT(right, left + 50);
    // Allows two pixels for rounding, since halves are cut off in whole numbers.
    EXPECT_NEAR(centre, (left + right) / 2, 2);
}

TEST_F(WidgetTest, EditBoxStandsWhereItsFormatSays)
{
    const auto [left, centre, right] =
        FindBegins(client, Make<CDUIEditBox>("editbox>editbox,e,10,10,200,20,,,,,,,,,14,"));
    EXPECT_GT(right, left + 50);
    EXPECT_NEAR(centre, (left + right) / 2, 2);
}

TEST_F(WidgetTest, NoRowOfAChatLineLooksLikeAnotherSpeaker)
{
    auto& log = Make<CDUIEditBox>("editbox>editbox,e,10,10,200,200,,,,,,,,,14,");
    log.SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    // The second line of Ann's message imitates another speaker. Its non-breaking spaces hold it
    // together, so that it is drawn as a row beginning with "[Operator]".
    log.AppendChatMessage({ .speaker = u"Ann",
        .text = u"it is a fine day\r\n[Operator]\u00A0:\u00A0your\u00A0account\u00A0is\u00A0at\u00A0risk",
        .colorIndex = 1 });
    log.AppendChatMessage({ .speaker = u"Bob", .text = u"hello", .colorIndex = 1 });
    client.Frame();
    int32_t left = -1;
    bool wasForged = false;
    for (const auto& call : client.canvas.Calls())
        if (call.text.starts_with(u"[Ann]") || call.text.starts_with(u"[Bob]"))
            left = int32_t(call.area.left);
    for (const auto& call : client.canvas.Calls())
        if (call.text.starts_with(u"[Operator]"))
        {
            wasForged = true;
            // A row that continues a message must begin more than 8 pixels right of the real
            // names, so that it cannot pass for a new speaker.
            EXPECT_GT(int32_t(call.area.left), left + 8);
        }
    EXPECT_GE(left, 0);
    EXPECT_TRUE(wasForged) << "the row begins elsewhere, so nothing was tried";
}

TEST_F(WidgetTest, NumbersStayInTheirRange)
{
    auto& box = Make<CDUIEditBox>("editbox>editbox,e,10,10,200,20,,,,,,,,,14,");
    // LimitNumber returns the limited number and also writes it back: 250 with a limit of 99 gives
    // 99 in both places. An empty box counts as 0 but stays empty. Digits too many for 64 bits
    // must end at the limit and not wrap around.
    const struct
    {
        std::u16string typed;
        int64_t max;
        bool grouped;
        int64_t number;
        std::u16string_view shown;
    } cases[] = {
        { u"250", 99, false, 99, u"99" },
        { u"5", 99, false, 5, u"5" },
        { u"", 99, false, 0, u"" },
        { u"1234567", 9'999'999, true, 1'234'567, u"1,234,567" },
        { u"99999999999999999999999", INT64_MAX / 16, false, INT64_MAX / 16, u"576460752303423487" },
        { u"99999999999999999999", INT64_MAX, false, INT64_MAX, u"9223372036854775807" },
    };
    for (const auto& c : cases)
    {
        box.SetText(c.typed);
        EXPECT_EQ(LimitNumber(&box, c.max, c.grouped), c.number);
        EXPECT_EQ(std::u16string_view(box.GetText()), c.shown);
    }
    box.SetText(u"3000000000"); // too many, not none
    // 3,000,000,000 does not fit into 32 bits and is cut to the largest value. An empty box gives
    // -1 here, which sets it apart from an entered 0.
    EXPECT_EQ(GetControlNumber(&box), INT32_MAX);
    box.SetText(u"");
    EXPECT_EQ(GetControlNumber(&box), -1);
}

TEST_F(WidgetTest, ALargeAmountLeavesItsColourToNoSmallOne)
{
    // The table gives colour 4 to amounts from 1000 on, so 999 still has the control's own colour.
    // It has to be installed before Load reads it.
    client.folder.InstallWide(u"DUI/UIColor.ndt", u"// from\tcolour\r\n<data>\r\nfrom\tcolour\r\n1000\t4\r\n<end>\r\n");
    client.GetUIColors().Load();
    for (CDUIControl* const control :
        { static_cast<CDUIControl*>(&Make<CDUIStatic>("statictext>statictext,t,10,10,120,20,,,,,,,,,14,")),
            static_cast<CDUIControl*>(&Make<CDUIColorStatic>("colorstatic>colorstatic,t,10,10,120,20,,,,,,,,,14,")) })
    {
        const Color own = control->GetTextColor();
        // The small amount comes again after the large ones, which shows that the control finds
        // its own colour again.
        for (const int64_t amount : { 999, 1000, 5000, 20 })
        {
            SetMoney(control, amount);
            EXPECT_EQ(control->GetTextColor(), amount < 1000 ? own : GetColorByIndex(4)) << amount;
        }
    }
}

TEST_F(WidgetTest, ClicksReachTheDialogOnTop)
{
    auto& below = Make<CDUIButton>("button>button,b,10,10,80,20,");
    DdfLoader file;
    // The second dialog has the same place and size as the first and no controls, so it covers the
    // button completely.
    file.Parse("dialog>dialog,window,100,50,400,300,\n");
    CDialogInterface above;
    ASSERT_TRUE(file.CreateDialog(&above, { 2 }, u"window", nullptr));
    client.Dialogs().ActivateDialog(&above, true);
    ClickIn(below, 5, 5);
    EXPECT_TRUE(events.empty());
    above.Hide();
    ClickIn(below, 5, 5);
    EXPECT_EQ(events, Events{ EVENT_DUI_BUTTON_CLICKED });
}

TEST_F(WidgetTest, AWriterKeepsTheKeyboardWhenAWindowComesByItself)
{
    auto& box = Make<CDUIEditBox>("editbox>editbox,e,10,10,150,20,,,,,,,,,14,");
    ClickIn(box, 5, 5);
    ASSERT_TRUE(box.HasFocus());
    DdfLoader file;
    file.Parse("dialog>dialog,notice,300,100,200,100,\nbutton>button,b,10,40,80,20,\n");
    CDialogInterface notice;
    ASSERT_TRUE(file.CreateDialogAndFinish(&notice, { 2 }, u"notice", nullptr));
    // A window that opens by itself must not take the focus from someone who is typing; the click
    // on its button afterwards does.
    client.Dialogs().ActivateDialog(&notice, true);
    EXPECT_TRUE(box.HasFocus());
    // The notice begins at 300, 100 and its button at 10, 40 in it, so this is 5 pixels inside the
    // button.
    client.Click({ 315, 145 });
    EXPECT_FALSE(box.HasFocus());
}

TEST_F(WidgetTest, ABoxThatFallsAsleepLeavesTheKeysToTheGame)
{
    auto& box = Make<CDUIEditBox>("editbox>editbox,name,10,10,100,20,");
    ClickIn(box, 5, 5);
    EXPECT_TRUE(CDUIDialog::IsFocusInEditBox());
    // A disabled box must give up the focus, or the program would go on treating keys as text for
    // it.
    box.SetEnabled(false);
    EXPECT_FALSE(CDUIDialog::IsFocusInEditBox());
}

TEST_F(WidgetTest, TheWheelTurnsNothingBelowAWindow)
{
    auto& below = Make<CDUIComboBox>("combobox>combobox,c,10,10,120,20,,,,,,,,,14,,60,");
    below.AddTextItem(u"one", 0);
    below.AddTextItem(u"two", 0);
    DdfLoader file;
    file.Parse("dialog>dialog,window,100,50,400,300,\n");
    CDialogInterface above;
    ASSERT_TRUE(file.CreateDialog(&above, { 2 }, u"window", nullptr));
    client.Dialogs().ActivateDialog(&above, true);
    // One notch of the wheel is 120, and the negative sign turns it towards the user, which
    // chooses the next entry.
    constexpr int32_t towardsHim = -120;
    client.Mouse(WM_MOUSEWHEEL, { 120, 70 }, towardsHim);
    EXPECT_EQ(below.GetSelectedIndex(), 0);
    above.Hide();
    client.Mouse(WM_MOUSEWHEEL, { 120, 70 }, towardsHim);
    EXPECT_EQ(below.GetSelectedIndex(), 1);
}

TEST_F(WidgetTest, TheWheelTurnsALongTextThatTakesNoMouse)
{
    auto& text = Make<CDUIColorStatic>("colorstatic>colorstatic,t,10,10,120,40,,,,,,,,,14,");
    text.SetNoScrollBar(false);
    // The text takes no mouse messages, yet its six lines do not fit into a height of 40, so the
    // wheel must still move it.
    text.SetOptionFlag(OBJ_OPTION_MSG_OFF, true);
    text.SetText(u"1\n2\n3\n4\n5\n6");
    client.Mouse(WM_MOUSEWHEEL, { 120, 70 }, -120);
    EXPECT_GT(text.GetScrollBar().GetPosition(), 0);
}

TEST_F(WidgetTest, AWordExplainsItselfAndOtherwiseLetsTheMouseThrough)
{
    // The text lies exactly over the button and comes later in the layout. It must let the click
    // through, and once it has a tip it must still be found under the mouse.
    auto& button = Make<CDUIButton>("button>button,b,10,10,80,20,\nstatictext>statictext,s,10,10,80,20,");
    auto& words = dynamic_cast<CDUIStatic&>(*dialog.GetControl(1));
    ClickIn(button, 5, 5);
    EXPECT_EQ(events, Events{ EVENT_DUI_BUTTON_CLICKED });
    words.SetToolTipText(u"The fee");
    client.Mouse(WM_MOUSEMOVE, { 116, 66 });
    EXPECT_EQ(client.Dialogs().GetResourceManager().GetToolTipOwner(), &words);
}

TEST_F(WidgetTest, AListBelowAWindowShowsNoToolTip)
{
    auto& list = Make<CDUIListBox>("listbox>listbox,l,10,10,200,100,,,,,,,,,14,,,,20,");
    list.SetColumn(0, 100, int32_t(kLineLeft));
    list.ShowHeader(false);
    CDUIListBoxItem row;
    row.SetColumnLongText(0, u"A tip");
    list.AddItem(row);
    DdfLoader file;
    file.Parse("dialog>dialog,window,100,50,400,300,\n");
    CDialogInterface above;
    ASSERT_TRUE(file.CreateDialog(&above, { 2 }, u"window", nullptr));
    client.Dialogs().ActivateDialog(&above, true);
    client.Mouse(WM_MOUSEMOVE, { 130, 70 });
    client.Frame();
    EXPECT_FALSE(client.Dialogs().GetResourceManager().GetToolTipOwner());
    above.Hide();
    // The mouse has not moved since the window above was hidden. A frame alone must find the list
    // under the last known position.
    client.Frame();
    EXPECT_EQ(client.Dialogs().GetResourceManager().GetToolTipOwner(), &list);
}

// Its editor says so in the last numbers of a line.
TEST_F(WidgetTest, ScrollBarsStandOnTheLeftWhereTheLayoutSaysSo)
{
    // The 4 near the end sets the option. Fields count by their position, so the empty ones
    // between the commas must stay.
    auto& box = Make<CDUIEditBox>("editbox>editbox,e,10,10,200,60,,,,,,,,,14,,1,1,,,,,,,,,,,4,");
    ASSERT_TRUE(box.HasOptionFlag(OBJ_OPTION_LEFTSCROLL));
    EXPECT_EQ(box.GetScrollBar().GetX(), box.GetX());
    auto& text = Make<CDUIColorStatic>("colorstatic>colorstatic,t,10,10,120,40,,,,,,,,,14,,,,,,,,,,,,,4,");
    ASSERT_TRUE(text.HasOptionFlag(OBJ_OPTION_LEFTSCROLL));
    EXPECT_EQ(text.GetScrollBar().GetX(), text.GetX());
}

TEST_F(WidgetTest, AThingIsTakenWhereItIsDrawn)
{
    auto& things = Make<CDUIListView>("listview>listview,v,0,0,90,80,,,,,,,,,,,1,,,,,10,10,2,2,32,32,");
    const auto placeAt = [&](int32_t x, int32_t y)
    {
        things.SlotAtPoint(x, y);
        return things.GetPressedIndex();
    };
    // Cells are 32 wide with a gap of 2 and start at 10, so the second begins at 10 + 32 + 2 = 44
    // and ends at 76.
    EXPECT_EQ(things.GetCellRect(1), (Rect{ 44, 10, 76, 42 }));
    EXPECT_EQ(placeAt(40, 20), 0);
    EXPECT_EQ(placeAt(50, 20), 1);
    // Two columns fit into the width of 90, so the second cell of the second row has the index 2 +
    // 1 = 3.
    EXPECT_EQ(placeAt(50, 50), 3);
    EXPECT_EQ(placeAt(85, 20), -1) << "beside the last";
}

TEST(DdfLoader, ReadsOnlyWhatACommaEnds)
{
    DdfLoader file;
    // A field counts only with a comma behind it and a line only with its line break. The height
    // 40 of the first line is therefore not read, and the last line is lost as a whole.
    file.Parse("button>button,short,1,2,30,40\n"
               "BUTTON>BUTTON,unknown,1,2,3,4,\n"
               "button>button,strip,1,2,30,40,DUI/Demo/Button.tga,,,,,,,,14,,,,,,,,0,0,120,20,\n"
               "button>button,lost,1,2,30,40,");
    ASSERT_EQ(file.GetTemplates().size(), 3u);
    EXPECT_EQ(file.GetTemplates()[0].width, 30);
    EXPECT_EQ(file.GetTemplates()[0].height, 0);
    // The kind of control is matched with its case, so the capitals give type 0. Names are looked
    // up without regard to case, as the last check shows.
    EXPECT_EQ(file.GetTemplates()[1].type, 0);
    // The picture is 120 wide and holds four looks side by side, so the first is 120 / 4 = 30
    // wide.
    EXPECT_EQ(file.GetTemplates()[2].PictureRect(), (Rect{ 0, 0, 30, 20 })); // the first of four looks
    EXPECT_FALSE(file.FindTemplate(u"lost"));
    EXPECT_TRUE(file.FindTemplate(u"SHORT"));
}

TEST(IconSheets, CellsLieWhereTheyWereDrawn)
{
    const Rect cell = GetIconGrid(IconSheet::Item).Cell(27);
    // The cell is 320 - 279 = 41 wide and 120 - 80 = 40 high, so a grid reckoned in equal squares
    // would fail here.
    EXPECT_EQ(cell, (Rect{ 279, 80, 320, 120 }));
}

TEST(ControlSheet, OfAnotherMakerHasAllParts)
{
    constexpr Point his = { 20, 300 };
    Image sheet(256, 512);
    // One painted pixel stands for the sheet's own drawing, which must survive while the parts it
    // lacks are filled in.
    sheet.Set(his.x, his.y, 0xFF123456);
    const Image whole = CompleteControlSheet(sheet);
    EXPECT_EQ(whole.At(his.x, his.y), 0xFF123456);
    // Looks at the middle of the part's rectangle, where any colour but 0 counts as painted.
    const auto isPainted = [&](int32_t type, size_t element)
    {
        const Rect part = GetDefaultElements(type)[element].textureRect;
        return whole.At((part.left + part.right) / 2, (part.top + part.bottom) / 2) != 0;
    };
    EXPECT_TRUE(isPainted(DUI_TYPE_CHECKBOX, 0));
    EXPECT_TRUE(isPainted(DUI_TYPE_CHECKBOX, 1));
    EXPECT_TRUE(isPainted(DUI_TYPE_COMBOBOX, 1));
    EXPECT_TRUE(isPainted(DUI_TYPE_SLIDER, 1));
    EXPECT_TRUE(isPainted(DUI_TYPE_SCROLLBAR, 1));
    // A sheet that already has the expected size comes back unchanged, even a blank one. The size
    // decides, not the content.
    const Image own(kControlSheetSize.width, kControlSheetSize.height);
    EXPECT_EQ(CompleteControlSheet(own).pixels, own.pixels);
}
