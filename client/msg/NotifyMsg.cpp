// GAMEMSG_RESPONSE_NOTIFY: about a hundred notices in one message, each with a number and some values. Most are a text
// of the tables below; the others do something as well.
#include "base/NamedText.h"
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/CFGuildCraftChat.h"
#include "dialogs/community/PrivateChatManager.h"
#include "dialogs/item/CFPrivateCraft.h"
#include "dialogs/item/CFProductKitDlg.h"
#include "dialogs/mercenary/CFSolTalk.h"
#include "dialogs/notice/CFGeneralNotify.h"
#include "game/OddNews.h"
#include "game/PlayerNews.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltKindInfo.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClientConfig.h"
#include "game/common/ClassTypes.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltServerResponseValue.h"
#include "game/community/NGuildManager_Client.h"
#include "game/housing/HouseWorkMessages.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltItemInfo.h"
#include "game/item/cltItemManagerClient.h"
#include "game/world/cltEffectManager.h"
#include "game/world/cltMapManager.h"
#include "net/records/Chat.h"
#include "present/managers/cltHousingCharManager.h"

#include <vector>

namespace
{
    // A view of one message as a number followed by values of four bytes. It holds a reference, so
    // it must not outlive the message it was made from.
    class Notice
    {
    public:
        explicit Notice(const cltMsg& msg) : msg(msg), code(msg.Records<int32_t>(0, 1)[0]) {}

        // Value n lies at byte 4n, because the code takes the first four bytes: value 1 is at byte
        // 4, value 3 at byte 12.
        int32_t Value(int32_t number) const { return msg.Records<int32_t>(size_t(number) * 4, 1)[0]; } // from 1
        // Counts in the same four-byte steps but reads eight bytes, so LongValue(2) covers values
        // 2 and 3, and the next long one is LongValue(4).
        int64_t LongValue(int32_t number) const { return msg.Records<int64_t>(size_t(number) * 4, 1)[0]; }
        // Unlike the two above, the offset is in bytes and the length in characters of two bytes
        // each.
        std::u16string Text(size_t offset, int32_t length) const
        {
            return FieldText(msg.Records<char16_t>(offset, length));
        }

        const cltMsg& msg;
        const int32_t code;
    };

    // --- Fixed texts ---

    constexpr int32_t kAny = INT32_MIN; // … other first value

    // One row: a code, the first value it applies to, and the line to show. A row with an empty
    // text makes the notice known but shows nothing.
    struct FixedText
    {
        int32_t code;
        int32_t value;
        TextId text;
        LineColour colour = kLineRed;
    };

