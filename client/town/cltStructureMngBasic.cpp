/*
 * Queues the server's answers about a town structure and works them off, keeps what the client was
 * told about that structure, and fills windows from it. SetServerRtnValue adds an answer;
 * ServerRtnValOperate offers it first to OperateOwn and then falls back to the tables shared by
 * all structures. EnterStructure notes the town, makes the title and asks the server for the
 * structure's info. SetStrInfo stores such info in the member that the owner and history methods
 * read. The free functions at the end work out store fees, guild taxes and place names.
 */
#include "game/town/cltStructureMngBasic.h"

#include "base/NamedText.h"
#include "base/ShowMessageBoxF.h"
#include "dialogs/town/CFStrBaseDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/community/NGuildManager_Client.h"
#include "game/item/PriceRecord.h"
#include "game/town/StructureAnswers.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltVillageStructureSet.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

#include <algorithm>

// --- Answers that any structure may get ------------------------------------------------------------------------------

struct SharedAnswer
{
    int32_t code;
    int16_t sound;
    int32_t text; // of the Structure table
};

// Used only for answers that OperateOwn does not know: code 166 then shows text 201 and plays
// sound 4. A code without a row here ends in the fd972 message box.
static constexpr SharedAnswer kShared[] = { { 166, 4, 201 }, { 175, 4, 192 }, { 176, 3, 193 }, { 177, 3, 194 },
    { 178, 3, 195 }, { 179, 4, 196 }, { 180, 4, 206 }, { 181, 3, 205 }, { 182, 4, 197 }, { 183, 3, 198 },
    { 184, 3, 200 }, { 185, 3, 199 }, { 186, 4, 203 }, { 187, 3, 202 }, { 188, 3, 204 }, { 189, 3, 208 },
    { 190, 3, 207 }, { 191, 4, 209 }, { 192, 3, 210 }, { 193, 3, 211 }, { 201, 4, 214 }, { 202, 3, 219 },
    { 203, 3, 220 }, { 204, 3, 215 }, { 205, 4, 216 }, { 206, 3, 217 }, { 207, 4, 218 }, { 220, 4, 236 },
    { 258, 3, 237 }, { 280, 4, 212 }, { 281, 3, 213 } };

static constexpr int32_t kExplainCode = 221;
static constexpr StructureAnswer kExplained[] = {
    { 4220, 3, StructureAnswer::Global, 165 },
    { 5330, 3, StructureAnswer::Global, 166 },
    { 9883, 4, StructureAnswer::Global, 167 },
};

// Without an open window the answer is handled at once. With one it stays in the queue until
// ServerRtnValOperate is called.
void cltStructureMngBasic::SetServerRtnValue(const cltServerResponseValue& value)
{
    responses.push_back(value);
    if (!dialog)
        ServerRtnValOperate();
}

int32_t cltStructureMngBasic::ServerRtnValOperate()
{
    if (responses.empty())
        return 0;
    const cltServerResponseValue response = responses.front();
    const Answered own = OperateOwn(response);
    // An answer put off stays at the head of the queue only while it is alone. With another behind
    // it, it is erased below and the next one gets its turn.
    if (own == Answered::Later && responses.size() == 1)
        return 0; // the next one does not wait for it
    if (own == Answered::No)
    {
        if (response.code == kExplainCode)
            ShowStructureAnswer(*this, kExplained, response);
        else if (const auto answer = std::ranges::find(kShared, response.code, &SharedAnswer::code);
                 answer == std::end(kShared))
            ShowMessageBoxF(u"ServerRtnValOperate()", u"fd972:%d", response.code);
        else if (HasText(answer->text, StructureAnswer::Structure))
        {
            ShowStructureText(*this, GetText_Structure(answer->text), StructureAnswer::Line);
            pclLogic->QueueEffectSound(answer->sound);
        }
    }
    // One answer leaves per round, so the recursion ends with an empty queue or a lone answer that
    // is put off. The erasing has to come before the empty() test below, which lets only the last
    // answer of a batch ask for new info.
    responses.erase(responses.begin());
    // The owner has set his fee, the ruler has moved money, a guild wants to rule: the open window shows it.
    if (responses.empty() && dialog && (kind == STRUCTURE_CITYHALL || IsStructureOwner(kOwnSlot)))
        AskForInfo();
    return ServerRtnValOperate();
}

