// Somebody speaks on the battlefield: his figure, his name and his words, with his voice.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

#include <string>

class CFBattleFieldTriggerMissionTalkPopUpDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 633 };

    // The speaker's kind, and the text that he says.
    void ShowTalkPopUp(const char16_t* text, uint32_t milliseconds, int32_t speaker, int32_t voice, bool inShade);
    void Hide() override;
    void Action() override;

private:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void OnDestroy() override;
    void Skip();
    void ShowSkip(bool hasAsked);        // or can ask
    void Speak(const std::string& path); // empty: he has no voice
    void BeSilent();
    void DrawCurtain(bool on); // nothing else is seen meanwhile
    void ShowFigure(int32_t speaker);

    CDUIImageStatic *figure = nullptr, *stage = nullptr, *back = nullptr, *skipText = nullptr;
    CDUIColorStatic* words = nullptr;
    CDUIStatic* name = nullptr;
    CDUIButton* skip = nullptr;
    CharacterView figures{ *this };
    std::string voice;
    uint32_t start = 0, duration = 0;
    bool hasAskedToSkip = false;
};
