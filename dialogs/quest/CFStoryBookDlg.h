// A letter or a book to read, page by page.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIImageStatic;
class CDUIStatic;
class StoryBook;

class CFStoryBookDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 439 };

    const DialogLayout& Layout() const override;

    void ShowBook(int32_t index); // an unknown one closes the dialog

private:
    void ApplyLayout(int32_t kind);
    void ShowPage(int32_t page);
    void ShowFormer();
    void ShowNext();

    CDUIImageStatic *right, *left;
    CDUIButton *close, *former, *next;
    CDUIEditBox *title, *words;
    CDUIStatic* number;
    StoryBook* book = nullptr;
};
