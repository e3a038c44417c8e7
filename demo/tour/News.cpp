// What the server tells the player by itself: of others, of prizes, of battles far away. He reads each with its names
// and numbers. The bodies are written by their places, as another server would.
#include "demo/server/Peer.h"
#include "demo/tour/People.h"
#include "demo/tour/Proofreader.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "demo/world/MapWays.h"
#include "demo/world/Packs.h"
#include "demo/world/Wardrobe.h"
#include "dialogs/community/CFCelebrateMsgDlg.h"
#include "dialogs/event/CFHotTimeEventDlg.h"
#include "dialogs/event/FEventContentsAlarmDlg.h"
#include "dialogs/mercenary/CFCongratulationMaxLevelDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "dialogs/starstone/FStarStoneCelebrateMsg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "net/GameMsg.h"

#include <cstring>

using namespace demo;

namespace
{
    // The body of one message, laid out by hand. The vector starts with all its bytes at zero and
    // keeps its size, so a place that no call fills is sent as zero. Each call gives the body
    // back, so that a row of the tables can fill it in one expression.
    class Body
    {
    public:
        explicit Body(size_t size) : bytes(size) {}
        Body& Byte(size_t at, uint8_t value) { return Put(at, value); }
        Body& Short(size_t at, int16_t value) { return Put(at, value); }
        Body& Number(size_t at, int32_t value) { return Put(at, value); }
        Body& Large(size_t at, int64_t value) { return Put(at, value); }
        // Writes two bytes a letter and no end mark: the zeros behind it end the text, so a field
        // needs room for one letter more. "Alrun" at 0 fills bytes 0 to 9, and the next name in
        // that body begins at 48.
        Body& Text(size_t at, std::u16string_view text)
        {
            for (const char16_t letter : text)
            {
                Put(at, letter);
                at += sizeof letter;
            }
            return *this;
        }

        // A view into the vector, not a copy: good only as long as this body lives.
        std::span<const std::byte> GetBytes() const { return bytes; }

    private:
        // The type of the value decides how many bytes are written, which is why the public calls
        // each fix one. The place and that size together must stay within the body, as nothing
        // here lets it grow. Copying bytes also allows places that aren't aligned for their type.
        template <class T>
        Body& Put(size_t at, T value)
        {
            std::memcpy(std::span(bytes).subspan(at, sizeof value).data(), &value, sizeof value);
            return *this;
        }
        std::vector<std::byte> bytes;
    };

    // One message and the proof that it was understood. The words are a view, so they must outlive
    // the list; the tables below give literals, which do.
    struct News
    {
        uint16_t type;
        Body body;
        std::u16string_view words; // that he reads, and that stand nowhere else
    };
}

// Takes the player's own number because the battle bonus names its receiver by it. Two rows share
// the fast hunt's type and differ in byte 8, so that both ways of telling it are seen; their sums,
// 5342 and 5343, differ too, lest the words of one be taken for the other's.
static std::vector<News> OfBattles(int32_t self)
{
    constexpr int32_t somebody = 777;
    // The words are what the client makes of the number, not always its bare digits: 7341 is
    // awaited as "7,341", but 8341 without a comma.
    return {
        { GAMEMSG_RESPONSE_BATTLEBONUS, Body(12).Number(0, 221).Number(4, self).Number(8, 7341), u"7,341" },
        { GAMEMSG_RESPONSE_CHANGEPOSRESULT, Body(97).Text(0, u"Alrun").Text(48, u"Bero"), u"Alrun" },
        { GAMEMSG_RESPONSE_SYNCOPERESULT, Body(48).Text(0, u"Cuno"), u"Cuno" },
        { GAMEMSG_RESPONSE_SPECIALDROPBUFFINFO, Body(8).Number(0, 8341).Number(4, 17), u"17% more for 8341" },
        { GAMEMSG_RESPONSE_GUILDMEMBERPK, Body(104).Number(4, somebody).Text(8, u"Dorit").Text(56, u"Edda"), u"Edda" },
        { GAMEMSG_RESPONSE_BOSSKILLRATE, Body(14).Number(0, kBarrowKingKind).Byte(4, 1).Byte(5, 43), u"43 %" },
        { GAMEMSG_RESPONSE_BOSSAPPEAR, Body(8).Short(0, kBarrowKingKind).Number(4, 6341), u"6341" },
        { GAMEMSG_RESPONSE_FIGHTRESULT, Body(4).Number(0, 1541), u"1541" },
        { GAMEMSG_RESPONSE_FASTHUNTREWARDRECEIVED, Body(9).Large(0, 5342).Byte(8, 1), u"5342" },
        { GAMEMSG_RESPONSE_FASTHUNTREWARDRECEIVED, Body(9).Large(0, 5343), u"5343" },
        { GAMEMSG_RESPONSE_DEFEATPENALTYINFO, Body(24).Short(0, 2).Large(8, 942), u"942" },
        { GAMEMSG_RESPONSE_MAPBUFF_DAMAGE, Body(28).Number(0, 37).Number(24, -38), u"37 %" },
        { GAMEMSG_RESPONSE_GFCHAT, Body(50).Text(2, u"Falk"), u"Falk" },
    };
}

