// A trade with one other player. The window only shows what the server tells of both offers; what the player does goes
// into a queue that cltClient::TradeOperation empties. Every change of an offer takes back both agreements.
#pragma once

#include "core/WhoIds.h"
#include "dialogs/trade/PrivateTradeOrder.h"
#include "game/char/CLibListMgr.h"
#include "net/records/PrivateTrade.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIEditBox;
class CDUIListBox;
class CDUIListView;
class CDUIStatic;
class CFSolInven;

class CFPrivateTradeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 51 };

    CFPrivateTradeDlg();
    const DialogLayout& Layout() const override;
    bool IsNeverLate() const override { return true; } // the other one has it before him, too
    void Action() override;

    void Start(const PrivateTradeStart& start);
    bool IsTradeOpen() const { return isOpen; }
    void Cancel();
    bool PopOrder(PrivateTradeOrder& order);

    // --- What the server tells; a character id of another than the partner is the player ---
    void OnItemAdded(const PrivateTradeItem& added);
    void OnItemRemoved(CharId charId, int32_t slot);
    void OnMoneyChanged(CharId charId, int64_t money);
    void OnAgreeConfirmed(); // of the player
    void OnPartnerAgreed();
    void ResetAgreement();

private:
    static constexpr int32_t kSlots = 5;
    struct Offer
    {
        std::array<cltItem, kSlots> items;
        int64_t money = 0;
    };
    struct Side
    {
        Offer offer;
        CDUIListBox* names;
        CDUIListView* icons;
        CDUIStatic* money;
    };

    void OnCreate() override;
    Side& SideOf(CharId charId) { return charId == partner ? theirs : ours; }
    void ShowNewOffer(Side& side);
    void Draw(Side& side);
    void NoteChange();
    bool MayAgree() const;
    void Queue(PrivateTradeOrder order);

    void AddItem();
    TextId FindRefusal(const cltItem& item, const ItemLocation& where) const;
    void RemoveItem();
    void AddMoney();
    void LimitCount();
    void LimitMoney();
    void Agree();
    void Chat();
    void SelectRow();
    void ShowFocus();

    CDUIColorStatic *title, *explanation;
    CDUIListBox *ourNames, *theirNames;
    CDUIListView *ourIcons, *theirIcons;
    CDUIStatic *ourMoney, *theirMoney, *state, *bagPlace;
    CDUIImageStatic *weAgree, *theyAgree, *focus;
    CDUIEditBox *count, *money;
    CDUIButton* agree;
    CFSolInven* bag = nullptr;
    Side ours{}, theirs{};

    CLibListMgr orders{ false };
    CharId partner;
    std::u16string partnerName;
    uint16_t keys[2] = {};
    bool isOpen = false;
    bool hasAgreed = false;
    int32_t changes = 0; // of the agreements; the server sees by it what the player has agreed to
    uint32_t lastChange = 0;
    int32_t maxCount = 0;
};
