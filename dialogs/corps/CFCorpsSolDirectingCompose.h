// One mercenary of the corps learns from others: a last question, and how it went.
#pragma once

#include "dialogs/corps/CorpsGrowth.h"
#include "game/char/PickedMember.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <array>

class CDUIImageStatic;

class CFCorpsSolDirectingCompose : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 873 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void SetLesson(const Lesson& newLesson);
    void ShowResult(int32_t success, int32_t oldLevel); // success: 1, 2 or 3

private:
    void OnCreate() override;
    void Ask();
    void ShowQuestion(bool on);
    void ShowOutcome();

    CDUIStatic *caption, *outcome, *name, *level, *resultName, *resultLevel, *resultWords;
    CDUIImageStatic *outcomeBack, *glory, *ground, *frame, *picture, *resultFrame, *resultPicture;
    std::array<CDUIImageStatic*, 5> teachers, teacherBacks;
    CDUIButton *ok, *cancel, *close;
    DialogModelSet effects; // the start, and one for each success
    Lesson lesson;
    std::vector<PickedMember> picked; // whom it shows
    int32_t result = 0, ticks = -1;   // -1: no scene plays
};
