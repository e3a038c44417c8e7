// The changer of old things: somebody who talks, his gauge, and what came of it.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <map>
#include <vector>

class CDUIColorStatic;
class F3DModelViewDlg;
class FItemRotationModelViewInfo;
class FItemRotationSynthesize;

class FItemRotationSystemMain : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 999 };
    enum Talk : int32_t
    {
        kWaits,
        kRegisters,
        kSynthesizes,
    };

    const DialogLayout& Layout() const override;
    void Action() override;
    void Refresh() override;

    void InitFromModel(); // and shows it
    void PlayResult();    // it stays hidden for a moment
    void PlayJackpot();
    void PreviewPoints(int32_t more);
    void ShowNpcText(Talk talk); // one of those that he has for it

private:
    enum Effect : int32_t
    {
        kButtonLight,
        kChanceLight,
    };
    void OnCreate() override;
    void OnDestroy() override;
    void LoadTalks();
    void ShowRange();
    void ShowViews();
    void Reveal();
    void ShowHelp();
    void ShowSeason();
    void AskToSynthesize();
    void AskToTake();
    void AskToGiveUp();
    std::u16string ResultName() const;

    CDUIColorStatic *npcText, *npcName, *highest, *lowest, *celebrate1, *celebrate2, *mountTitle, *decorationTitle,
        *chance;
    CDUIStatic *npcPlace, *gaugePlace, *itemPlace;
    CDUIButton *synthesize, *take, *giveUp;
    FItemRotationSynthesize* gauge = nullptr;
    F3DModelViewDlg *npc = nullptr, *resultView = nullptr, *elementView = nullptr;
    FItemRotationModelViewInfo* resultInfo = nullptr;
    DialogModelSet effects;
    std::map<std::pair<int32_t, int32_t>, std::vector<int32_t>> talks; // by mode and talk
    bool willReveal = false;
    uint32_t drawnAt = 0;
};
