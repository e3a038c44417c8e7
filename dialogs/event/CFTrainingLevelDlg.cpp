/*
 * Draws a number with up to three digit pictures cut from one horizontal strip, and can shift the
 * window down from its first place. OnCreate saves that place, so it must have run before
 * Reposition.
 */
#include "dialogs/event/CFTrainingLevelDlg.h"

#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFTrainingLevelDlg::Layout() const
{
    using D = CFTrainingLevelDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(13581, u"imagestatic_bar", kNoMouse),
        Bind<&D::digits>(13582, u"imagestatic_num%d", From(1), kNoMouse),
        Unnamed<CDUIColorStatic>(13585, u"colorstatic_txtlevel"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GMEvent/DLG_TrainingLevel.ddf",
        .dialog = u"dialog_traininglevel",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFTrainingLevelDlg, CFTrainingLevelDlg::kId);

void CFTrainingLevelDlg::OnCreate() { place = { GetX(), GetY() }; }

// Works from the right and stops showing digits once nothing is left: 205 sets 5, 0 and 2, while
// 42 hides the third picture. 0 still shows one digit, a negative level hides all three, and of
// 1234 only 234 appears.
void CFTrainingLevelDlg::SetLevel(int32_t newLevel)
{
    const int32_t width = digits[0]->GetWidth(), height = digits[0]->GetHeight();
    // Only the low 16 bits count, as a signed number: 65535 becomes -1 and so hides the digits.
    int32_t rest = int16_t(newLevel);
    bool isShown = rest >= 0;
    for (CDUIImageStatic* const digit : digits)
    {
        const int32_t number = rest % 10;
        digit->SetVisible(isShown);
        if (isShown)
            digit->SetTextureRect({ number * width, 0, (number + 1) * width, height });
        rest /= 10;
        isShown = rest > 0;
    }
}

// Counts from the saved place and not from the current one, so repeated calls do not push the
// window further down.
void CFTrainingLevelDlg::Reposition()
{
    constexpr int32_t down = 30;
    SetPosition(place.x, place.y + down);
}