    // The first matching row wins, so a code's kAny row must stand after its rows with a value.
    // Code 109 with 3 gives text 437, and with 9 it falls through to text 50. Were kAny first, the
    // others would not be reached. Values that need more than a text, such as 1 for code 104, are
    // taken by kActions before this table is searched.
    constexpr FixedText kFixedTexts[] = {
        { 101, kAny, GlobalText(2) },
        { 102, kAny, GlobalText(3) },
        { 103, 1, GlobalText(4) },
        { 103, kAny, NotifyText(50) },
        { 104, 2, texts::BagFull },
        { 104, kAny, NotifyText(50) },
        { 105, 1, GlobalText(6) },
        { 105, 2, NotifyText(1382) },
        { 105, 4, NotifyText(7) },
        { 105, kAny, NotifyText(50) },
        { 106, 1, {} },
        { 106, 2, NotifyText(119) },
        { 106, kAny, NotifyText(167) },
        { 107, kAny, {} },
        { 109, 1, NotifyText(53) },
        { 109, 2, NotifyText(22) },
        { 109, 3, NotifyText(437) },
        { 109, 4, NotifyText(977) },
        { 109, 5, NotifyText(56) },
        { 109, kAny, NotifyText(50) },
        { 110, 1, NotifyText(83) },
        { 110, 110, NotifyText(408) },
        { 110, kAny, NotifyText(50) },
        { 111, kAny, texts::NotDuringBattle },
        { 112, kAny, texts::TakesPartElsewhere },
        { 113, kAny, NotifyText(764) },
        { 114, kAny, texts::MadeByHand },
        { 115, kAny, NotifyText(3102) },
        { 116, kAny, NotifyText(3050) },

        { 1001, kAny, GlobalText(7) },
        { 1002, kAny, GlobalText(8) },
        { 1003, kAny, GlobalText(9) },
        { 1004, kAny, GlobalText(10) },
        { 1005, kAny, GlobalText(11) },
        { 1006, kAny, GlobalText(12) },
        { 1007, kAny, GlobalText(13) },
        { 1008, kAny, GlobalText(14) },
        { 1009, kAny, GlobalText(15) },
        { 1010, kAny, GlobalText(15) },
        { 1011, kAny, GlobalText(17) },
        { 1012, kAny, NotifyText(505), kLineWhite },
        { 1013, kAny, NotifyText(506), kLineWhite },
        { 1014, kAny, NotifyText(507), kLineWhite },
        { 1015, kAny, NotifyText(508), kLineWhite },
        { 1016, kAny, NotifyText(509), kLineWhite },
        { 1017, kAny, NotifyText(510), kLineWhite },
        { 1018, kAny, NotifyText(511), kLineWhite },
        { 1020, kAny, NotifyText(535), kLineWhite },
        { 1021, kAny, GlobalText(15) },
        { 1022, kAny, NotifyText(503) },
        { 1025, kAny, MessageBoxText(101) },
        { 1026, kAny, MessageBoxText(102) },
        { 1027, kAny, MessageBoxText(105) },
        { 1028, kAny, MessageBoxText(756) },
        { 1029, kAny, MessageBoxText(756) },
        { 1030, kAny, MessageBoxText(756) },
        { 1031, kAny, texts::NotFromHere },
        { 1032, kAny, GlobalText(29) },
        { 1033, kAny, NotifyText(1125) },
        { 1034, kAny, GlobalText(28) },
        { 1035, kAny, GlobalText(30) },
        { 1037, kAny, GlobalText(30) },
        { 1038, kAny, GlobalText(177) },
        { 1040, kAny, GlobalText(33) },
        { 1041, kAny, GlobalText(34) },
        { 1042, kAny, GlobalText(35) },
        { 1043, kAny, GlobalText(214) },
        { 1044, kAny, GlobalText(36) },
        { 1046, kAny, NotifyText(50) },
        { 1053, kAny, NotifyText(476) },
        { 1055, kAny, NotifyText(459), kLineWhite },
        { 1056, kAny, NotifyText(3006), kLineWhite },

        { 31004, kAny, {} },
        { 31005, kAny, {} },
        { 31006, kAny, {} },
        { 31007, kAny, {} },
        { 31008, kAny, {} },
        { 31012, kAny, {} },
        { 31013, kAny, {} },
        { 31035, kAny, {} },
        { 31046, kAny, NotifyText(338), kLineWhite },
    };

    // Null means that the code is in no row, or that none of its rows fits the value.
    const FixedText* FindFixedText(const Notice& notice)
    {
        for (const FixedText& entry : kFixedTexts)
            if (entry.code == notice.code && (entry.value == notice.Value(1) || entry.value == kAny))
                return &entry;
        return nullptr;
    }

    // --- Texts with values ---

    struct Place // in a text, and what fills it
    {
        // Numbers and constants are filled in as numbers. The remaining kinds are turned into
        // words by NameFor, and an empty word drops the whole text.
        enum Kind : uint8_t
        {
            kNone,
            kNumber,   // the value
            kConstant, // this number
            kItem,     // names of the value
            kMember,
            kMap,
            kName, // a text that begins at this value
        };

        // The first place without a name ends the list, so used places must stand without gaps
        // from the front.
        const char16_t* name = nullptr;
        Kind kind = kNone;
        // Usually the number of a value in the notice. For kConstant it is the number to print,
        // and for kName the value at which the text begins, so 4 means byte 16.
        int32_t value = 0;
    };

    // The colours keep the numbers of LineColour, so a form can be cast straight back to one.
    // Window is no colour and must be sorted out before that cast.
    enum class Form : uint8_t
    {
        White = kLineWhite,
        Red = kLineRed,
        Gold = kLineGold,
        Window, // the notice window
    };

    // One row: a code, its text, how it is shown, and up to five places to fill. Places left out
    // have no name and so end the list.
    struct FilledText
    {
        int32_t code;
        TextId text;
        Form form;
        Place places[5];
    };