// A type stands here more than once where a field chooses the sentence. The secret chat's answer
// comes with -1, 0 and 1, each with another name. For a new guild byte 0 decides what is looked
// for: with 0 the guild's name at 42, with 1 the person's at 2.
static std::vector<News> OfOthers()
{
    // Where a body has no name to look for, a piece of the sentence itself must do: the last row
    // sends four zero bytes and awaits "left the quiz".
    return {
        { GAMEMSG_RESPONSE_AUCTION_EVENTLASTTENDER, Body(72).Text(0, u"Gesa").Byte(48, 3).Short(52, 102).Short(56, 1),
            u"Gesa" },
        { GAMEMSG_RESPONSE_BIRTHDAYCOMMUNITYCONFIRM, Body(48).Text(0, u"Hanno"), u"Hanno" },
        { GAMEMSG_RESPONSE_RETURNUSERHELLO, Body(52).Text(4, u"Ilka"), u"Ilka" },
        { GAMEMSG_RESPONSE_SPEAKERADDDATA, Body(164).Number(0, 778).Text(4, u"Jorg").Text(52, u"Fresh eels!"),
            u"Fresh eels" },
        { GAMEMSG_RESPONSE_EVENTCONTENTS_ALARM, Body(56).Text(0, u"Kuno").Number(48, 1).Number(52, 6), u"Kuno" },
        { GAMEMSG_RESPONSE_CREATENATION, Body(96).Byte(0, 4).Text(2, u"Eel Guild").Text(42, u"Lenia"), u"Lenia" },
        { GAMEMSG_RESPONSE_ADDGUILD, Body(84).Text(2, u"Lenia").Text(42, u"Malte's"), u"Malte's" },
        { GAMEMSG_RESPONSE_ADDGUILD, Body(84).Byte(0, 1).Text(2, u"Nelia").Text(42, u"Malte's"), u"Nelia" },
        { GAMEMSG_RESPONSE_REMOVEGUILD, Body(84).Text(42, u"Onno's"), u"Onno's" },
        { GAMEMSG_RESPONSE_NATION_LEVELUP, Body(4).Number(0, 3341), u"3,341" },
        { GAMEMSG_RESPONSE_PARTY_INVITEREJECT, Body(48).Text(0, u"Pelle"), u"Pelle" },
        { GAMEMSG_RESPONSE_SECRETCHATRESULT, Body(50).Short(0, -1).Text(2, u"Quirin"), u"Quirin" },
        { GAMEMSG_RESPONSE_SECRETCHATRESULT, Body(50).Short(0, 0).Text(2, u"Runa"), u"Runa" },
        { GAMEMSG_RESPONSE_SECRETCHATRESULT, Body(50).Short(0, 1).Text(2, u"Sven"), u"Sven" },
        { GAMEMSG_RESPONSE_USERLEVELUP, Body(98).Text(0, u"Thea").Text(48, u"Ubbo").Short(96, 41), u"Thea" },
        { GAMEMSG_RESPONSE_MENTOREWARD, Body(104).Text(0, u"Vroni").Short(96, 42).Number(100, 5), u"Vroni" },
        { GAMEMSG_RESPONSE_FAMELEVELREWARD, Body(60).Text(0, u"Wiebe").Short(48, 43).Number(56, 221), u"Wiebe" },
        { GAMEMSG_RESPONSE_INVITEUSER, Body(104).Text(48, u"Yorick").Short(96, 1).Number(100, 2), u"Yorick" },
        { GAMEMSG_RESPONSE_CONGRATULATIONMAXLEVEL, Body(54).Number(0, 779).Text(4, u"Frauke").Short(52, 200),
            u"Frauke" },
        { GAMEMSG_RESPONSE_STARSTONE_RARE_COMPOSITION, Body(56).Text(4, u"Gerrit").Number(52, 102), u"Gerrit" },
        { GAMEMSG_RESPONSE_VILLAGENPCLOST, Body(46).Text(0, u"Hedda's").Number(40, 2).Short(44, kAshgrove),
            u"Hedda's" },
        { GAMEMSG_RESPONSE_VILLAGENPCPERSUE,
            Body(62).Text(0, u"Imke").Short(48, 31).Short(52, kAshgrove).Number(56, 3).Short(60, 1), u"Imke" },
        { GAMEMSG_RESPONSE_VILLAGENPCPERSUE, Body(62).Text(0, u"Jannes").Short(48, 31).Short(52, kAshgrove),
            u"Jannes" },
        { GAMEMSG_RESPONSE_INVITENATION, Body(140).Byte(0, 1).Text(100, u"Karla's"), u"Karla's" },
        { GAMEMSG_RESPONSE_ACCOUNTINFO,
            Body(272).Text(0, u"lasse77").Text(128, u"Lasse").Text(176, u"Mika").Text(224, u"Nils"), u"lasse77" },
        { GAMEMSG_RESPONSE_COMBAT_OBSERVER, Body(98).Text(0, u"Ocke").Text(48, u"Paula").Short(96, 5), u"Paula" },
        { GAMEMSG_RESPONSE_FORCEOUTUSER, Body(4), u"left the quiz" },
    };
}

