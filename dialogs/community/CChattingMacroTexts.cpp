/*
 * Loads twelve macro lines from a file once, keeps them in memory and writes them back on request.
 * The first Get builds the single object, and its constructor reads the file, so later calls see
 * edits made through SetText even before Save. Insert passes one line to the focused edit box.
 */
#include "dialogs/community/CChattingMacroTexts.h"

#include "platform/File.h"
#include "platform/TextCoding.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIEditBox.h"

static constexpr char16_t kFile[] = u"Config/ChattingMacro.dat";
static constexpr std::u16string_view kLineEnd = u"\r\r\n";

CChattingMacroTexts& CChattingMacroTexts::Get()
{
    static CChattingMacroTexts macros;
    return macros;
}

CChattingMacroTexts::CChattingMacroTexts()
{
    auto encoding = platform::TextEncoding::Utf16;
    const std::u16string all = platform::DecodeMarkedText(platform::ReadFile(kFile).value_or(std::string()), encoding);
    size_t at = 0;
    for (size_t slot = 0; slot < kSlots && at < all.size(); slot++)
    {
        // With no further line break, find gives npos and min turns it into the end of the text,
        // so a last line without a break is still read. For "ab\r\r\ncd" the slots become "ab" and
        // "cd".
        const size_t end = std::min(all.find(u'\n', at), all.size());
        std::u16string_view line = std::u16string_view(all).substr(at, end - at);
        // Cutting at the first carriage return drops both that kLineEnd writes.
        SetText(slot, line.substr(0, line.find(u'\r')));
        at = end + 1;
    }
}

bool CChattingMacroTexts::Save() const
{
    std::u16string all;
    // Empty slots are written too, because a line's position in the file is its slot number.
    for (const std::u16string& text : texts)
        all.append(text).append(kLineEnd);
    constexpr auto encoding = platform::TextEncoding::Utf16;
    return platform::MakeFolders(u"Config") &&
           platform::WriteFile(
               kFile, std::string(platform::EncodingMark(encoding)) + platform::EncodeText(all, encoding));
}

bool CChattingMacroTexts::Insert(size_t slot) const
{
    auto* const box = dynamic_cast<CDUIEditBox*>(CDUIDialog::GetFocusControl());
    // The slot test comes first, as it also guards the array access. Slots 8 to 11 are stored but
    // cannot be inserted.
    return slot < kUsed && !texts[slot].empty() && box && !box->IsReadOnly() &&
           box->InsertText(texts[slot].c_str(), false);
}