    // Searched by code alone, so a code may have one row here. For 50002 the item is value 1 at
    // byte 4 and the name starts at value 2, byte 8. The same value may fill two places, as in
    // 31043, where value 1 gives both the map's name and its number.
    constexpr FilledText kFilledTexts[] = {
        { 1036, GlobalText(31), Form::Red,
            { { u"itemname", Place::kItem, 1 }, { u"$pcbuyprice", Place::kNumber, 2 },
                { u"$pcsellprice", Place::kNumber, 3 } } },
        { 31001, MessageBoxText(115), Form::White,
            { { u"$level", Place::kNumber, 2 }, { u"father", Place::kName, 4 }, { u"$RewardPoint", Place::kNumber, 3 },
                { u"$money", Place::kNumber, 1 } } },
        { 31002, NotifyText(23), Form::White,
            { { u"$level", Place::kConstant, 20 }, { u"$money", Place::kNumber, 1 } } },
        { 31003, NotifyText(231), Form::White,
            { { u"$level", Place::kNumber, 2 }, { u"name", Place::kName, 4 }, { u"$money", Place::kNumber, 1 },
                { u"$point", Place::kNumber, 3 } } },
        { 31011, GlobalText(45), Form::Window, {} },
        { 31026, GlobalText(210), Form::Window, {} },
        { 31028, GlobalText(211), Form::White, { { u"solname", Place::kMember, 1 } } },
        { 31029, NotifyText(483), Form::White,
            { { u"$money", Place::kNumber, 2 }, { u"solname", Place::kMember, 1 } } }, // only of a known member
        { 31031, NotifyText(1210), Form::Red,
            { { u"repairitem", Place::kItem, 1 }, { u"$dura", Place::kNumber, 2 }, { u"material", Place::kItem, 3 },
                { u"$materialnum", Place::kNumber, 4 } } },
        { 31032, NotifyText(1209), Form::Gold,
            { { u"repairitem", Place::kItem, 1 }, { u"$dura", Place::kNumber, 2 }, { u"material", Place::kItem, 3 },
                { u"$materialnum", Place::kNumber, 4 } } },
        { 31033, NotifyText(1149), Form::White, { { u"itemname", Place::kItem, 1 } } },
        { 31034, NotifyText(1659), Form::White, { { u"itemname", Place::kItem, 1 } } },
        { 31036, NotifyText(3021), Form::White, { { u"itemsealname", Place::kItem, 1 } } },
        { 31041, GlobalText(58), Form::Window,
            { { u"itemname", Place::kItem, 1 }, { u"$pcbuyprice", Place::kNumber, 2 },
                { u"$pcsellprice", Place::kNumber, 3 } } },
        { 31043, MessageBoxText(431), Form::Window,
            { { u"mapname", Place::kMap, 1 }, { u"$mapindex", Place::kNumber, 1 }, { u"$xpos", Place::kNumber, 2 },
                { u"$ypos", Place::kNumber, 3 }, { u"$char", Place::kNumber, 4 } } },
        { 50001, NotifyText(368), Form::Gold, { { u"charname", Place::kName, 2 } } },
        { 50002, NotifyText(369), Form::Gold, { { u"charname", Place::kName, 2 }, { u"itemname", Place::kItem, 1 } } },
        { 50003, NotifyText(370), Form::Red, { { u"charname", Place::kName, 2 } } },
        { 50004, NotifyText(371), Form::Red, { { u"charname", Place::kName, 2 }, { u"itemname", Place::kItem, 1 } } },
        { 50005, NotifyText(372), Form::Red, { { u"charname", Place::kName, 2 }, { u"itemname", Place::kItem, 1 } } },
        { 50006, NotifyText(3359), Form::White,
            { { u"itemname", Place::kItem, 1 }, { u"%itemnum", Place::kNumber, 2 } } },
        { 50007, NotifyText(3360), Form::White,
            { { u"itemname", Place::kItem, 1 }, { u"%itemnum", Place::kNumber, 2 } } },
    };

