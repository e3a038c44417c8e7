/*
 * Runs the talk with a mercenary: it shows his mood, sends greetings and gifts of money, and opens
 * the page about him. ShowSolState is the way in: the first call opens the talk, and later ones
 * refresh it or close it if they concern somebody else. Greet and Give send their deeds from the
 * stored mood, and news that comes in goes through ShowSolState again. BeginClose starts a short
 * farewell, which Action ends.
 */
#include "dialogs/mercenary/CFSolTalk.h"

#include "core/Format.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"

#include <algorithm>

const DialogLayout& CFSolTalk::Layout() const
{
    using D = CFSolTalk;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(3573, u"statictext_title", kNoMouse),
        Bind<&D::name>(3581, u"statictext_solname"),
        Bind<&D::angerLabel>(3574, u"statictext_unpleasantlabel"),
        Bind<&D::favourLabel>(3575, u"statictext_favorlabel", kNoMouse),
        Bind<&D::note>(3576, u"statictext_info"),
        Bind<&D::giftLabel>(3577, u"statictext_labelgift"),
        Bind<&D::anger>(3578, u"statictext_unpleasant"),
        Bind<&D::favour>(3579, u"statictext_pleasure"),
        Bind<&D::moneyLabel>(3580, u"statictext_money"),
        Bind<&D::text>(3582, u"editbox_explain"),
        Bind<&D::state>(3584, u"editbox_solstate"),
        Bind<&D::money>(3583, u"editbox_money", kDigits, Change<&D::GroupMoney>),
        Bind<&D::greet>(3585, u"button_hello", Click<&D::Greet>),
        Bind<&D::give>(3586, u"button_givegift", Click<&D::Give>),
        Bind<&D::info>(3587, u"button_solinfo", Click<&D::ShowInfo>),
        Bind<&D::hot>(3588, u"colorstatic_hot", kNoMouse | kHidden),
        Bind<&D::cold>(3589, u"colorstatic_cold", kNoMouse | kHidden),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/SolTalk/DLG_SolTalk.ddf",
        .dialog = u"dialog_SolTalk",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 100,
        .until = Moment::Talk,
    };
    return layout;
}
REGISTER_DIALOG(CFSolTalk, CFSolTalk::kId);

void CFSolTalk::OnCreate()
{
    for (CDUIEditBox* const box : { text, state })
        box->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    PlaceAsTalk(*this);
}

void CFSolTalk::EnableButtons(bool on)
{
    for (CDUIButton* const button : { greet, give, info })
        button->SetEnabled(on);
}

void CFSolTalk::BeginClose()
{
    // 0 stands for no farewell, so a clock that reads 0 is stored as 1.
    closeStart = std::max(pclClient->GetClock(), 1u);
    EnableButtons(false);
}

void CFSolTalk::Action()
{
    constexpr uint32_t kGoodbye = 2000;
    const cltCharClient* const self = FindOwnChar();
    // Battle takes precedence over the farewell. closeStart is tested before the subtraction,
    // because 0 would otherwise look like a farewell begun long ago.
    if (self && self->IsInBattle())
        Hide();
    else if (closeStart && pclClient->GetClock() - closeStart >= kGoodbye)
        CloseNpcTalkDialog();
}

// --- His mood --------------------------------------------------------------------------------------------------------

static int32_t VillageOfPlayer()
{
    const cltMapCommon* const map = pclClient->GetMapManager().GetCurrentMap();
    // 0 when there is no map; DescribeState rules out villages below 1, so this cannot match by
    // chance.
    return map ? map->GetVillage() : 0;
}

static int32_t ByAnger(int32_t anger, int32_t calm, int32_t cross, int32_t furious)
{
    // Both limits belong to the milder side: 20 is still calm, 21 to 40 cross, 41 and above
    // furious.
    return anger <= 20 ? calm : anger <= 40 ? cross : furious;
}

static std::u16string Say(int32_t id, const char16_t* name)
{
    constexpr int32_t kNpcTexts = 1;
    // The name is supplied under two keys, so a text may use either.
    return TextId{ .table = kNpcTexts, .id = id }.With(u"psolname", name, u"name", name);
}

std::u16string CFSolTalk::DescribeState() const
{
    constexpr int32_t kElsewhere = 203, kNpcTexts = 1;
    const char16_t* const who = FindKindName(mood.kind);
    switch (mood.state)
    {
        case 0:
            // In any village but his own, or when he has none, the text names the village instead
            // of greeting the player.
            if (mood.village < 1 || mood.village != VillageOfPlayer())
                return TextId{ .table = kNpcTexts, .id = kElsewhere }.With(
                    u"psolname", who, u"villagename", pclClient->GetVillageManager().GetVillageName(mood.village));
            return Say(196, who);
        case 1: return Say(ByAnger(mood.anger, 197, 198, 199), who);
        case 2: return Say(201, who);
        // knowsHim still has its old value here, because ShowSolState sets it only after the text:
        // the first call gives 196, later ones 200.
        case 3: return Say(knowsHim ? 200 : 196, who);
        case 4: return Say(202, who);
        case 5: return Say(327, who);
        default: return {};
    }
}

std::u16string CFSolTalk::DescribeColdState() const
{
    const char16_t* const who = FindKindName(mood.kind);
    switch (mood.state)
    {
        case 0: return Say(144, who);
        case 1: return Say(ByAnger(mood.anger, 190, 264, 336), who);
        case 2: return Say(336, who);
        // Favour of 51 or more gives 337; 50 still gives 356.
        case 3: return Say(mood.favour > 50 ? 337 : 356, who);
        case 4: return Say(371, who);
        default: return {};
    }
}

