// Asks whether somebody shall go on by himself, turn by turn, until he is there.
#pragma once

#include "game/world/GroundEffect.h"
#include "ui/CDialogInterface.h"

class CFBattleFieldAutoMoveDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 641 };

    void AskDestination(int32_t who, Point where); // whether he shall go there
    void AskToGoOn(int32_t who);                   // in a new turn
    void AskToStop(int32_t who);
    void OnTurn(); // who has not been told whether to go on is asked about anew
    void Hide() override;
    void OnDestroy() override { Unmark(); }

private:
    enum class Question
    {
        Destination,
        GoOn,
        Stop,
    };

    const DialogLayout& Layout() const override;
    void AskAbout(int32_t who, Question what);
    void Go();
    void Stay();
    void Unmark();

    CDUIImageStatic* portrait = nullptr;
    CDUIColorStatic* question = nullptr;
    int32_t character = -1;
    Question asked = Question::Destination;
    Point cell;
    GroundEffect mark; // on it
};