// --- The structure where the player stands ---------------------------------------------------------------------------

void cltStructureMngBasic::AskForInfo() const
{
    const int32_t body[] = { village, kind };
    if (village > 0)
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_STRINFO, sizeof body, body));
}

void cltStructureMngBasic::EnterStructure()
{
    cltCharClient* const own = FindOwnChar();
    // std::exchange stores the new town and returns the old one, so info is emptied only when the
    // town changes. Without an own character the key is 0, and nothing is shown or asked for.
    if (const int32_t here = own ? own->GetMapObjectKey() : 0; here != std::exchange(village, here))
        info = {}; // what another town's was told
    if (village < 1)
        return;
    MakeTitle();
    if (dialog)
        dialog->ShowGreeting();
    AskForInfo();
}

// The title stays empty if the structure has no name, and is cut to 127 characters. An unknown
// town leaves the brackets empty.
void cltStructureMngBasic::MakeTitle()
{
    char16_t name[64];
    const char16_t* const place = pclLogic->GetVillageManager().GetVillageName(village);
    const bool isNamed = pclLogic->GetVillageStructureSet().GetStructureNameByRank(kind, name, std::size(name));
    title = isNamed ? Format(u"%s [%s]", name, place ? place : u"").substr(0, 127) : std::u16string();
}

void cltStructureMngBasic::SetStrInfo(const cltStrInfo& source)
{
    // These three have to be read before info is overwritten. The old value always survives,
    // cityHall unless the source is a city hall, and bankAmount unless it is a bank.
    const int32_t value = info.value;
    const cltStrInfo::CityHall cityHall = info.cityHall;
    const int64_t bankAmount = info.bankAmount;
    info = source;
    // Lets FillHistoryList build its rows again, which it otherwise does only once.
    historyShown = false;
    info.value = value;
    // FillHistoryList uses years as its bound for indexing history, so a count larger than the
    // array would read past its end.
    info.years = std::clamp<int32_t>(source.years, 0, std::size(info.history));
    // A trading post gets the lowest rate whatever the source says; for other kinds a rate below
    // the lowest is raised to it.
    info.feeRate = source.kind == STRUCTURE_TRADINGPOST ? cltStrInfo::kMinFeeRate
                                                        : std::max(source.feeRate, cltStrInfo::kMinFeeRate);
    if (source.kind != STRUCTURE_CITYHALL)
        info.cityHall = cityHall;
    if (source.kind != STRUCTURE_BANK)
        info.bankAmount = bankAmount;
    if (std::ranges::find(kTownBuildings, source.kind) == std::end(kTownBuildings))
        ShowMessageBoxF(u"Err", u"cltStrInfo Strtype: %d", source.kind);
}

// The owner comes from info, so the result is only as recent as the last SetStrInfo.
bool cltStructureMngBasic::IsStructureOwner(CharSlot personSlot) const
{
    return FindPerson(personSlot) && pclLogic->GetPersonInfoManager().GetPersonId(personSlot).value == info.owner;
}

// Guild 0 never matches, and a rank of 9 or more counts as master only in the player's own guild.
bool cltStructureMngBasic::IsOwnGuildMaster(GuildId guild) const
{
    constexpr int32_t kMasterRank = 9;
    const auto& guilds = pclLogic->GetGuildManager();
    const NGuildUnit* const own = guilds.GetMyGuildInfo();
    if (!guild || !own || own->GetId() != guild)
        return false;
    const GuildMember* const member = guilds.GetMyMemberInfo();
    return member && member->rank >= kMasterRank;
}

void cltStructureMngBasic::FillOwnerText(CDUIEditBox& box) const
{
    constexpr int32_t kNobody = 1287;
    if (village > 0)
        box.SetText(info.ownerName.empty() ? GetText_TextMgr(kNobody) : std::u16string(info.ownerName));
}

