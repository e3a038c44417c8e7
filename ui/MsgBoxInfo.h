// A question to the player, with what follows on each answer. Dialogs build one with CDialogInterface::Ask.
#pragma once

#include "ui/DialogRef.h"

#include <functional>
#include <string>
#include <vector>

struct MsgBoxInfo
{
    enum Buttons : uint16_t
    {
        kOk = 0,
        kYesNo = 1,
        kOkCancel = 2,
        kOther = 3,
    };

    // Something that the question is about: the question goes with it.
    struct Pick
    {
        std::function<bool()> isThere;
        std::u16string name;
    };

    void Clear() { *this = {}; }
    void Set(const CDialogInterface* owner, const char16_t* title, const char16_t* text, uint16_t buttons,
        uint16_t kind, int32_t rememberSlot = -1, uint8_t layout = 0,
        const char16_t* subText = nullptr); // a null text stays as it was
    template <class Picked>                 // PickedItem, PickedMember and the like
    void IsAbout(const Picked& what)
    {
        picks.push_back({ [what] { return what.IsThere(); }, std::u16string(what.GetName()) });
    }
    bool IsNotice() const { return buttons != kYesNo && buttons != kOkCancel; }
    void SetKeepOpen(bool on) { keepOpen = on; }
    bool GetKeepOpen() const { return keepOpen; }

    DialogRef owner;               // once it is closed, nobody is answered; none: the game itself asks
    std::function<void()> yes, no; // a box that goes without an answer says "no"
    std::vector<Pick> picks;
    std::u16string title;   // at most 127 characters
    std::u16string text;    // at most 511
    std::u16string subText; // at most 511, shown by layout 15
    uint16_t buttons = kOk;
    uint16_t kind = 0;
    int32_t rememberSlot = -1; // of "do not ask again"
    uint8_t layout = 0;
    int32_t itemKind = 0;
    int32_t itemCount = 0;
    bool keepOpen = false;
};
