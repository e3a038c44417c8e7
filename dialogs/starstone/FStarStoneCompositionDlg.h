// Fuses three to five stones of the book into a new one.
#pragma once

#include "dialogs/event/CardModels.h"
#include "net/records/StarStones.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <array>

class CDUIColorStatic;
class CDUIListView;
class FStarStoneDictionary;

class FStarStoneCompositionDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 978 };
    static constexpr int32_t kSlots = StarStoneComposeRequest::kStones;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Reset() override;
    void Action() override; // by the book

    void SetMaterial(int32_t slot, int32_t stone); // the selected slot comes first
    void AddMaterial(int32_t stone);               // into the first free one
    int32_t GetSelectedSlot() const { return selected; }
    const std::array<uint16_t, kSlots>& GetMaterials() const { return materials; }
    bool HasMaterial() const { return CountMaterials() > 0; }

private:
    void OnCreate() override;
    int32_t CountMaterials() const;
    int64_t GetCost() const;
    void ShowGlows();
    void ShowOutlook();
    void Select(int32_t slot); // -1: none
    void ClickSlot(int32_t slot);
    void EmptySlot(int32_t slot);
    void AskToRun();
    void Run();
    void SendRequest();
    bool IsWorking() const;
    void CountLesson();
    FStarStoneDictionary& Book() const;

    std::array<CDUIListView*, kSlots> views;
    std::array<CDUIImageStatic*, kSlots> places; // over them, for the mouse
    CDUIImageStatic *mark, *arrow;
    CDUIColorStatic *gold, *max, *min;
    CDUIButton* start;
    std::array<uint16_t, kSlots> materials{};
    int32_t selected = -1;
    bool fuses = false; // then the request goes out
    uint32_t startedAt = 0;
    int32_t lessons = 0; // the arrow shows the first times
    DialogModelSet effects;
    CardModels glows; // of the slots
};
