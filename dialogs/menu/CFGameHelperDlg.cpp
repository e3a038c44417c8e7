/*
 * Fills a list of help topics from a table and shows the text that belongs to the chosen row.
 * OnCreate loads the rows once; after that a change in the list, a word search and a request by
 * topic number all end in ShowSelected, which settles on a row that has a text. A row does not
 * hold its text but an index into descriptions, so the two are tied together only by that stored
 * value. The search box starts with a prompt in it, and the flag prompted keeps the search off
 * until ClearPrompt has run.
 */
#include "dialogs/menu/CFGameHelperDlg.h"

#include "base/ReadTable.h"
#include "core/Case.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ListColumns.h"
#include "ui/cltDUIManager.h"

namespace
{
    enum Value : int32_t // of a row
    {
        kDescription, // -1: none
        kTopic,       // its number; -1: none
    };
}

const DialogLayout& CFGameHelperDlg::Layout() const
{
    using D = CFGameHelperDlg;
    static constexpr ListColumn columns[] = { { 226 } };
    // Enter in the box and a click on the button both run Find, so Find checks for itself that
    // there is a word and does not rely on the button being disabled.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5342, u"imagestatic_left", kNoMouse),
        Unnamed<CDUIImageStatic>(5343, u"imagestatic_right", kNoMouse),
        Unnamed<CDUIImageStatic>(5344, u"imagestatic_logo", kNoMouse),
        Unnamed<CDUIImageStatic>(5345, u"imagestatic_find1", kNoMouse),
        Unnamed<CDUIImageStatic>(5346, u"imagestatic_find2", kNoMouse),
        Unnamed<CDUIStatic>(5335, u"statictext_title", DT_LEFT),
        Unnamed<CDUIStatic>(5336, u"statictext_find", DT_RIGHT),
        Bind<&D::wanted>(5339, u"editbox_find", Enter<&D::Find>, Change<&D::UpdateFindButton>),
        Bind<&D::find>(5337, u"button_find", Click<&D::Find>),
        Bind<&D::topics>(5340, u"listbox_contents", Columns(columns), Change<&D::ShowSelected>),
        Bind<&D::description>(5341, u"editbox_description"),
        Bind<&D::wrapper>(5347, u"imagestatic_wrapper", When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::ClearPrompt>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/GameHelper/DLG_GameHelper.ddf",
        .dialog = u"dialog_gamehelper",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFGameHelperDlg, CFGameHelperDlg::kId, SwitchedBy{ LIMIT_HELP });

void CFGameHelperDlg::OnCreate()
{
    constexpr int32_t helpRead = 346, shadowed = 1, longest = 20, lineGap = 4;
    description->SetTextEffect(shadowed);
    description->SetLineSpacing(lineGap);
    wanted->SetMaxLength(longest);
    SetSelectionBar(*topics, { u"DUI/Common/GameHelperSelection_226X18_00_000_.TGA", { 0, 0, 226, 18 } });
    topics->SetColumn(0, topics->GetWidth(), kLineLeft);
    topics->ShowHeader(false);
    LoadTopics();
    // Row 0 may be a header without a text; ShowSelected then moves the selection down to the
    // first row that has one. The topics must be loaded by now.
    topics->SetSelectedIndex(0);
    ShowSelected();
    // This text is the prompt, not a word to look for: prompted is still true, so UpdateFindButton
    // leaves the button disabled although the box is not empty.
    wanted->SetText(GetText_Interface(1007));
    UpdateFindButton();
    if (cltCharClient* const self = FindOwnChar())
        self->ReportQuestCondition(helpRead, 0, 0);
}

// --- Topics ---

// "Repairs {148}": the title carries the number by which help buttons ask for it.
static int32_t TakeTopicNumber(std::u16string& title, bool keep)
{
    // For "Repairs {148}" open is 8 and close is 12, so the three characters from 9 on give 148,
    // and cutting at 8 leaves "Repairs " with its trailing space. A title without a proper pair of
    // braces stays as it is and yields -1.
    const size_t open = title.find(u'{'), close = title.find(u'}');
    if (open == title.npos || close == title.npos || close < open)
        return -1;
    const int32_t number = ParseInt(title.substr(open + 1, close - open - 1));
    if (!keep)
        title.resize(open);
    return number;
}

void CFGameHelperDlg::LoadTopics()
{
    constexpr Color topicColour = 0xFFCAC6D4, headerColour = 0xFFFFCA05;
    // Game masters with this setting see the number in braces as part of the title.
    const bool showsNumbers = pclClient->IsGameMaster() && GetClientConfig().showCharUnique;
    char16_t titleKey[64], textKey[64];
    // The stored indexes count from 0 again with each load, so old texts must go first.
    descriptions.clear();
    ReadTable(
        Format(u"Lang/%s/Help.ndt", GetLanguageFolder()), nullptr,
        [&]
        {
            // The lambda sees both key buffers by reference. An empty key stands for an empty
            // string and is not looked up.
            std::u16string title = *titleKey ? GetTextByKey_Help(titleKey) : u"";
            const std::u16string text = *textKey ? GetTextByKey_Help(textKey) : u"";
            const int32_t number = TakeTopicNumber(title, showsNumbers);
            // "@Items" becomes the header "Items", a plain title is indented by two spaces, and an
            // empty title makes a blank row. Headers and blank rows are disabled.
            const bool isHeader = title.starts_with(u'@');
            CDUIListBoxItem row;
            row.SetColumnText(0, isHeader ? title.substr(1) : title.empty() ? title : u"  " + title);
            row.SetColor(isHeader ? headerColour : topicColour);
            row.SetColumnKind(0, isHeader);
            row.SetDisabled(isHeader || title.empty());
            // The index is taken before the text is appended below, so the first text gets 0. Both
            // places test text.empty(); if they ever differed, later rows would point at the wrong
            // text.
            row.SetUserValue(kDescription, text.empty() ? -1 : int64_t(descriptions.size()));
            row.SetUserValue(kTopic, number);
            topics->AddItem(row);
            if (!text.empty())
                descriptions.push_back(text);
        },
        titleKey, textKey);
}

void CFGameHelperDlg::SelectTopic(int32_t topic)
{
    // The first row with the number wins. If there is none, selection, scroll position and text
    // stay as they were.
    for (int32_t row = 0; row < topics->GetCount(); row++)
        if (topics->GetItemUserValue(row, kTopic) == topic)
        {
            topics->SetSelectedIndex(row);
            topics->SetScrollPos(row);
            return ShowSelected();
        }
}

// The table writes quotes round a text and "\r" for a new line; "$img" asked for pictures that no edition has.
static std::u16string Readable(std::u16string_view text)
{
    // Works in one pass: the opening quote goes before the loop and the closing one after it, so
    // that quotes inside the text survive.
    constexpr std::u16string_view picture = u"$img";
    std::u16string out;
    if (text.starts_with(u'"'))
        text.remove_prefix(1);
    for (size_t i = 0; i < text.size(); i++)
    {
        if (text[i] == u'\\')
        {
            // The character after a backslash is always consumed. Only 'r' puts something out, a
            // line break; any other pair vanishes, and a lone backslash at the end is dropped.
            if (++i < text.size() && text[i] == u'r')
                out += u"\r\n";
        }
        else if (EqualNoCase(text.substr(i, picture.size()), picture))
        {
            // Skips to the second quote after the mark, so that $img "a.tga" followed by " Next"
            // leaves " Next". Without a second quote the rest of the text is dropped.
            const size_t open = text.find(u'"', i), close = open == text.npos ? open : text.find(u'"', open + 1);
            if (close == text.npos)
                break;
            i = close;
        }
        else
            out += text[i];
    }
    if (out.ends_with(u'"'))
        out.pop_back();
    return out;
}

// A header hands on to the topic below it; behind the last one it is the topic above.
void CFGameHelperDlg::ShowSelected()
{
    const int32_t selected = topics->GetSelectedIndex(), count = topics->GetCount();
    const auto hasText = [&](int32_t row) { return topics->GetItemUserValue(row, kDescription) >= 0; };
    int32_t row = selected;
    // Goes down from the selection to the first row with a text. A selection of -1 skips both
    // searches and ends at the return below.
    while (row >= 0 && row < count && !hasText(row))
        row++;
    // With five rows and row 4 chosen but without a text, the first loop ends at 5 and this one
    // goes back from 4 to 3 and further up. If no row has a text, row ends at -1 and the
    // description stays unchanged.
    if (row == count)
        for (row = selected; row >= 0 && !hasText(row);)
            row--;
    if (row < 0)
        return;
    if (row != selected)
        topics->SetSelectedIndex(row);
    // Every row is set anew, which also takes the mark from the topic read before.
    for (int32_t each = 0; each < count; each++) // the one that is read, and the headers, which take no clicks
        topics->GetItem(each)->SetColumnKind(0, each == row || topics->GetItem(each)->disabled);
    // The index is valid because hasText held for this row and LoadTopics appended a text for each
    // index it gave out.
    description->SetText(Readable(descriptions[size_t(topics->GetItemUserValue(row, kDescription))]));
}

// --- Looking for a word ---

void CFGameHelperDlg::UpdateFindButton() { find->SetEnabled(!prompted && wanted->GetLength() > 0); }

void CFGameHelperDlg::ClearPrompt()
{
    wrapper->SetVisible(false);
    // The exchange lets the box be emptied only once; later calls leave alone what the user has
    // typed.
    if (std::exchange(prompted, false))
        wanted->ClearText();
    wanted->SetTextColor(0xFFFFFFFF);
    UpdateFindButton();
}

void CFGameHelperDlg::DrawHookBefore(int32_t, int32_t)
{
    // Catches focus that reaches the box by another way than a click on the wrapper.
    if (prompted && wanted->HasFocus())
        ClearPrompt();
}

void CFGameHelperDlg::Find()
{
    const std::u16string_view word = wanted->GetText();
    if (word.empty() || prompted)
        return;
    // Starts below the selection, so repeated searches go from hit to hit; with nothing selected
    // it starts at row 0. It does not wrap round, and the comparison is case-sensitive. Headers
    // are searched too, and ShowSelected moves on from one without a text.
    for (int32_t row = topics->GetSelectedIndex() + 1; row < topics->GetCount(); row++)
        if (std::u16string_view(topics->GetItemText(row, 0)).find(word) != word.npos)
        {
            topics->SetSelectedIndex(row);
            topics->SetScrollPos(row);
            return ShowSelected();
        }
}

void ShowGameHelper(int32_t topic)
{
    auto* const helper = pclClient->GetOrOpenDialog<CFGameHelperDlg>();
    if (!helper)
        return;
    // The topic is chosen before the dialog is shown, so it opens at the right text.
    helper->SelectTopic(topic);
    helper->Show();
    pclClient->GetDUIManager().ActivateDialog(helper, false);
}
