// The talk with somebody who can be won over: two bars show how pleased he is and how sick of it, two buttons give him
// something. In between he wants something done.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIImageStatic;
struct MissionProgress;

class FPersuasionDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 989 };
    static constexpr int32_t kMaxPleasure = 100, kMaxDispleasure = 50;

    enum Page : int32_t
    {
        kGreeting = 1,
        kGifts,
        kMission,
    };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Action() override;

    void SetPage(Page newPage) { page = newPage; }
    void OpenWith(int32_t npcKind, int32_t newPleasure, int32_t newDispleasure);
    void AnimateTo(int32_t newPleasure, int32_t newDispleasure);
    void OfferStart(bool on);
    void SetGiftTexts(const std::u16string& first, const std::u16string& second);
    void SetTalk(const char16_t* text);
    void Refresh() override; // how far the mission is
    void SetCleared();       // he is won; the window closes when the bars stand still

private:
    struct Bar
    {
        int32_t from = 0, to = 0; // widths
    };

    void OnCreate() override;
    void ShowPage();
    void ShowMission();
    void DrawBars(float part);
    void Farewell();
    void Start();
    void Give(int32_t gift);
    void AskToStop();
    void BeginAnswer();
    void HandIn();

    CDUIColorStatic *talk, *annoyedTalk, *missionTalk, *missionName, *missionText, *missionCaption;
    std::array<CDUIColorStatic*, 2> faces;
    CDUIButton *start, *stop, *handIn;
    std::array<CDUIButton*, 2> giving;
    std::array<CDUIImageStatic*, 2> bars;
    CDUIImageStatic *barGround, *barFrame, *missionPanel;
    CDUIEditBox* answer;

    Page page = kGreeting;
    int32_t kind = 0; // who he is; 0: nobody
    int32_t displeasure = 0;
    std::array<Bar, 2> widths;
    uint32_t movesSince = 0; // the client's clock; 0: the bars stand
    uint32_t clearedAt = 0;
    bool cleared = false, isQuiz = false;
};
