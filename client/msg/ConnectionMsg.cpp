// The game server's first word, and its last ones: this account is in use elsewhere.
#include "base/NamedText.h"
#include "client/msg/ClientMsgMap.h"
#include "game/PlayerNews.h"
#include "game/common/Texts.h"
#include "game/common/cltUrlManager.h"
#include "net/records/GameEntry.h"
#include "platform/Prompt.h"
#include "platform/Settings.h"
#include "present/ClientNetwork.h"
#include "ui/MsgBoxInfo.h"

ON_GAMEMSG(GAMEMSG_RESPONSE_CLIENTCHARUNIQUE)
{
    const auto keys = msg.Body<ClientCharUnique>();
    if (!keys || !network)
        return;
    SetClientCharUnique(keys->charUnique);
    // The keys must be in the scrambler before the request at the end goes out, and gameReady is
    // set only after them, so that nobody who waits for it finds the connection without keys.
    network->Game().GetScrambler().SetKeys(keys->keyA, keys->keyB);
    network->gameReady = true;
    // An older client stops here: with version 100 against 105 the prompt appears and the login
    // key is not sent. An equal or newer one goes on.
    if (uint32_t(GetVersion()) < keys->version)
    {
        const std::u16string_view text = GetText_MessageBox(158);
        platform::ShowPrompt(GetText_MessageBox(157), Format(text, GetVersion(), keys->version));
        SetVersionMismatch(true);
        return;
    }
    WaitLoginKey request;
    std::copy(std::begin(session.loginKey), std::end(session.loginKey), request.sessionKey);
    SendMsg(cltMsg(kRequestWaitLoginKey, request));
}

static constexpr int16_t kAlarmSound = 12;

ON_GAMEMSG(GAMEMSG_RESPONSE_ANOTHERAUTH)
{
    struct AnotherAuth
    {
        TextField<64> address;
        uint16_t time[6]; // year to second
    };
    const auto body = msg.Body<AnotherAuth>();
    if (!body)
        return;
    QueueEffectSound(kAlarmSound);
    std::u16string address(body->address);
    // The edition's own address would tell the player little, so a text takes its place; any other
    // address is shown as it came.
    if (address == platform::EditionText(u"FrontAddress")) // the service itself
        address = GetText_MessageBox(168);
    char16_t text[512];
    FormatNamedText(text, GetText_MessageBox(169), u"address", address.c_str(), u"$year", body->time[0], u"$month",
        body->time[1], u"$day", body->time[2], u"$hour", body->time[3], u"$min", body->time[4], u"$sec", body->time[5]);
    ShowNotifyMsg(GetText_MessageBox(170), text);
    SetSignedInElsewhere(true);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_ANOTHERAUTH_COMMUNITY)
{
    // Three message types share this handler, and the type picks the text: 1008 for BEFORE, 1009
    // for AFTER, 987 for the plain one.
    int32_t text = 987;
    if (msg.GetType() == GAMEMSG_RESPONSE_ANOTHERAUTH_COMMUNITYBEFORE)
        text = 1008;
    else if (msg.GetType() == GAMEMSG_RESPONSE_ANOTHERAUTH_COMMUNITYAFTER)
        text = 1009;
    QueueEffectSound(kAlarmSound);
    ShowNotifyMsg(GetText_MessageBox(988), GetText_MessageBox(text));
    // AFTER sounds the alarm and shows its text like the others, but does not mark the account as
    // signed in elsewhere.
    if (text != 1009)
        SetSignedInElsewhere(true);
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_ANOTHERAUTH_COMMUNITYBEFORE, GAMEMSG_RESPONSE_ANOTHERAUTH_COMMUNITY);
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_ANOTHERAUTH_COMMUNITYAFTER, GAMEMSG_RESPONSE_ANOTHERAUTH_COMMUNITY);

// A page of the publisher that knows the player by a key. It comes unasked, so he decides whether it opens.
ON_GAMEMSG(GAMEMSG_RESPONSE_BRIDGEKEY)
{
    const auto page = msg.Body<int32_t>();
    // The key stands behind the page number, in up to 256 characters. sizeof does not evaluate its
    // operand, so this line does not touch page even when the message has no body.
    const std::u16string key = FieldText(msg.Records<char16_t>(sizeof *page, 256));
    // Set before the page is checked, so the key is stored even when no page can be offered.
    SetWebAuthString(key.c_str());
    const char16_t* const address = page ? GetUrlManager().GetLink(*page) : nullptr;
    if (!address || !*address || key.empty())
        return;
    // The question shows the address without its parameters: "page?id=1" is shown as "page".
    // Without a question mark the whole address remains, as substr then runs to the end.
    const std::u16string_view whole = address;
    AskPlayer(InterfaceText(4139), std::u16string(whole.substr(0, whole.find(u'?'))),
        [page = *page] { pclClient->OpenWebPageById(page); });
}
