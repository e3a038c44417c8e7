// What the figure among the flowers says: while it speaks, one can move.
#pragma once

#include "dialogs/event/ContentsEventWindow.h"

class CDUIColorStatic;

class CFEventFlowerActionTextDlg : public ContentsEventWindow
{
public:
    static constexpr WindowId kId{ 809 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void AppendText(const char16_t* text) { words += text; }
    void ClearText() { words.clear(); }
    int32_t CountLetters() const; // without marks and gaps

private:
    void Appear() override;

    CDUIColorStatic* text;
    std::u16string words;
};
