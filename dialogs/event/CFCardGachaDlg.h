// Cards for tickets, in three rounds of six, five and four: the player picks one, sees what the others held, and may go
// on with one card less.
#pragma once

#include "core/WhoIds.h"
#include "dialogs/event/CardModels.h"
#include "dialogs/event/HeldGain.h"
#include "net/records/CardGame.h"
#include "ui/CDialogInterface.h"

#include <vector>

class CDUIColorStatic;
class CDUIStatic;

class CFCardGachaDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 794 };

    ~CFCardGachaDlg() override;
    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Action() override;
    void OnDestroy() override;

    // What the server answers.
    void SetDrawResult(const CardGameRound& answer);
    void StartReveal();
    void OnRoundEnd(int32_t answer);

    // What the player decides at a round's end (CFCardGachaMsgBoxDlg).
    void GoOn(bool on) const;
    void StartAnew();
    bool HasTicket() const;

    void SelectTicket(int32_t kind);
    void RefreshTicket(int32_t kind); // below 0: only its count
    void DeferGainLine(const cltItem& item, int32_t count) { gain.Hold(item, count); }
    void DeferRareNotice(const cltItem& item, const char16_t* owner, CharId charId)
    {
        gain.HoldNotice(item, owner, charId);
    }
    void StartAutoDraw(int32_t count);
    bool IsDrawing() const { return step != Step::Choose; }

private:
    static constexpr int32_t kCards = 6, kRounds = CardGameRound::kRounds;
    enum class Step
    {
        Choose,
        Asked,
        Turn,
        TurnLast,
        Shown,
        Gather, // the cards turn back and come together, then spread again
        Spread,
    };
    struct Content
    {
        int32_t unique = 0, count = 0, level = 0;
        bool isRare = false;
    };

    void OnCreate() override;
    int32_t CardCount() const { return kCards - round; }
    void Pick(int32_t card);
    void Lift(int32_t card);
    void RequestDraw();
    void DrawNext();
    void SendUseTicket() const;
    void ShowContent(int32_t card, const Content& content);
    void HideContents();
    void TurnNext();
    void OpenResultBox();
    void StartNextRound();
    void PlaceCards(float spread); // 0 … 1
    void TurnToTicket(int32_t step);
    void PreviousTicket() { TurnToTicket(-1); }
    void NextTicket() { TurnToTicket(+1); }
    void ShowTicketArrows(bool on);
    void SetTitle(int32_t text);
    void SetStep(Step next);
    void Leave();
    void OpenMall();

    std::array<CDUIImageStatic*, kCards> places, frames, icons;
    std::array<CDUIColorStatic*, kCards> counts, names;
    CDUIStatic *title, *subtitle, *ticketName;
    CDUIImageStatic* stamp;
    CDUIColorStatic* ticketCount;
    CDUIButton *left, *right, *close;
    CardModels models;

    Step step = Step::Choose;
    uint32_t since = 0;
    int32_t round = 0, picked = -1, next = 0;
    bool isAnew = false;                               // the next round is the first
    int32_t ticket = 0, ticketIndex = 0, paidWith = 0; // the last draw
    CardGameRound result;
    std::vector<Content> others; // what was not picked; none: nothing is paid for
    HeldGain gain;
    int32_t draws = 0; // that go on by themselves
};
