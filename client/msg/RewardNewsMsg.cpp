// What players got, and from whom: told as a line, in the chat or in a window.
#include "base/Strings.h"
#include "client/msg/ClientMsgMap.h"
#include "game/PlayerNews.h"
#include "game/char/cltLetterUnit.h"
#include "game/char/cltMessage.h"
#include "game/cltClientConfig.h"
#include "net/GameRequest.h"
#include "net/records/RewardNews.h"

// Turns news of rewards into text for the player: a notice, a line, a chat message or a letter.
// The handlers keep no state between them, and without a readable body they show nothing. A name
// that cannot be found also matters: it silences the boss message, but only shortens the one about
// fame.
ON_GAMEMSG(GAMEMSG_RESPONSE_USERLEVELUP)
{
    if (const auto news = msg.Body<PupilLevel>())
        ShowNotice(MessageBoxText(183), MessageBoxText(182).With(u"user", news->pupil, u"level",
                                            Format(u"%d", news->level), u"mentor", news->mentor));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_MENTOREWARD)
{
    if (const auto reward = msg.Body<MentorGain>())
        AddNews(NotifyText(245).With(u"name", reward->pupil, u"$level", reward->level, u"$point", reward->points));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FAMELEVELREWARD)
{
    constexpr int16_t fanfare = 247;
    const auto reward = msg.Body<FameReward>();
    // Besides a readable body this needs a player who is in the game and has not turned such
    // notices off in his settings.
    if (!reward || !IsGameEntered() || GetClientConfig().jewelItemNotifyReject)
        return;
    std::u16string text = NotifyText(167).With(u"user", reward->person, u"exp", Format(u"%d", reward->experience));
    // The bytes of the message are taken as an item, which compiles only while both have the same
    // size. Without a name the text goes out with the experience alone.
    if (const std::u16string item = FullName(std::bit_cast<cltItem>(reward->item)); !item.empty())
        text += u" " + item;
    ShowNotice(InterfaceText(476), text);
    QueueEffectSound(fanfare);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GMGIVEMONEY)
{
    if (const auto gift = msg.Body<MasterGift>())
        ShowNotice(MessageBoxText(188),
            MessageBoxText(189).With(u"user", gift->person, u"$money", Format(u"%d", gift->money)));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BOSSAPPEAR)
{
    struct Boss
    {
        // The second half keeps time at offset 4; it must stay although nobody reads it.
        int16_t kind, unused;
        int32_t time;
    };
    constexpr uint32_t grey = 0xDCDCDC;
    const auto boss = msg.Body<Boss>();
    const std::u16string name = boss ? KindName(boss->kind) : u"";
    // An empty name also stands for a missing body, so boss can be used inside.
    if (!name.empty())
        GetMessage().SetMsg(
            MessageBoxText(199).With(u"name", name, u"lefttime", Format(u"%d", boss->time)).c_str(), 0, grey);
}

// Languages call the place of the value's name as they like; where there is none, it stands in front.
static std::u16string DescribeChange(const char16_t* name, int32_t change)
{
    constexpr std::u16string_view amount = u"strength";
    const TextId text = NotifyText(936);
    // Names between # signs land at the odd places: "#stat# by #strength#" splits into "", "stat",
    // " by ", "strength" and "". The loop finds "stat", which is not the amount, and puts the name
    // there.
    const auto parts = Split(text.Get(), u"#");
    // The bound asks for a part after the name, so a # without its closing partner is not taken
    // for a place.
    for (size_t i = 1; i + 1 < parts.size(); i += 2)
        if (parts[i] != amount)
            return text.With(parts[i], name, amount, change);
    return name + (u" " + text.With(amount, change));
}

// The map makes the squad stronger or weaker.
ON_GAMEMSG(GAMEMSG_RESPONSE_MAPBUFF_DAMAGE)
{
    static constexpr int32_t names[] = { 689, 690, 1626, 691, 692, 1627, 693 };
    const auto changes = msg.Body<std::array<int32_t, std::size(names)>>();
    // The body holds one number for each text, in the same order; a change of 0 is not told.
    for (size_t i = 0; changes && i < std::size(names); ++i)
        if ((*changes)[i])
            ShowLine(DescribeChange(InterfaceText(names[i]).Get(), (*changes)[i]));
}

// Whoever answered another's question hears what that was worth.
ON_GAMEMSG(GAMEMSG_RESPONSE_VALUATIONHELPMSG)
{
    constexpr int16_t done = 4;
    const auto reward = msg.Body<HelpReward>();
    if (!reward)
        return;
    // An answer that was not valued ends here, without the sound.
    if (!reward->valued)
        return ShowLine(NotifyText(600));
    const bool experience = reward->experience > 0, money = reward->money > 0, item = reward->item > 0;
    static constexpr int32_t texts[2][2][2] = { { { 0, 599 }, { 593, 598 } }, { { 596, 597 }, { 594, 595 } } };
    // The three flags serve as indices 0 or 1. Experience and an item without money give
    // texts[1][0][1], which is 597; an item alone gives 599. With no reward at all the text is 0,
    // so only the sound is heard.
    const int32_t text = texts[experience][money][item];
    QueueEffectSound(done);
    if (text)
        AddNews(NotifyText(text).With(u"name", reward->helper, u"$exp", reward->experience, u"$money", reward->money,
            u"item", ItemName({ reward->item }), u"$itemnum", reward->count));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_COUPONADD)
{
    constexpr uint8_t added = 1;
    const auto result = msg.Body<uint8_t>();
    if (!result)
        return;
    const std::u16string coupon(FieldText(msg.Records<char16_t>(2, 128)));
    // Any result other than 1 shows text 1969, which does not get the coupon's name.
    ShowLine(*result == added ? NotifyText(1965).With(u"name", coupon) : std::u16string(NotifyText(1969).Get()));
}

// Who has brought somebody here, and whom: a letter tells of the thanks.
ON_GAMEMSG(GAMEMSG_RESPONSE_RECOMMENDREWARD)
{
    struct Thanks
    {
        // Not used below, but it keeps the two names at their places in the body.
        PersonId personId;
        TextField<24> recommended, recommender;
    };
    constexpr int16_t aboutThanks = 15;
    const auto thanks = msg.Body<Thanks>();
    if (!thanks)
        return;
    cltLetterUnit letter;
    letter.SetKind(aboutThanks);
    letter.PutText(8, std::u16string(thanks->recommended).c_str());
    // The first name starts at 8 and has room for 24 characters of two bytes each, 48 in all, so
    // the second starts at 56.
    letter.PutText(56, std::u16string(thanks->recommender).c_str());
    // The letter is a local, so its address is good only during this call.
    AddLetter(&letter);
}

// A letter with a new name was used: the server wants the name back.
ON_GAMEMSG(GAMEMSG_RESPONSE_CHANGENAMELETTER)
{
    // An empty name is not sent back; any other goes out just as it came.
    if (const auto name = msg.Body<TextField<24>>(); name && !name->empty())
        SendMsg(cltMsg(GAMEMSG_REQUEST_CHANGENAMELETTER, *name));
}
