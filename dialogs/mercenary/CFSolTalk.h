// A talk with a mercenary whom the player met: his mood, a greeting, a gift.
#pragma once

#include "net/records/Mercenaries.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIEditBox;
class CDUIStatic;

class CFSolTalk : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 180 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void ShowSolState(const SolMood& news, bool withValues); // else only his state
    void BeginClose();                                       // he has taken a gift
    int32_t GetTalkId() const { return mood.id; }

private:
    enum Deed : uint8_t
    {
        kGreeting = 1,
        kGift = 2,
    };

    void OnCreate() override;
    std::u16string DescribeState() const;
    std::u16string DescribeColdState() const;
    void ShowStyle();
    void EnableButtons(bool on);
    void Greet();
    void Give();
    void ShowInfo();
    void GroupMoney();
    void SendDeed(Deed deed, int64_t money);

    CDUIStatic *title, *name, *angerLabel, *favourLabel, *note, *giftLabel, *anger, *favour, *moneyLabel;
    CDUIEditBox *text, *state, *money;
    CDUIButton *greet, *give, *info;
    CDUIColorStatic *hot, *cold;

    SolMood mood;
    bool knowsHim = false;
    uint32_t closeStart = 0; // client clock; 0: he stays
};
