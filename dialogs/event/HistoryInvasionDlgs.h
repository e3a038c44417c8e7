// The windows of the invasions out of history: where they are, what is called out, and what was.
#pragma once

#include "ui/CDialogInterface.h"

#include <deque>
#include <string>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListBox;

class CFHistoryInvasionEventMainDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 984 };

    const DialogLayout& Layout() const override;
    void Refresh() override;
    void Action() override { Refresh(); }

private:
    void OnCreate() override;
    // The kind stored in the selected row, or -1 for a filler row or no selection.
    int32_t GetChosen();
    void ShowChosen();
    void Move();
    void ShowHelp();

    CDUIImageStatic* picture;
    CDUIColorStatic* explanation;
    CDUIListBox* stages;
    CDUIButton* move;
};

class CFHistoryInvasionEventMsgDlg : public CDialogInterface // a banner across the screen
{
public:
    static constexpr WindowId kId{ 985 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void AddMessage(const char16_t* text, int32_t value); // 0: the log keeps it

private:
    void OnCreate() override;
    void ShowNext();

    struct Message
    {
        std::u16string text;
        // Goes to the log window as well, at the moment the banner shows it.
        bool isKept;
    };
    CDUIColorStatic* words;
    // Messages not yet shown, oldest first; the one on the screen has left it already.
    std::deque<Message> waiting;
};

class CFHistoryInvasionEventMsgLogDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 986 };

    const DialogLayout& Layout() const override;
    void AddLine(std::u16string_view text);

private:
    void OnCreate() override;
    void Fold();

    // Their heights make up the window's: titleBack alone when folded, both when open.
    CDUIImageStatic *titleBack, *back;
    CDUIColorStatic* words;
    // Every line so far, parted by line breaks; AddLine only adds to it.
    std::u16string log;
};