    // Gives the word for a place, or an empty string when the item, kind or map is unknown or the
    // sent name is blank. Fill treats that as a reason to show nothing.
    std::u16string NameFor(const Place& place, const Notice& notice)
    {
        constexpr int32_t nameLength = 24;
        const int32_t value = notice.Value(place.value);
        switch (place.kind)
        {
            case Place::kItem: return ItemName({ value });
            case Place::kMember: return KindName(value);
            case Place::kName: return notice.Text(size_t(place.value) * 4, nameLength);
            case Place::kMap:
            {
                const char16_t* const name = pclClient->GetMapManager().GetMapName(value);
                return name ? name : u"";
            }
            default: return {};
        }
    }

    // Empty when something that it names is unknown.
    std::u16string Fill(const FilledText& entry, const Notice& notice)
    {
        // Sized from the array of places, so that both grow together and names[i] belongs to
        // places[i].
        std::u16string names[std::extent_v<decltype(entry.places)>];
        std::vector<NamedValue> values;
        for (size_t i = 0; i < std::size(entry.places) && entry.places[i].name; ++i)
        {
            const Place& place = entry.places[i];
            if (place.kind == Place::kNumber || place.kind == Place::kConstant)
            {
                values.push_back(
                    { place.name, place.kind == Place::kNumber ? notice.Value(place.value) : place.value });
                continue;
            }
            names[i] = NameFor(place, notice);
            // One unknown name drops the whole text, so the player is not shown a sentence with a
            // hole in it.
            if (names[i].empty())
                return {};
            values.push_back({ place.name, names[i] });
        }
        char16_t text[512];
        FillNamedText(text, std::size(text), entry.text.Get(), values);
        return text;
    }

    // Shows a filled text as a line or in the notice window. Codes from 50000 also go to the chat,
    // and that happens before the test for an empty text, so such a notice leaves a trace even if
    // its item is unknown. Code 31003 is repeated in the news after its line.
    void ShowFilled(const FilledText& entry, const Notice& notice)
    {
        constexpr int32_t learner = 31003, positionReport = 31043, firstNamed = 50'000;
        const std::u16string text = Fill(entry, notice);
        if (notice.code >= firstNamed) // all are told in the chat, the unknown ones by their number
            AddNews(text.empty() ? Format(u"notify msg : %d", notice.code) : text, 7);
        if (text.empty())
            return;
        // The window is tested first, since Form::Window has no matching colour. The position
        // report has a title of its own.
        if (entry.form == Form::Window)
            ShowNotice(notice.code == positionReport ? InterfaceText(294) : MessageBoxText(104), text);
        else
            ShowLine(text, LineColour(entry.form));
        if (notice.code == learner)
            AddNews(text);
    }

    // --- Notices that do more ---

    constexpr TextId kNoticeTitle = MessageBoxText(104);

    // Gives a member of the hero's squad by place, or null if there is no hero, the place is not
    // from 1 to kSquad - 1, or the place is not in use. Place 0 is refused.
    cltSolInfo* OwnMember(int32_t place)
    {
        cltPersonInfoChild* const self = FindOwnPerson();
        cltSolInfo* const member = self && place >= 1 && place < cltPersonInfo::kSquad ? self->GetSol(place) : nullptr;
        return member && member->IsUsed() ? member : nullptr;
    }

    void MemberCosts(const Notice& notice)
    {
        // A member that was found implies that there is an own person, so FindOwnPerson is used
        // below without another test.
        if (const cltSolInfo* const member = OwnMember(notice.Value(2)))
            ShowLine(GlobalText(5).With(u"name", FindOwnPerson()->GetSolName(notice.Value(2)), u"$level",
                         member->GetLevel(), u"$money", notice.Value(3)),
                kLineRed);
    }

    void LevelNeeded(const Notice& notice)
    {
        // Only values 3 and 5 of code 105 lead here: 3 asks for level 20 and 5 for level 60.
        ShowLine(texts::TakesLevel.With(u"$level", notice.Value(1) == 3 ? 20 : 60), kLineRed);
    }

    // The value is handled like any other return code of the server, which then decides what the
    // player sees.
    void ResultCode(const Notice& notice) { pclClient->ServerRtnValOperate({ .code = notice.Value(1) }); }

