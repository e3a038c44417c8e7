// The fight game's bracket: eight fighters, seven matches, one winner.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIImageStatic;

class CFListOfMatchDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 441 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;

private:
    static constexpr int32_t kPositions = 15; // 0 the winner, 1 and 2 in the final …
    static constexpr int32_t kMatches = 7;    // match k is fought by those at 2k + 1 and 2k + 2

    void OnCreate() override;
    void AskForTop(int32_t position) { AskFor(position); }
    void AskForSemiFinalist(int32_t number) { AskFor(3 + number); }
    void AskForQuarterFinalist(int32_t number) { AskFor(7 + number); }
    void AskFor(int32_t position);
    void Watch(int32_t match);
    void Reload();
    bool IsTooSoon(); // for another request; he has been told so

    // Rows of the bracket, as the layout names them.
    std::array<CDUIImageStatic*, 3> top{};
    std::array<CDUIImageStatic*, 4> semiFinal{};
    std::array<CDUIImageStatic*, 8> quarterFinal{};
    std::array<CDUIButton*, 3> topButtons{};
    std::array<CDUIButton*, 4> semiFinalButtons{};
    std::array<CDUIButton*, 8> quarterFinalButtons{};
    std::array<CDUIButton*, kMatches> matches{};
    std::array<CDUIImageStatic*, kPositions> portraits{}; // all of them
    std::array<CDUIButton*, kPositions> buttons{};
    uint32_t lastRequest = 0;
};
