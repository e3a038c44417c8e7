/*
 * Reads an XML file of error texts into one map for each language slot and finds a text by slot
 * and code. Load fills the maps and Find only looks; an unknown slot or code gives null.
 */
#include "game/common/cltErrorMessageTable.h"

#include "core/Case.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "platform/File.h"

#include <tinyxml.h>

// The root's children are the languages, in order, whatever they are called; only those that say so are read.
bool cltErrorMessageTable::Load(const char16_t* path)
{
    constexpr size_t longest = 511;
    const auto isNamed = [](const TiXmlElement& element, std::u16string_view name)
    { return EqualNoCase(std::u16string_view(ToUtf16(element.ValueStr())), name); };

    // A file that cannot be read becomes empty text, which yields no root and so ends in the same
    // warning as a wrong format.
    const std::string text = platform::ReadFile(path).value_or(std::string());
    TiXmlDocument document;
    document.Parse(text.c_str(), nullptr, TIXML_ENCODING_UTF8);
    const TiXmlElement* const root = document.Error() ? nullptr : document.RootElement();
    if (!root || root->ValueStr() != "Messages")
    {
        LogWarning("Message 포맷이 아닙니다: %s", ToUtf8(path));
        return false;
    }
    // Every child node uses up a slot, even an XML comment: Language, comment, Language fill slots
    // 0 and 2.
    size_t language = 0;
    for (const TiXmlNode* child = root->FirstChild(); child && language < languages.size();
         child = child->NextSibling(), language++)
    {
        const TiXmlElement* const block = child->ToElement();
        if (!block || !isNamed(*block, u"Language"))
            continue;
        // try_emplace keeps the first text of a repeated code. An error without text is stored as
        // an empty one, so Find gives a pointer to it and not null.
        for (const TiXmlElement* error = block->FirstChildElement(); error; error = error->NextSiblingElement())
            if (int code = 0; isNamed(*error, u"Error") && error->QueryIntAttribute("code", &code) == TIXML_SUCCESS)
                languages[language].try_emplace(
                    code, ToUtf16(error->GetText() ? error->GetText() : "").substr(0, longest));
    }
    return true;
}

const char16_t* cltErrorMessageTable::Find(int32_t slot, int32_t code) const
{
    if (slot < 0 || slot >= kLanguages)
        return nullptr;
    const auto found = languages[size_t(slot)].find(code);
    return found == languages[size_t(slot)].end() ? nullptr : found->second.c_str();
}
