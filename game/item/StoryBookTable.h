// The letters and books that players find and read.
#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

// Holds one letter or book with its title, its pages and the page now open, while StoryBookTable
// below owns them all by number. The table fills a book's private fields as its friend; afterwards
// only the open page can be changed from outside.
class StoryBook
{
public:
    enum Kind
    {
        Letter,
        Book,
    };
    static constexpr int32_t kMaxPages = 15;

    int32_t GetKind() const { return kind; }
    const char16_t* GetTitle() const { return title.c_str(); }
    int32_t GetPageCount() const { return int32_t(pages.size()); }
    const char16_t* GetPageText(int32_t page) const; // empty outside
    bool SetPage(int32_t page);
    int32_t GetPage() const { return currentPage; }

private:
    friend class StoryBookTable;

    int32_t kind = Letter;
    int32_t currentPage = 0;
    std::u16string title;
    std::vector<std::u16string> pages;
};

class StoryBookTable
{
public:
    static constexpr int32_t kBooks = 400;

    StoryBookTable() { Reset(); }
    void Reset(); // reads them anew

    bool HasBook(int32_t i) const { return GetBook(i) != nullptr; }
    // The table keeps ownership. Null for a number out of range or a slot that no file filled.
    StoryBook* GetBook(int32_t i) const { return i > 0 && i < kBooks ? books[i].get() : nullptr; }

private:
    void Load(int32_t file);

    // Indexed by the book's number; slot 0 stays empty, as Load rejects number 0.
    std::array<std::unique_ptr<StoryBook>, kBooks> books;
};