void cltStructureMngBasic::FillHistoryList(CDUIListBox& list)
{
    constexpr int32_t kYear = 1227, kMoney = 229;
    if (historyShown || info.years < 1)
        return;
    historyShown = true;
    list.RemoveAllItems();
    // Runs from the last entry down, so history[years - 1] stands on top.
    for (int32_t i = info.years - 1; i >= 0; i--)
    {
        char16_t year[64];
        FormatNamedText(year, GetText_Interface(kYear), u"$year", info.history[i].year);
        CDUIListBoxItem row;
        row.SetColumnText(0, year);
        row.SetColumnText(1, GroupedNumber(info.history[i].amount, GetText_Interface(kMoney)));
        list.AddItem(row);
    }
}

// --- Rules of single structures --------------------------------------------------------------------------------------

int32_t CalcStoreFee(const cltStrInfo& structure, const cltItem& item)
{
    constexpr int64_t kLowest = 10, kHighest = 10'000;
    const PriceRecord* const record = pclLogic->GetItemManager().GetMarketPrice(item);
    if (!record)
        return kLowest;
    const int64_t price = std::max<int64_t>(record->price, 0);
    const int64_t rate = std::max(structure.feeRate, cltStrInfo::kMinFeeRate);
    const int64_t each = std::clamp(price / 1000 * rate + price % 1000 * rate / 1000, kLowest, kHighest);
    return int32_t(std::clamp(item.count * each, kLowest, kHighest));
}

// The first row whose upTo reaches the level applies: level 29 pays 150 * 29 + 850 = 5200, level
// 30 pays 400 * 30 + 600 = 12600. The INT32_MAX row guarantees a match, so tax can be read without
// a test; it has to stay last.
int64_t GetGuildTax(int32_t level)
{
    static constexpr struct
    {
        int32_t upTo;
        int64_t perLevel, base;
    } kTaxes[] = { { 0, 100, 900 }, { 29, 150, 850 }, { 49, 400, 600 }, { 99, 750, 250 }, { 120, 2000, -1000 },
        { INT32_MAX, 100, 900 } };
    const auto tax = std::ranges::find_if(kTaxes, [&](const auto& row) { return level <= row.upTo; });
    return tax->perLevel * level + tax->base;
}

// On false, out is left unwritten. Kind 0 gives the kNowhere text unless always is set; then it is
// looked up like other kinds, has no row and ends in the message box. A row with needsVillage
// fails without a town name, while kind 29 with village 0 yields its own text alone.
bool GetStructurePlaceText(uint8_t structureKind, uint8_t village, char16_t (&out)[128], bool always)
{
    static constexpr struct
    {
        int32_t kind, table, text;
        bool needsVillage;
    } kNames[] = { { 1, 8, 632, true }, { 2, 3, 3793, true }, { 4, 3, 3796, true }, { 8, 3, 3794, true },
        { 15, 3, 5360, true }, { 22, 3, 3803, true }, { 26, 3, 3795, true }, { 28, 11, 241, true },
        { 29, 11, 244, false }, { 30, 11, 259, false }, { 31, 11, 259, false }, { 32, 3, 7, false } };
    constexpr int32_t kNowhere = 3924;
    if (structureKind == 0 && !always)
    {
        CopyText(out, std::size(out), GetText_TextMgr(kNowhere));
        return true;
    }
    const auto name = std::ranges::find_if(kNames, [&](const auto& row) { return row.kind == structureKind; });
    if (name == std::end(kNames))
    {
        ShowMessageBoxF(u"fd9872j", u"fd9872h:%d", structureKind);
        return false;
    }
    const char16_t* const place = village ? pclLogic->GetVillageManager().GetVillageName(village) : nullptr;
    if (!place && name->needsVillage)
        return false;
    if (place)
        FormatTo(out, u"%s %s", place, GetText(name->text, name->table));
    else
        CopyText(out, std::size(out), GetText(name->text, name->table));
    return true;
}
