// A mercenary of the corps rises: a last question, and a scene that shows how it went.
#pragma once

#include "dialogs/corps/CorpsGrowth.h"
#include "game/char/PickedMember.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <array>

// Base of the windows that ask about a pair and then show the result. A derived window gives its
// layout and start model, and may add a cost and a power line. It gets its lesson through
// SetLesson and starts the scene itself through Play.
class CorpsGradeScene : public CDialogInterface
{
public:
    void Action() override;
    void SetLesson(const Lesson& newLesson);

protected:
    explicit CorpsGradeScene(int32_t operation) : operation(operation) {}

    // Both scenes number their controls in the same order.
    static consteval auto Controls(int32_t first)
    {
        using D = CorpsGradeScene;
        // For controls that belong to the answer alone; they stay hidden until the scene reaches
        // it.
        constexpr ControlFlag later = kNoMouse | kHidden;
        // The ids are offsets from first and reach up to first + 39. The fifteen signs take first
        // + 7 to first + 21, right before the OK button, so another sign would push into its id.
        return std::to_array<ControlBinding>({
            Unnamed<CDUIStatic>(first, u"statictext_title", kLineCentre, kNoMouse),
            Bind<&D::caption>(first + 1, u"statictext_Result", kLineCentre, later),
            Bind<&D::outcome>(first + 2, u"text_ResultMainText", kLineCentre, later),
            Bind<&D::outcomeBack>(first + 3, u"img_ResultMainTextBg", later),
            Bind<&D::grounds>(first + 4, u"imagestatic_GradeBg%d", From(1), kNoMouse),
            Bind<&D::resultGround>(first + 6, u"static_GradeResultBg", kNoMouse),
            Bind<&D::signs>(first + 7, u"imagestatic_GradeSymbol", later),
            Bind<&D::ok>(first + 22, u"button_OK", Click<&D::Confirm>),
            Bind<&D::cancel>(first + 23, u"button_Cancel", Click<&D::CloseDialog>),
            Bind<&D::close>(first + 24, u"button_ResultClose", kHidden, Click<&D::CloseDialog>),
            Bind<&D::frames>(first + 28, u"imagestatic_%sSol", Each{ kWho }, kNoMouse), // the layout has two of each
            Bind<&D::pictures>(first + 25, u"imagestatic_%sSol", Each{ kWho }, kNoMouse),
            Bind<&D::names>(first + 31, u"text_%sSolName", Each{ kWho }, kLineCentre, kNoMouse),
            Bind<&D::levels>(first + 34, u"text_%sSolLevel", Each{ kWho }, kLineCentre, kNoMouse),
            Bind<&D::powers>(first + 37, u"text_%sSolAbil", Each{ kWho }, kLineCentre, kNoMouse),
        });
    }

    void OnCreate() override;
    // Both checked against the player's money and sent along with the request, so it has to give
    // the same value for the same lesson.
    virtual int64_t GetCost() const { return 0; }
    virtual const char16_t* GetStartModel() const = 0;
    virtual bool ShowsPower() const { return false; }
    void Play(bool isGood); // after the answer

    // Holds pointers to records it does not own; they must stay valid until the scene has ended,
    // since the outcome still reads the first one.
    Lesson lesson;
    // Filled from the lesson in the same order: 0 learns, 1 teaches. Confirm uses it to see
    // whether the hall has changed since.
    std::vector<PickedMember> picked; // whom it shows

private:
    // The order gives the column numbers used throughout, so Result has to stay at kResult.
    static constexpr const char16_t* kWho[] = { u"Target", u"Mtrl", u"Result" };
    static constexpr size_t kResult = 2, kSigns = 5;
    enum Model : int32_t
    {
        kStart,
        kSuccess,
        kFailure,
        // Has to stay last, because the ids after it are counted up for the other signs.
        kFirstSign,
    };

    // The signs of all three columns lie in one array: column 1 has 5 to 9, column 2 has 10 to 14.
    std::span<CDUIImageStatic* const> SignsOf(size_t who) const
    {
        return std::span(signs).subspan(who * kSigns, kSigns);
    }
    void ShowMember(size_t who, const cltStoredSolInfo& sol);
    void ShowQuestion(bool on);
    void ShowAnswer(bool on);
    void ShowOutcome();
    void LightSigns();
    void Confirm();

    const int32_t operation;
    CDUIStatic *caption, *outcome;
    CDUIImageStatic *outcomeBack, *resultGround;
    std::array<CDUIImageStatic*, 2> grounds;
    std::array<CDUIImageStatic*, 3 * kSigns> signs;
    std::array<CDUIImageStatic*, 3> frames, pictures;
    std::array<CDUIStatic*, 3> names, levels, powers;
    CDUIButton *ok, *cancel, *close;
    DialogModelSet effects;
    bool hasSucceeded = false;
    int32_t ticks = -1; // -1: no scene plays
};