// Some of the awaited words are worked out by the client and are sent in no field. The market's
// row gives a count of 3 and a price of 447, and he must read 3 * 447 = 1341. The opening time is
// sent as 19 and 5 and must be read as "19:05", with the minute filled up to two digits.
static std::vector<News> OfHimself(int32_t self)
{
    // The found map and the title carry his own number in front. The last four rows are one type:
    // first with all its rewards filled in, then with those at 52, at 56, and at 60 with 64 each
    // alone, so that each part is also told without the others.
    return {
        { GAMEMSG_RESPONSE_GNGWCAPPLYNUM, Body(4).Number(0, 9341), u"9341" },
        { GAMEMSG_RESPONSE_CORPS_SOLSET_REMOVEITEM, Body(4).Number(0, kBarrowKingKind), u"takes The barrow" },
        { GAMEMSG_RESPONSE_DAV_OPENTIMENOTICE, Body(16).Number(0, 19).Number(4, 5).Number(8, 22).Number(12, 7),
            u"19:05" },
        { GAMEMSG_RESPONSE_EVENTMAP_NOTICECLOSE, Body(4).Number(0, 6342), u"6342" },
        { GAMEMSG_RESPONSE_TREASUREMSG,
            Body(24).Short(4, kVillageMapNumber).Short(6, 231).Short(8, 177).Large(16, 7'320), u"231, 177" },
        { GAMEMSG_RESPONSE_ANALYSIS_ITEMEXP, Body(16).Large(8, 4341), u"4,341" },
        { GAMEMSG_RESPONSE_FINDMAPINFOONE, Body(8).Number(0, self).Short(4, kMillbrookMap).Byte(6, 1),
            u"found Millbrook" },
        { GAMEMSG_RESPONSE_TITLEITEMINFOONE, Body(9).Number(0, self).Number(4, kLanternTitleNumber).Byte(8, 1),
            u"Bearer of Lanterns" },
        { GAMEMSG_RESPONSE_SKILLMASTERREPAIRCOMPLETE,
            Body(18).Number(4, 102).Number(8, 221).Number(12, 3).Short(16, 2341), u"2,341" },
        { GAMEMSG_RESPONSE_NOTIFYCLIENTABOUTCITYHALLSTATE, Body(6).Number(0, kMillbrook).Byte(4, 1).Byte(5, 1),
            u"is attacked!" },
        { GAMEMSG_RESPONSE_HOTTIMEEVENT_REWARD, Body(4).Number(0, 102), u"You get" },
        { GAMEMSG_RESPONSE_MARKETSELLINFO, Body(16).Number(0, 221).Number(4, 3).Number(8, 447), u"1341" },
        { GAMEMSG_RESPONSE_NPCSELLBUYITEM_AUTO, Body(8).Short(0, 102), u"bought" },
        { GAMEMSG_RESPONSE_RECOMMENDMYREWARDEXP, Body(8).Large(0, 841), u"841" },
        { GAMEMSG_RESPONSE_QUESTBUNUSEXP, Body(8).Large(0, 742), u"742" },
        { GAMEMSG_RESPONSE_RAIDGROUPGIVEMONEY, Body(56).Text(0, u"Zora").Large(48, 643), u"Zora" },
        { GAMEMSG_RESPONSE_GMGIVEMONEY, Body(56).Text(0, u"Arvid").Large(48, 644), u"Arvid" },
        { GAMEMSG_RESPONSE_VALUATIONHELPMSG,
            Body(68).Byte(0, 1).Text(2, u"Birte").Number(52, 31).Number(56, 32).Number(60, 221).Number(64, 2),
            u"Birte" },
        { GAMEMSG_RESPONSE_VALUATIONHELPMSG, Body(68).Byte(0, 1).Text(2, u"Claas").Number(52, 31), u"Claas" },
        { GAMEMSG_RESPONSE_VALUATIONHELPMSG, Body(68).Byte(0, 1).Text(2, u"Dagny").Number(56, 32), u"Dagny" },
        { GAMEMSG_RESPONSE_VALUATIONHELPMSG, Body(68).Byte(0, 1).Text(2, u"Eike").Number(60, 221).Number(64, 2),
            u"Eike" },
    };
}

// Closes each kind of notice without asking which one the last news opened, so Read needs no
// knowledge of what window belongs to what type. News that opens another kind of window needs its
// id in this list, or its words may still stand there during the next round.
static void CloseNotices()
{
    for (const WindowId notice :
        { CFMsgBoxDlg::kId, CFNotifyMsgDlg::kId, CFCelebrateMsgDlg::kId, FEventContentsAlarmDlg::kId,
            CFHotTimeEventDlg::kId, CFCongratulationMaxLevelDlg::kId, FStarStoneCelebrateMsg::kId })
        pclClient->CloseDialog(notice);
}

// The list comes by value, so it lives in the script's own frame: the loop's reference stays good
// over every wait, though the callers pass temporaries.
static Script Read(std::vector<News> all, const char* picture)
{
    for (const News& news : all)
    {
        LookFor(news.words);
        // Time for the search to come upon words that are already there. Without the check that
        // follows, an old text could pass for the news.
        co_await Wait(100);
        Expect(!IsRead(), "what he is to read stands nowhere before");
        // AskServer comes back only when the server is done, so the lambda may hold the news by
        // reference.
        AskServer(
            [&news](GamePeer& player)
            {
                const std::span<const std::byte> body = news.body.GetBytes();
                // The size goes into the message beside the bytes, so it is taken from the same
                // view. The message is a temporary that lasts until the end of this statement,
                // long enough for its bytes to be sent.
                player.SendBytes(cltMsg(news.type, int32_t(body.size()), body.data()).GetBytes());
            });
        // At most 30 looks, 100 ms apart, so about three seconds; it goes on as soon as the words
        // are read.
        for (int32_t patience = 30; patience > 0 && !IsRead(); patience--)
            co_await Wait(100);
        Expect(IsRead(), Format("news %d say \"%s\"", news.type, news.words).c_str());
        // Before the next round, whose first check wants a screen without its words.
        CloseNotices();
    }
    SavePicture(picture);
}

SCRIPT(news)
{
    co_await GoToVillage();
    co_await Wait(1'000);
    // Only after he has come to the village, since his character is used here without asking
    // whether there is one.
    const int32_t self = FindOwnChar()->GetCharUnique().value;
    co_await Read(OfBattles(self), "news-battles");
    co_await Read(OfOthers(), "news-others");
    co_await Read(OfHimself(self), "news-himself");
}
