/*
 * Hashes quest text keys and remembers in one shared map, under each key's hash, the hash of its
 * word in the player's language.
 */
#include "game/quest/QuestKeywords.h"

#include "base/NTextManager.h"
#include "base/Strings.h"
#include "core/Case.h"
#include "core/Idle.h"
#include "platform/Prompt.h"

#include <string>
#include <unordered_map>

struct QuestKeyword
{
    std::u16string key;
    Idle<int32_t> word; // the hash of the word in the player's language, in lower case; 0: none
};
static std::unordered_map<int32_t, QuestKeyword> keywords;

int32_t HashQuestText(std::u16string_view text)
{
    // Low byte first and sign-extended: a byte of 0x80 or more also sets the upper 24 bits, and
    // stored hashes depend on that.
    const auto byteAt = [&](size_t i) { return uint32_t(int32_t(int8_t(text[i / 2] >> i % 2 * 8))); };
    const size_t length = text.size() * 2;
    uint32_t hash = uint32_t(length) + (length > 5 ? byteAt(4) : 0);
    for (size_t i = 0; i < length; i++)
        hash = hash << 5 ^ uint32_t(int32_t(hash) >> 27) ^ byteAt(i);
    return int32_t(hash);
}

int32_t RegisterQuestTextHash(const char16_t* key, const NTextManager& texts)
{
    const int32_t hash = key && *key ? HashQuestText(key) : 0;
    if (hash == 0)
        return 0;
    QuestKeyword& keyword = keywords[hash];
    // A key seen before keeps its word; a different key with the same hash is reported and then
    // takes over the entry.
    if (keyword.key == key)
        return hash;
    if (!keyword.key.empty())
        platform::ShowPrompt(u"ERROR", u"퀘스트 해쉬값 겹침!");
    constexpr size_t longest = 63;
    const char16_t* const word = texts.FindText(key);
    keyword = { key, word ? HashQuestText(LowerCase(Left(word, longest))) : 0 };
    return hash;
}
