/*
 * Draws a grade as one bar or as a row of signs, picking the texture by whether the grade is below
 * five and the amount by its step within that half.
 */
#include "dialogs/corps/CorpsGrades.h"

#include "ui/CDUIImageStatic.h"

static constexpr int32_t kBright = 5; // from this grade on

// Grades 0 to 4 keep their number and 5 to 9 start again at 0, so 7 gives 2.
static int32_t StepOf(int32_t grade) { return grade >= kBright ? grade - kBright : grade; }

void ShowGradeBar(CDUIImageStatic& bar, int32_t grade)
{
    constexpr int32_t height = 13;
    // The looks lie side by side, each as wide as the present cut; the width doesn't change, so
    // repeated calls are fine.
    const int32_t width = bar.GetTextureRect().Width(), left = StepOf(grade) * width;
    bar.SetTexture(grade >= kBright ? u"dui/image/image_69x13_YS_01.tga" : u"dui/image/image_69x13_YS_01_die.tga");
    bar.SetTextureRect({ left, 0, left + width, height });
    bar.SetVisible(true);
}

void ShowGradeSigns(std::span<CDUIImageStatic* const> signs, const CDUIImageStatic& ground, int32_t grade)
{
    const int32_t count = StepOf(grade) + 1;
    // Needs at least one sign. With a ground at 100 that is 200 wide and signs of 28, grade 7
    // gives three signs, starting at 200 - 42 = 158.
    int32_t x = ground.GetX() + ground.GetWidth() / 2 - count * signs.front()->GetWidth() / 2;
    for (int32_t i = 0; CDUIImageStatic* const sign : signs)
    {
        sign->SetTexture(
            grade >= kBright ? u"dui/image/image_28x27_YS_00.tga" : u"dui/image/image_28x27_YS_00_die.tga");
        sign->SetLocation(x, sign->GetY());
        sign->SetVisible(i++ < count);
        x += sign->GetWidth();
    }
}
