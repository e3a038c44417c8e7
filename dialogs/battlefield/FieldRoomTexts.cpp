/*
 * Builds the texts that battlefield windows share, from the definition of the current field room
 * and the records handed in. Numbers and names are filled into text templates by their
 * placeholders, so a placeholder here must be spelled as in the template. FieldCountdown is apart
 * from this: it keeps a start and a duration, and works out the time left whenever it is asked, so
 * nothing has to tick.
 */
#include "dialogs/battlefield/FieldRoomTexts.h"

#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"

#include <algorithm>
#include <cmath>

bool HasFieldMap() { return FieldRoom().GetTeamCount() < bf::kTeams; }

std::u16string GetFieldMapName()
{
    const int32_t name = FieldRoom().GetRoomDef().nameText;
    return name ? GetText_Map(name) : u"";
}

int32_t GetFieldCapacity()
{
    const BFRoomDef& def = FieldRoom().GetRoomDef();
    // Each player counts with his mercenaries: 4 players with 3 each make 4 * (3 + 1) = 16, unless
    // bf::kMembers is lower.
    return std::min(def.players * (def.mercenaries + 1), bf::kMembers);
}

std::u16string DescribeProduct(const BFProduct& product)
{
    constexpr int32_t kForResources = 3713, kForMoney = 4464;
    const char16_t* const name = FindKindName(product.charKind);
    const cltItemInfo* const item = FindItemInfo({ product.resourceItem });
    // Either an item or a resource cost is enough for the longer text. An item that is not found
    // leaves its name empty.
    if (product.resourceItem || product.resourceCost)
        return InterfaceText(kForResources)
            .With(u"CharName", name, u"Itemname", item ? item->GetName() : u"", u"$Num", product.resourceCost,
                u"$8Money", product.price);
    return InterfaceText(kForMoney).With(u"CharName", name, u"$Money", product.price);
}

static std::u16string DescribeAbility(const BFUpgrade& upgrade)
{
    constexpr int32_t kFirstLine = 6349, kNotMain = 6479;
    // The order is bound to the texts: value i uses text kFirstLine + i, so moveBonus, the third,
    // uses 6351. Rates become rounded percent, 0.15 giving 15.
    const int32_t values[] = { int32_t(std::lround(upgrade.bonusRates[0] * 100)),
        int32_t(std::lround(upgrade.bonusRates[1] * 100)), upgrade.moveBonus, upgrade.rangeBonus, upgrade.sightBonus };
    std::u16string text;
    for (int32_t i = 0; i < int32_t(std::size(values)); i++)
        if (values[i])
            text += TextMgrText(kFirstLine + i).With(u"$ability", values[i]);
    // The closing line is added only if some bonus was listed and the upgrade lacks the Main flag.
    return text.empty() || upgrade.objectFlags & bf::Main ? text : text + TextMgrText(kNotMain).Get();
}

std::u16string DescribeUpgrade(const BFUpgrade& upgrade)
{
    constexpr int32_t kText = 252;
    return ToolTipText(kText).With(u"name", TextMgrText(upgrade.nameText).Get(), u"$GradeLevel", upgrade.level,
        u"$8UseGold", upgrade.price, u"ability", DescribeAbility(upgrade), u"tooltip",
        upgrade.column20 ? ToolTipText(upgrade.column20).Get() : u"");
}

// The players are those of the own team, whoever's news came last.
std::u16string DescribeFieldRoom(const BFApplyInfo& news)
{
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    const BFApplyInfo* const own = room.GetStatus(room.GetOwnTeam());
    // Own status counts only if it is of the same room as the news; otherwise the news has to do.
    // The monsters are taken from the news in either case.
    const BFApplyInfo& status = own && own->room == news.room ? *own : news;
    const BFRoomDef& def = room.GetRoomDef();
    std::u16string text =
        InterfaceText(3331).With(u"$moncount", int32_t(news.monsters), u"$monmaxcount", int32_t(news.maxMonsters));
    text += InterfaceText(3320).With(
        u"$charnum", status.GetCount(BFApplyInfo::kMembers), u"$maxcharnum", GetFieldCapacity());
    text += InterfaceText(2983).With(u"$maxsol", int32_t(def.mercenaries));
    text += InterfaceText(4367).With(
        u"$mechanum", status.GetCount(BFApplyInfo::kMechanics), u"$mechamaxnum", int32_t(def.mechanics));
    if (const cltItemInfo* const item = FindItemInfo({ def.entryItem }))
        text += InterfaceText(1528).Get() +
                InterfaceText(573).With(u"itemname", item->GetName(), u"$itemnum", int32_t(def.entryItemCount));
    return text;
}

void FieldCountdown::Start(uint32_t milliseconds)
{
    duration = milliseconds;
    // 0 means that the clock stands still, so a start at clock 0 is moved to 1.
    start = milliseconds ? std::max(pclLogic->GetClock(), 1u) : 0;
}

uint32_t FieldCountdown::GetLeft() const
{
    // Time past the end is cut to the duration: 7000 ms into a countdown of 5000 leaves 0, where a
    // plain unsigned subtraction would wrap to a huge number.
    return start ? duration - std::min(duration, pclLogic->GetClock() - start) : 0;
}

std::u16string FieldCountdown::GetText(TextId text, bool hours) const
{
    constexpr uint32_t kSecond = 1000, kMinute = 60 * kSecond, kHour = 60 * kMinute;
    const uint32_t left = GetLeft(), minutes = left / kMinute;
    // With 3,725,000 ms left this gives 1 hour, 2 minutes and 5 seconds; without hours the minutes
    // run on, to 62.
    return text.With(u"$hour", int32_t(left / kHour), u"$min", int32_t(hours ? minutes % 60 : minutes), u"$sec",
        int32_t(left / kSecond % 60));
}
