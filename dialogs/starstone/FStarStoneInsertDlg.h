// Sets stones of the book into the sockets of a thing.
#pragma once

#include "dialogs/starstone/StarStonePanel.h"

#include <array>

class FStarStoneInsertDlg : public StarStonePanel
{
public:
    static constexpr WindowId kId{ 979 };
    static constexpr int32_t kSockets = cltItem::kSlotCount;

    FStarStoneInsertDlg() : StarStonePanel(HasSockets, 4000) {}
    const DialogLayout& Layout() const override;
    void Reset() override;
    void OnAnswer();

    bool PlaceStone(int32_t socket, int32_t stone);        // false: it does not go there, and the player knows why
    int32_t FindFreeSocket() const;                        // -1: none
    int32_t GetSelectedSocket() const { return selected; } // that waits for a stone; -1: none
    const std::array<int16_t, kSockets>& GetPlacedStones() const { return placed; }
    bool HasPlacedStone() const;

private:
    void OnTarget() override;
    void SendRequest() override;
    void AskToRun();
    void Select(int32_t socket); // -1: none
    void ClickSocket(int32_t socket);
    void EmptySocket(int32_t socket);
    void ShowSocket(int32_t socket);
    int32_t CountOpen() const { return target.item.CountSockets(); }

    std::array<CDUIListView*, kSockets> stones;
    std::array<CDUIImageStatic*, kSockets> open, closed;
    CDUIImageStatic* mark;
    std::array<int16_t, kSockets> placed{};
    int32_t selected = -1;
};

void FillSocketsInBag(const ItemEntry& answer); // as the server says