    // Plays its own sound, since SoundOf gives 0 for this code: an unknown member returns early
    // and must stay silent. The talk window closes only if its talk is the one named by value 2,
    // so a talk with somebody else goes on.
    void MemberPleased(const Notice& notice)
    {
        const std::u16string name = KindName(notice.Value(1));
        if (name.empty())
            return;
        ShowLine(
            GlobalText(26).With(u"solname", name, u"$pleasure", notice.Value(3), u"$money", notice.Value(4)), kLineRed);
        pclClient->QueueEffectSound(3);
        if (const auto* const talk = pclClient->GetDialog<CFSolTalk>();
            talk && talk->IsVisible() && talk->GetTalkId() == notice.Value(2))
            pclClient->CloseDialog(CFSolTalk::kId);
    }

    // What a member asks for before he rises in rank.
    void MemberWishes(const Notice& notice)
    {
        const cltPersonInfoChild* const self = FindOwnPerson();
        const int32_t place = notice.Value(1);
        const cltSolInfo* const member =
            self && place >= 1 && place < cltPersonInfo::kSquad ? self->GetSol(place) : nullptr;
        const cltKindInfo* const kind = member && member->IsUsed() ? FindKindInfo(member->GetKind()) : nullptr;
        // The first grade value is the item asked for; below 1 there is none, and nothing is
        // shown.
        if (!kind || kind->GetGradeInfo().values[0] < 1)
            return;
        // The binding must name all four values to compile, though only the item and its count are
        // used.
        const auto& [item, count, cost, last] = kind->GetGradeInfo().values;
        if (const std::u16string name = ItemName({ item }); !name.empty())
            ShowLine(GlobalText(27).With(u"itemname", name, u"$itemnum", count), kLineRed);
    }

    // The first value is a result: below 1 the restriction is set, and only for -91 is the player
    // told about it. EndRestriction is the counterpart and acts on results from 1 up.
    void SetRestricted(const Notice& notice)
    {
        constexpr int32_t told = -91;
        cltCharClient* const self = FindOwnChar();
        if (!self || notice.Value(1) >= 1)
            return;
        self->SetRestricted(1);
        if (notice.Value(1) == told)
            ShowLine(GlobalText(32), kLineRed);
    }

    void EndRestriction(const Notice& notice)
    {
        cltCharClient* const self = FindOwnChar();
        if (!self || notice.Value(1) < 1)
            return;
        self->SetRestricted(0);
        ShowLine(GlobalText(59));
    }

    void FormattedValue(const Notice& notice) { ShowLine(NotifyText(428).WithValues(notice.Value(1)), kLineRed); }

    // Plays effect number value 1 on the two characters named by values 2 and 3. Nothing happens
    // while the hero is in battle, and a character who is fighting is left out.
    void EffectOnTwo(const Notice& notice)
    {
        constexpr int16_t sound = 69;
        const cltCharClient* const self = FindOwnChar();
        if (!self || self->IsInBattle())
            return;
        for (const int32_t value : { 2, 3 })
        {
            const CharId charId{ notice.Value(value) };
            const cltCharClient* const character = pclClient->FindCharacterById(charId);
            // Asked first, and for a character unknown to the world as well. When the house has
            // played the effect, the world does not play it again.
            const bool isAtHome = pclClient->GetHousingChars().PlayEffectOnPerson(charId, notice.Value(1));
            if (character && !isAtHome && !character->IsInBattle())
                pclClient->GetEffectManager().PlayEffect(character->GetChar3DKey(), notice.Value(1), true);
            // The sound is for the player's own part in it, so an effect on two others stays
            // silent.
            if (character == self)
                pclClient->QueueEffectSound(sound);
        }
    }

    void CraftDone(const Notice& notice)
    {
        const int32_t item = notice.Value(1), count = notice.Value(2);
        const std::u16string name = ItemName({ item });
        // Leaving here also keeps GetItemInfo below from being asked about an item that has no
        // name.
        if (name.empty())
            return;
        const cltItemManagerClient& items = pclClient->GetItemManager();
        // Graded items are told with the count alone. The other text also states the item's craft
        // unit.
        ShowNotice(kNoticeTitle, items.HasItemTypeFlag(item, ItemTypeFlag::Graded)
                                     ? GlobalText(43).With(u"itemname", name, u"$itemnum", count)
                                     : GlobalText(44).With(u"itemname", name, u"$itemnum", count, u"itemname", name,
                                           u"$itemcraftnum", items.GetItemInfo({ item })->GetCraftUnit()));
    }

