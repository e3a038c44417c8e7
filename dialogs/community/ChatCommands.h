// The commands that a player types into the chat. What they are called is language data; what they do stands here under
// fixed keys.
#pragma once

#include <string>
#include <string_view>
#include <vector>

struct cltChatRequest;

// What follows the command, word by word.
class CommandWords
{
public:
    explicit CommandWords(std::u16string_view text) : rest(text) {}

    std::u16string_view Rest() const { return rest; }
    std::u16string Next();     // empty at the end
    std::u16string NextName(); // where players of several servers meet, a name has two words
    int32_t NextNumber();      // 0 when it is none

private:
    std::u16string_view rest;
};

using ChatCommand = bool (*)(CommandWords& words, cltChatRequest& input); // false: said as chat

class ChatCommands
{
public:
    void Load();
    bool Run(cltChatRequest& input) const;

private:
    struct Entry
    {
        std::u16string word; // with its slash, in small letters
        ChatCommand run;
    };
    bool Add(std::u16string_view word, std::u16string_view key);

    std::vector<Entry> entries;
};