// The other kind of mercenary is not won by gifts.
void CFSolTalk::ShowStyle()
{
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ angerLabel, favourLabel, giftLabel })
        control->SetVisible(!mood.style);
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ hot, cold })
        control->SetVisible(mood.style);
    // For the ordinary style the captions from the layout stay as they are; only the other style
    // replaces them.
    if (!mood.style)
        return;
    title->SetText(InterfaceText(1868).Get());
    hot->SetText(InterfaceText(1898).Get());
    cold->SetText(InterfaceText(1908).Get());
    info->SetText(InterfaceText(1897).Get());
    greet->SetText(InterfaceText(227).Get());
    give->SetText(InterfaceText(1909).Get());
    note->SetText(InterfaceText(2085).Get());
}

void CFSolTalk::ShowSolState(const SolMood& news, bool withValues)
{
    constexpr int32_t kMaxAnger = 60, kMaxFavour = 100, kWorse = 3, kBetter = 4;
    // Once the talk is open it belongs to one mercenary, and news with another id closes it
    // instead of switching over.
    if (knowsHim && news.id != mood.id)
        return CloseNpcTalkDialog();
    // mood is replaced as a whole, so the old one is kept to restore favour and anger when the
    // news brings no values, and to compare favour when it does. A rise from 40 to 45 plays
    // kBetter; the first news plays nothing.
    const SolMood before = mood;
    mood = news;
    if (!withValues)
    {
        mood.favour = before.favour;
        mood.anger = before.anger;
    }
    else if (knowsHim && mood.favour != before.favour)
        pclClient->QueueEffectSound(mood.favour < before.favour ? kWorse : kBetter);
    ShowStyle();
    EnableButtons(true);
    name->SetText(FindKindName(mood.kind));
    anger->SetText(Format(u"%d/%d", mood.anger, kMaxAnger));
    favour->SetText(Format(u"%d/%d", mood.favour, kMaxFavour));
    // Must come before knowsHim is set below, since DescribeState words a first meeting
    // differently.
    SetTaggedText(*text, mood.style ? DescribeColdState() : DescribeState());
    // exchange sets the flag and returns its former value, so the talk is opened on the first news
    // only.
    if (!std::exchange(knowsHim, true))
        OpenNpcTalk(kId);
    SetVisible(true);
}

// --- What the player does --------------------------------------------------------------------------------------------

static bool IsLisa(int32_t kind) { return kind == KindIndexHash::FindIndex("KIND_LISA2"); }

void CFSolTalk::SendDeed(Deed deed, int64_t amount)
{
    Send(SolDeed{ .kind = mood.kind,
        .id = int16_t(mood.id),
        .deed = deed,
        .isLisa = uint8_t(IsLisa(mood.kind)),
        .money = amount });
}

// Some do not listen; each says why.
void CFSolTalk::Greet()
{
    constexpr int32_t kNpcTexts = 1, kTooLow = 338, kLisa = 399, kNotNow = 204, kLevel = 30;
    // Only ids from 1 up reach the server; the negative ones are answered on the spot.
    if (mood.id >= 1)
        return SendDeed(kGreeting, 0);
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltKindInfo* const kind = FindKindInfo(mood.kind);
    // Leaves -3, -2 and -1 as the ids with an answer of their own.
    if (!self || mood.id < -3 || mood.id == 0)
        return;
    // -2 and -3 give kTooLow; -1 gives kLisa or kNotNow, depending on the kind.
    const TextId answer{ .table = kNpcTexts, .id = mood.id < -1 ? kTooLow : IsLisa(mood.kind) ? kLisa : kNotNow };
    // Only -3 takes the level from the kind's data; -2 names 30, as does -3 when the kind is
    // unknown.
    const int32_t level = mood.id == -3 && kind ? kind->GetGradeInfo().heroLevel : kLevel;
    SetTaggedText(*text, answer.With(u"name", self->GetName(), u"$level", level));
    // He does not listen, so greeting and giving are switched off while the info button stays
    // usable.
    greet->SetEnabled(false);
    give->SetEnabled(false);
}

void CFSolTalk::GroupMoney() { LimitNumber(money, INT64_MAX / 10, true); }

void CFSolTalk::Give()
{
    constexpr int32_t kTooPoor = 348, kRefused = 169;
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Uses the same limit as GroupMoney, so typing and sending agree on the largest amount.
    const int64_t amount = LimitNumber(money, INT64_MAX / 10, true);
    if (!self || mood.id < 1)
        return;
    // Too large a sum is refused here with a message, a sound and an emptied box. An amount of 0
    // sends nothing and says nothing.
    if (self->GetMoney() < amount)
    {
        Tell(NotifyText(kTooPoor));
        pclClient->QueueEffectSound(kRefused);
        money->ClearText();
    }
    else if (amount > 0)
        SendDeed(kGift, amount);
}

void CFSolTalk::ShowInfo()
{
    constexpr int32_t kMercenaries = 5, kLisasPage = 4;
    // The book may fail to open, in which case nothing happens. One kind has a page of its own;
    // the others share kMercenaries.
    if (auto* const book = pclClient->GetOrOpenDialog<CFPGameInfoDlg>())
        book->ShowInfo(IsLisa(mood.kind) ? kLisasPage : kMercenaries, mood.kind, 0);
}