    // Tells the guild's chat that a member has learned from another. The instructor's 24
    // characters take 48 bytes from byte 8, so the learner starts at byte 56. Without a guild or a
    // known monster nothing is said.
    void Learned(const Notice& notice)
    {
        constexpr int32_t nameLength = 24, learnerLength = 12;
        const NGuildUnit* const guild = pclClient->GetGuildManager().GetMyGuildInfo();
        const std::u16string monster = KindName(notice.Value(1));
        if (guild && !monster.empty())
            pclClient->AddChatMessage(guild->GetName(),
                NotifyText(46)
                    .With(u"instructor", notice.Text(8, nameLength), u"learner", notice.Text(56, learnerLength),
                        u"monster", monster)
                    .c_str(),
                6);
    }

    // The craftsman's own work goes on; others hear of it when the server says so.
    void CraftProgress(const Notice& notice)
    {
        // Two layouts share this code. The person's own craft has the total at value 6, the item
        // at 8, the amount made at 10 and the flag at 12. The house slot has the item at 6, its
        // place at 8, then total, made and flag at 10, 12 and 14, and a second part of the item at
        // 16.
        constexpr int32_t ofSlot = 31027, ownCraft = 908, byCraftsmen = 909, byCooks = 910;
        static constexpr int32_t cooking[] = { 18, 19, 29 }; // crafts
        const bool slot = notice.code == ofSlot;
        const int64_t progress = notice.LongValue(2), amount = notice.LongValue(4);
        const int64_t total = notice.LongValue(slot ? 10 : 6), made = notice.LongValue(slot ? 12 : 10);
        const bool told = notice.LongValue(slot ? 14 : 12) > 0;
        const std::u16string item = ItemName({ notice.Value(slot ? 6 : 8), slot ? notice.Value(16) : 0 });
        cltPersonInfoChild* const self = FindOwnPerson();
        if (!self || item.empty())
            return;
        // Means a place only in the layout of a house slot. In the other one this value is the
        // item, and the choice below ignores it.
        const int32_t place = notice.Value(8);
        // A house place outside 0 to kHouseCrafts - 1 gives no job. The message may still be told,
        // then with the craftsmen's text.
        CraftJob* const job = !slot ? &self->GetCraftJob()
                              : place >= 0 && place < kHouseCrafts
                                  ? &pclClient->GetHousingManager().GetCrafts()[size_t(place)]
                                  : nullptr;
        // The remaining work is stored and the window refreshed before the flag is looked at, so
        // progress that is not told in the chat still shows there.
        if (job)
            job->left = progress;
        const cltItemInfo* const product = job ? FindItemInfo(job->item) : nullptr;
        const bool isDish = product && std::ranges::count(cooking, product->GetCraftSkill());
        RefreshDialog<CFPrivateCraft>();
        if (!told)
            return;
        const TextId craft = { .table = 4, .id = !slot ? ownCraft : isDish ? byCooks : byCraftsmen };
        // The server sends what is left, while the text wants what is done: with a total of 100
        // and 30 left that is 70. The minimum keeps it from going below 0 when more is left than
        // the total, so 120 left gives 0.
        pclClient->AddChatMessage(self->GetName(),
            NotifyText(1858)
                .With(u"craft", craft.Get(), u"$8amount", amount, u"itemname", item, u"$8itemnum", made, u"$8curcraft",
                    total - std::min(progress, total), u"$8totalcraft", total)
                .c_str(),
            5);
    }

    void KitPacked(const Notice& notice)
    {
        const std::u16string kit = ItemName({ notice.Value(1) }), item = ItemName({ notice.Value(2) });
        if (!kit.empty() && !item.empty())
            ShowLine(NotifyText(422).With(u"productkitname", kit, u"itemname", item, u"$num", notice.Value(3)));
        // The window closes even if a name is unknown and no line was shown.
        pclClient->CloseDialog(CFProductKitDlg::kId);
    }

