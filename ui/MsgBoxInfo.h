// A question to the player. The answer comes to the owner's RetMsg with the same kind.
#pragma once

#include <cstdint>
#include <string>

class CDialogInterface;

struct MsgBoxInfo
{
    enum Buttons : uint16_t
    {
        kOk = 0,
        kYesNo = 1,
        kOkCancel = 2,
        kOther = 3,
    };

    void Clear() { *this = {}; }
    void Set(CDialogInterface* owner, const char16_t* title, const char16_t* text, uint16_t buttons, uint16_t kind,
        int32_t rememberSlot = -1, uint8_t layout = 0,
        const char16_t* subText = nullptr); // a null text stays as it was
    void SetKeepOpen(bool on) { keepOpen = on; }
    bool GetKeepOpen() const { return keepOpen; }

    CDialogInterface* owner = nullptr;
    std::u16string title;   // at most 127 characters
    std::u16string text;    // at most 511
    std::u16string subText; // at most 511, shown by layout 15
    uint16_t buttons = kOk;
    uint16_t kind = 0;
    int32_t ownerId = 0;       // of a child dialog its parent's
    int32_t rememberSlot = -1; // of "do not ask again"
    uint8_t layout = 0;
    int32_t itemKind = 0;
    int32_t itemCount = 0;
    bool keepOpen = false;
};
