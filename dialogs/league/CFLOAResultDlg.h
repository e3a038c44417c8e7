// How a match of the league ended: both players, what they did, and what it changed. They can talk until one leaves.
#pragma once

#include "core/WhoIds.h"
#include "net/records/DAVLeague.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <array>

class CDUIColorStatic;
class CDUIIMEEditBox;

class CFLOAResultDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 898 };

    const DialogLayout& Layout() const override;
    void SetBattleResult(const DAVResult& result);
    void AddChatLine(const char16_t* speaker, int32_t charId, const char16_t* text, int32_t kind, int32_t senderKey,
        int32_t serverId, int32_t special);
    void CloseResult();

private:
    static constexpr size_t kFacts = 6;

    void OnCreate() override;
    void ShowPlayer(const DAVResult& result, int32_t player, bool isOwn);
    void SayTyped();
    void Leave();
    void SendToOpponent(const std::u16string& text) const;

    std::array<CDUIImageStatic*, 2> portraits{}; // the player's own first, as all that both have
    std::array<CDUIColorStatic*, 2> ratings{};
    std::array<CDUIStatic*, 2> names{};
    std::array<CDUIStatic*, kFacts> ownLabels{}, otherLabels{}, ownFacts{}, otherFacts{};
    CDUIColorStatic *points = nullptr, *record = nullptr;
    CDUIIMEEditBox *chat = nullptr, *input = nullptr;
    DialogModelSet stamp;
    int32_t opponent = 0; // a person
};