    // Who becomes a master of a weapon does so by a certain book.
    std::u16string BookOfChange(int32_t before, int32_t after)
    {
        static constexpr struct
        {
            const char16_t* name;
            int32_t book;
        } classes[] = { { u"CLS_AXEEXPERT", 85 }, { u"CLS_BOWEXPERT", 86 } };
        // A row fits when the kind was not of the class before but is now. A change within the
        // class therefore gives no book, and neither does a book the item table lacks.
        for (const auto& each : classes)
            if (!IsOfClass(FindKindInfo(before), each.name) && IsOfClass(FindKindInfo(after), each.name))
                if (const cltItemInfo* const book = pclClient->GetItemManager().FindItemInfoByKeys(each.book, 0))
                    return ItemName({ book->GetUnique() });
        return {};
    }

    // Value 1 is the kind before and value 3 the kind after. The item named is the book of that
    // change if there is one, otherwise the item in value 4. Nothing is shown if any of the names
    // or the new kind is unknown.
    void BecameExpert(const Notice& notice)
    {
        const std::u16string name = KindName(notice.Value(1)), book = BookOfChange(notice.Value(1), notice.Value(3));
        const std::u16string item = book.empty() ? ItemName({ notice.Value(4) }) : book;
        if (!name.empty() && FindKindInfo(notice.Value(3)) && !item.empty())
            ShowLine(NotifyText(484).WithValues(name, notice.Value(2), item));
    }

    void ItemList(const Notice& notice)
    {
        constexpr size_t longest = 256;
        // Matches the message: eight bytes a pair, starting at byte 8 behind the code and the
        // count, so the third pair is at byte 24.
        struct Pair
        {
            int32_t item, count;
        };
        std::u16string list;
        // Pairs with no item or no count are skipped. If all of them are, the list stays empty and
        // text 2 is shown instead of text 1.
        for (const Pair pair : notice.msg.Records<Pair>(8, notice.Value(1)))
            if (pair.item && pair.count)
                list += NotifyText(234).With(u"itemname", ItemName({ pair.item }), u"$itemnum", pair.count);
        // The list is cut to 256 characters before it goes into the text, so the words around it
        // are kept whole.
        ShowLine(
            list.empty() ? std::u16string(NotifyText(2).Get()) : NotifyText(1).WithValues(list.substr(0, longest)));
    }

    void GeneralNotice(const Notice& notice)
    {
        const std::u16string name = KindName(notice.Value(1));
        // The window is opened only in the game and for a known kind; the conditions come first,
        // so that no empty window is created.
        auto* const dialog =
            pclClient->IsInGame() && !name.empty() ? pclClient->GetOrOpenDialog<CFGeneralNotify>() : nullptr;
        if (!dialog)
            return;
        // Two texts are nested: 57 joins the member with the user's name from byte 12, and 55 then
        // takes the result as its value.
        const std::u16string who = GlobalText(57).With(u"solname", name, u"username", notice.Text(12, 24));
        dialog->SetMessage(notice.Value(1), GlobalText(55).WithValues(who).c_str());
        dialog->Show();
    }

    // The account follows the code directly, so value 1 of this notice is the start of a text. Its
    // row in the action table must therefore stay on kAny.
    void TellAccount(const Notice& notice) { ShowLine(NotifyText(120).With(u"accountid", notice.Text(4, 64))); }

    // Somebody's craft speaks to the player as a partner of a private chat.
    void CraftSpeaks(const Notice& notice)
    {
        const cltCharClient* const self = FindOwnChar();
        // False for a game master and also while there is no own character. Only when it is true
        // are messages dropped whose charId passes IsClientCharUnique.
        const bool refuses = self && !IsGameMaster(self);
        PrivateChatManager& chats = pclClient->GetPrivateChats();
        // The partner is built from the notice, with the title of the notice box as its name. The
        // words are a fixed interface text, so the server sends only who speaks and value 4.
        PrivateChatMember partner{ .who = FullPersonId({ notice.Value(1) }), .charId = { notice.Value(2) } };
        partner.name = texts::NoticeBox.Get();
        if (!chats.IsRejected(partner) && !(refuses && pclClient->IsClientCharUnique(partner.charId)))
            chats.OnWhisper(
                partner, InterfaceText(953).Get(), 0, int32_t(GetClientConfig().fontColor), notice.Value(4));
    }

