#include "ui/RequestPause.h"

#include "ui/CDUIButton.h"
#include "ui/UiHost.h"

void RequestPause::Holds(std::initializer_list<CDUIButton*> buttons)
{
    for (CDUIButton* const button : buttons)
        button->SetPause(this);
}

void RequestPause::Begin()
{
    begun = true;
    answered = false;
    since = ui::Clock();
    answersBefore = answers;
}

bool RequestPause::IsOn() const
{
    const uint32_t passed = ui::Clock() - since;
    const bool isAnswered = answered || answers != answersBefore;
    return begun && passed < (isAnswered ? kLeast : patience);
}

void RequestPause::EndAll() { answers++; }
