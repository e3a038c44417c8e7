/*
 * Shows up to four events whose date in a table matches the server's month and day. Refresh reads
 * the table and fills two parallel lists, the titles on screen and the text keys in stories, and
 * Read uses the selected row as an index into the second. Action watches the server's day and
 * refreshes when it changes, so a diary left open past midnight follows along.
 */
#include "dialogs/quest/CFDiaryHistoryDlg.h"

#include "base/ReadTable.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListBox.h"

const DialogLayout& CFDiaryHistoryDlg::Layout() const
{
    using D = CFDiaryHistoryDlg;
    static constexpr ListColumn columns[] = { { 300 } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::titles>(11069, u"listbox_title", Columns(columns), Change<&D::Read>),
        Bind<&D::story>(11070, u"colorstatic_info"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FDiaryDlg/DLG_FDiaryHistoryDlg.ddf",
        .dialog = u"dialog_DiaryHistory",
        .controls = controls,
        .actionMs = 60'000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFDiaryHistoryDlg, CFDiaryHistoryDlg::kId);

void CFDiaryHistoryDlg::OnCreate()
{
    constexpr int32_t airy = 4;
    story->SetLineSpacing(airy);
    Refresh();
}

void CFDiaryHistoryDlg::Action()
{
    if (pclClient->GetServerTime().day != day)
        Refresh();
}

// A key whose text comes back as the word NULL counts as having no words.
static bool HasWords(const char16_t* key) { return std::u16string_view(GetTextByKey_Today(key)) != u"NULL"; }

void CFDiaryHistoryDlg::Refresh()
{
    constexpr Color ink = 0xFF554D3F;
    const SysTime& now = pclClient->GetServerTime();
    // Month and day are padded to two digits each to match the table's form: 7 March gives 0307.
    const std::u16string today = Format(u"%02d%02d", now.month, now.day);
    day = now.day;
    titles->RemoveAllItems();
    stories.clear();
    story->ClearText();
    char16_t date[64], title[1024], text[1024];
    ReadTable(
        u"NewQuest/Kz_Today.ntx", nullptr,
        [&]
        {
            // Rows for other days, or without a title or text, are passed over and the reading
            // goes on.
            if (today != date || !HasWords(title) || !HasWords(text))
                return true;
            CDUIListBoxItem row;
            row.SetColumnText(0, GetTextByKey_Today(title));
            row.SetColor(ink);
            titles->AddItem(row);
            stories.emplace_back(text);
            // False ends the reading once the fourth event is in.
            return stories.size() < kEvents;
        },
        date, title, text);
    if (!stories.empty())
        titles->SetSelectedIndex(0);
    Read();
}

void CFDiaryHistoryDlg::Read()
{
    // A negative index, for no selection, becomes a huge number here and fails the check below.
    const auto row = size_t(titles->GetSelectedIndex());
    if (row < stories.size())
        story->SetText(GetTextByKey_Today(stories[row].c_str()));
}
