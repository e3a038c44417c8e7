// What the forms of the weekly tournament, its relay between the servers and the championship share: they say how it
// goes on, and let the player take part.
#pragma once

#include "dialogs/menu/MenuPopUp.h"
#include "game/char/cltCharStatus.h"
#include "net/records/Tournaments.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListView;

struct Competition
{
    MenuButton button;
    int32_t generalText; // what it is about
    int32_t roundText;   // when the next one begins
    CharFlag applied{};
    uint16_t apply = 0, cancel = 0;
    bool refusesOthers = true; // who is elsewhere
};

class TournamentForm : public CDialogInterface
{
public:
    enum Status : int32_t
    {
        kClosed = 1,
        kOpen = 2, // for applications
        kDrawing = 3,
        kStarts = 4,
        kRound = 5,
        kPause = 6,
    };

    void Show() override;
    void Action() override;
    int32_t GetStatus() const { return status; }

protected:
    explicit TournamentForm(const Competition& competition) : competition(competition) {} // it is borrowed

    void SetStage(int32_t newStatus, int32_t milliseconds);
    void ShowPrizes(const ItemBytes& first, const TournamentLimits& limits, int32_t text);
    void Apply();
    void CloseWindow();

    CDUIStatic* title = nullptr;
    CDUIColorStatic *explanation = nullptr, *general = nullptr;
    CDUIButton *apply = nullptr, *matches = nullptr; // the relay has none
    CDUIListView* trophy = nullptr;

private:
    virtual std::u16string GetTitle() const = 0;
    virtual std::u16string GetConditions() const { return {}; }
    virtual int32_t GetHighestClass() const { return TournamentLimits::kForAll; }

    void OnCreate() override;
    std::u16string Explain() const; // empty: as it stands
    int32_t GetSecondsLeft() const;

    const Competition& competition;
    int32_t status = 0, duration = 0;
    uint32_t since = 0;
    bool waitsForBattle = false; // to be over, and shows itself again
};
