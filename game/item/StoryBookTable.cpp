/*
 * Loads the letters and books from numbered files and serves their pages. Reset empties all slots
 * and calls Load for each file number; Load takes the book's own number from the file and gets
 * title and pages from the story texts by key. A file that can't be read or has unfit rows simply
 * adds no book.
 */
#include "game/item/StoryBookTable.h"

#include "base/NDataLoader.h"
#include "core/Format.h"
#include "game/common/Texts.h"

#include <optional>

const char16_t* StoryBook::GetPageText(int32_t page) const
{
    return page >= 0 && page < GetPageCount() ? pages[size_t(page)].c_str() : u"";
}

// Pages count from 0. A refused page leaves the current one as it was.
bool StoryBook::SetPage(int32_t page)
{
    if (page < 0 || page >= GetPageCount())
        return false;
    currentPage = page;
    return true;
}

// Destroys the old books first, so pointers from GetBook and texts taken from them must not be
// kept across this call.
void StoryBookTable::Reset()
{
    for (auto& book : books)
        book.reset();
    for (int32_t file = 0; file < kBooks; file++)
        Load(file);
}

// The text "NULL" means that the key has no entry, unlike an empty text. Longer texts are cut to
// 1023 characters.
static std::optional<std::u16string> StoryText(const std::u16string& key) // a page may be blank
{
    const std::u16string_view text = GetTextByKey_StoryBook(key.c_str());
    return text == u"NULL" ? std::nullopt : std::optional(std::u16string(text.substr(0, 1023)));
}

// Seven rows: the first is the book's number, the fourth says letter or book, the seventh is the key of its texts.
void StoryBookTable::Load(int32_t file)
{
    NDataLoader table;
    std::u16string rows[7];
    if (!table.LoadFile(Format(u"Item/StoryBook/Story%d.ndt", file)) || !table.FindDataBegin())
        return;
    for (auto& row : rows)
        if (!table.ReadRow(row))
            return;
    const auto number = int32_t(ParseReal(rows[0]));
    if (number <= 0 || number >= kBooks || (rows[3] != u"LETTER" && rows[3] != u"BOOK"))
        return;

    auto book = std::make_unique<StoryBook>();
    book->kind = rows[3] == u"BOOK" ? StoryBook::Book : StoryBook::Letter;
    book->title = StoryText(rows[6] + u".TITLE").value_or(u"");
    for (int32_t page = 1; page <= StoryBook::kMaxPages; page++)
    {
        // Keys count from 1, stored pages from 0. Reading stops at the first missing one: with 1,
        // 2 and 4 present, the book has two pages.
        std::optional<std::u16string> text = StoryText(Format(u"%s.EXPLAIN.%d", rows[6], page));
        if (!text)
            break;
        book->pages.push_back(std::move(*text));
    }
    // The slot follows the number inside the file, not the file's name; a later file with the same
    // number replaces the earlier book.
    books[size_t(number)] = std::move(book);
}
