// What two speakers say to each other: a line on the left, then one on the right.
#pragma once

#include "ui/CDialogInterface.h"

#include <string>

class CDUIEditBox;
class CDUIStatic;

class CFTalkBox : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 118 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void Hide() override;

    // For each line, in this order; side 0 is the left one.
    void SetDuration(int32_t side, int32_t milliseconds);
    void SetText(int32_t side, const char16_t* text);
    void Start(int32_t side);

private:
    void OnCreate() override;
    void EndTalk();

    struct Side
    {
        std::u16string line;
        bool waits = false;
    };

    CDUIEditBox *left, *right;
    Side sides[2];
    int32_t current = -1; // whose line comes next; -1: nobody's
};
