// Writes a letter; a page of the post office. It may carry money and a thing, to one person or to each of a group.
#pragma once

#include "dialogs/community/CDialogEmoticonInputInterface.h"
#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <optional>
#include <string>

class CDUIColorStatic;
class CDUIComboBox;
class CDUIEditBox;
class CDUIListView;
class CDUIStatic;
class CFPostOfficeBaseDlg;
class CFSolInven;
class cltItem;

class CFPostOfficeSendDlg : public CDialogInterface, public CDialogEmoticonInputInterface
{
public:
    static constexpr WindowId kId{ 175 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void OnInventoryPick() override { Attach(); }
    void InsertEmoticon(const char16_t* code) override;

private:
    enum Group : int32_t // who gets it
    {
        kOne = -1,
        kGuild = 0,
        kFriends = 1,
        kNation = 2,
    };
    struct Letter // that the player is asked about
    {
        int32_t group = kOne;
        std::u16string name, message;
        PickedItem thing;
        int32_t count = 0; // of the thing; 0: without one
        int64_t money = 0;
        int32_t server = 0;
    };

    void OnCreate() override;
    CFSolInven& GetBag() const;

    // Whom it is for
    void OfferServers();
    int32_t GetServer() const; // 0: none chosen
    void ChooseGroup();
    void SetGroup(int32_t newGroup);
    int32_t CountPeople(int32_t of) const;
    void TakePreset();
    void ForgetName();
    void TakeRecentName();
    void OfferRecentNames();
    void LoadRecentNames();
    void NoteRecentName(const std::u16string& name);

    // What it brings
    void Attach();
    void ClearAttachment();
    void LimitMoney();
    void ShowFee();
    std::u16string MakeSummary() const;
    void ShowSummary();

    void ToggleEmoticons();
    void Confirm();
    std::optional<Letter> ReadLetter();
    bool IsAsPreset(std::u16string_view name);
    void Post(const Letter& letter);

    CDUIComboBox *groups, *servers, *recent;
    CDUIEditBox *name, *money, *count, *message;
    CDUIStatic *feeRate, *fee, *itemName, *length;
    CDUIListView* item;
    CDUIColorStatic* summary;

    static constexpr size_t kRecentNames = 5;
    std::array<std::u16string, kRecentNames> recentNames;
    int32_t group = kOne;
    PickedItem attached;
    int64_t moneyFee = 0, itemFee = 0;
    std::u16string shownSummary;
};
