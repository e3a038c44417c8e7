// What the chat's commands are called.
#include "demo/DemoPart.h"
#include "demo/TableText.h"

// One row comes from each entry, in the order of the array: "/p" with PARTYCHAT becomes the word,
// a tab and the key.
static bool WriteChatWords()
{
    // The loop takes the whole array, so a new word needs no more than its entry here.
    constexpr struct
    {
        std::u16string_view word, key;
    } commands[] = {
        { u"/say", u"NORMALCHAT" },
        { u"/p", u"PARTYCHAT" },
        { u"/g", u"GUILDCHAT" },
        { u"/n", u"NATIONCHAT" },
        { u"/land", u"CONTINENTCHAT" },
        { u"/shout", u"HEADCHAT" },
        { u"/w", u"PRIVATECHAT" },
        { u"/invite", u"PARTYINVITE" },
        { u"/leave", u"PARTYLEAVE" },
        { u"/guildinvite", u"GUILDINVITE" },
        { u"/friend", u"FRIENDADD" },
        { u"/unfriend", u"FRIENDDEL" },
    };
    std::u16string rows;
    for (const auto& command : commands)
        rows += Format(u"%s\t%s\r\n", command.word, command.key);
    return demo::SaveRows(u"LANG\\eng\\DUI\\Data\\ChatOrderInfo.ndt", u"word\tcommand", rows);
}
DEMO_PART(ChatWords, WriteChatWords);
