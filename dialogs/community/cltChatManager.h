// What the player types into the chat: commands, and lines for a channel. One a frame leaves the queue.
#pragma once

#include "core/Lifetime.h"
#include "dialogs/community/ChatCommands.h"
#include "present/cltChatRequestQueue.h"

class cltChatManager : public cltChatRequestQueue
{
public:
    cltChatManager() { commands.Load(); }

    void ProcessInput(); // once a frame
    // At most once a second, unless it is forced, as a game master's, or has to go at once. False: not sent.
    bool SendChat(int16_t type, const char16_t* text, int32_t value, int32_t target, bool forced, bool atOnce = false);

private:
    static bool MaySpeak(int32_t type); // tells the player why not

    ChatCommands commands;
    int32_t target = 0;
    uint32_t lastSent = 0; // client clock; 0: nothing yet
    Lives ofHero{ LivesFor::Hero, target, lastSent, [this] { Clear(); } };
};
