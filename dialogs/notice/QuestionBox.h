// What the two boxes share: one question at a time, which is answered in any case. Who closes the box says "no"; Enter
// answers what the player himself has brought about, and puts a notice away.
#pragma once

#include "dialogs/notice/MsgBoxQuestion.h"
#include "ui/CDialogInterface.h"

class QuestionBox : public CDialogInterface
{
public:
    virtual void Open(const MsgBoxQuestion& newQuestion) = 0;
    bool IsAsking() const { return isAsking; }
    const MsgBoxQuestion& GetQuestion() const { return question; }
    void Withdraw(); // "no", and the box may be used anew
    void PutAside() { isAsking = false; }

    bool IsNeverLate() const override { return true; }
    std::optional<uint32_t> AsksSince() const override;
    void Action() override; // what the question is about may be gone
    void OnDestroy() override { Withdraw(); }

protected:
    void Begin(const MsgBoxQuestion& newQuestion);
    void TakeKeyboard(CDUIButton& button);                      // Enter presses it
    static const CDUIDialog* WindowOf(const CDUIDialog* asker); // whose part he may be
    bool HandleKeys(const UiMessage& message) override;
    void Answer(bool yes);

    MsgBoxQuestion question;

private:
    bool isAsking = false, wasAskerShown = false;
    bool isAgreed = false; // "yes", once all things lie where the player sees them
    uint32_t asked = 0;    // questions so far
    uint32_t since = 0;
};
