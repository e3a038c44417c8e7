// A line of news that goes by itself after some seconds.
#pragma once

#include "ui/CDUIColorStatic.h"
#include "ui/CDialogInterface.h"

class ShortAlarm : public CDialogInterface
{
public:
    void Action() override // each second
    {
        constexpr int32_t lasts = 6;
        if (++steps < lasts)
            return;
        steps = 0;
        CloseDialog();
    }

protected:
    void SetWords(const std::u16string& text)
    {
        steps = 0;
        words->SetText(text, kLineCentre);
    }

    CDUIColorStatic* words;

private:
    int32_t steps = 0;
};