    void CloseCraftChat(const Notice&)
    {
        // Without a chat window there is nothing to hide, but the notice is still shown.
        if (auto* const chat = pclClient->GetDialog<CFChatDlg>())
            chat->GetGuildCraftChat()->Hide();
        ShowNotice(kNoticeTitle, GlobalText(42));
    }

    // Pairs a code and its first value with a function, matched by the same rule as FixedText.
    struct Action
    {
        int32_t code;
        int32_t value;
        void (*run)(const Notice& notice);
    };

    // Searched before both tables of texts, so a row here takes its code away from them. The rows
    // for 104 and 105 name single values and leave the others to kFixedTexts. The empty function
    // for 31040 marks the code as known, so it does not end up in the box for unknown notices.
    constexpr Action kActions[] = {
        { 104, 1, MemberCosts },
        { 105, 3, LevelNeeded },
        { 105, 5, LevelNeeded },
        { 108, kAny, ResultCode },
        { 1023, kAny, MemberPleased },
        { 1024, kAny, MemberWishes },
        { 1039, kAny, SetRestricted },
        { 1045, kAny, FormattedValue },
        { 1054, kAny, CraftSpeaks },
        { 30001, kAny, EffectOnTwo },
        { 31009, kAny, CloseCraftChat },
        { 31010, kAny, CraftDone },
        { 31014, kAny, Learned },
        { 31025, kAny, CraftProgress },
        { 31027, kAny, CraftProgress },
        { 31030, kAny, BecameExpert },
        { 31038, kAny, ItemList },
        { 31039, kAny, KitPacked },
        { 31040, kAny, [](const Notice&) {} },
        { 31042, kAny, EndRestriction },
        { 31044, kAny, GeneralNotice },
        { 31045, kAny, TellAccount },
    };

    // Tries the actions, then the fixed texts, then the filled ones, and stops at the first match.
    // True means that the code is known, not that anything was shown: an action may have given up,
    // or a text may be empty.
    bool Operate(const Notice& notice)
    {
        for (const Action& action : kActions)
            if (action.code == notice.code && (action.value == notice.Value(1) || action.value == kAny))
            {
                action.run(notice);
                return true;
            }
        if (const FixedText* const text = FindFixedText(notice))
        {
            // An empty text has a negative table. The code still counts as known, and its sound is
            // still played by the caller.
            if (text->text.table >= 0)
                ShowLine(text->text, text->colour);
            return true;
        }
        const auto filled = std::ranges::find(kFilledTexts, notice.code, &FilledText::code);
        if (filled == std::end(kFilledTexts))
            return false;
        ShowFilled(*filled, notice);
        return true;
    }

    // Gives the sound by code alone, whatever Operate has shown; 0 means none. The exceptions must
    // come before the ranges, since 1023 and 31040 would otherwise sound twice or without need.
    int16_t SoundOf(int32_t code)
    {
        switch (code)
        {
            case 113:
            case 115: return 170;
            case 1023: // when the member is known
            case 31040: return 0;
            case 31044: return 26;
            // Below 1000 and from 50000 up there is silence, 1000 to 30000 gives 3, and from 31000
            // it is 4. So 1036 gives 3, 31041 gives 4, and 30001, which lies between the ranges,
            // gives 0.
            default: return code < 1000 || code >= 50'000 ? 0 : code <= 30'000 ? 3 : code >= 31'000 ? 4 : 0;
        }
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NOTIFY)
{
    constexpr int32_t firstNamed = 50'000;
    const Notice notice(msg);
    if (msg.BodySize() < sizeof notice.code)
        return;
    // The same wording that ShowFilled uses for a text it cannot fill.
    const std::u16string unknown = Format(u"notify msg : %d", notice.code);
    // Unknown codes from 50000 up go to the chat like their known neighbours. Lower ones are
    // logged and shown in a box.
    if (!Operate(notice))
    {
        if (notice.code >= firstNamed)
            AddNews(unknown, 7);
        else
        {
            LogOddNews("notice", notice.code);
            ShowNotice(kNoticeTitle, unknown); // a newer server's news is not lost
        }
    }
    // Runs for unknown codes too, so the box for an unlisted 31050 comes with sound 4.
    if (const int16_t sound = SoundOf(notice.code))
        QueueEffectSound(sound);
}
