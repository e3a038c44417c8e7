/*
 * Stores the letters of two post boxes in slots and prepares the address of the next letter to be
 * written. A letter coming in is copied to a free slot, its texts are resolved and its summary is
 * built from them; adding, removing and clearing each mark the box as changed. The functions at
 * the end fill the shared preset with name, server and amount.
 */
#include "game/community/cltPostOfficeStore.h"

#include "base/NamedText.h"
#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/housing/CFHousePostBoxDlg.h"
#include "game/char/HomeServers.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/LineColour.h"
#include "game/common/Texts.h"
#include "present/cltTextMotion.h"

#include <algorithm>
#include <string_view>

// An id of 0 marks an empty slot, so no letter can be looked up or removed under it.
static constexpr int32_t kFree = 0;

PostLetter* cltPostOfficeStore::FindPostLetter(int32_t id, int32_t box)
{
    // Box 1 is the second one; every other number means the first.
    auto& letters = boxes[box == 1];
    const auto letter = std::ranges::find(letters, id, &PostLetter::id);
    // Without the test for kFree, a search for 0 would return an empty slot as if it were a
    // letter.
    return id != kFree && letter != letters.end() ? &*letter : nullptr; // also one that nobody has signed
}

cltItem* cltPostOfficeStore::FindMailItem(int32_t id, int32_t box)
{
    PostLetter* const letter = FindPostLetter(id, box);
    return letter && !letter->item.IsEmpty() ? &letter->item : nullptr;
}

// "*" and a reference: the text in the player's own language. Players write "*" for themselves, too.
template <size_t N>
static void ResolveLetterText(TextField<N>& text)
{
    // Works on a copy, because the field itself may be overwritten at the end.
    const std::u16string source(text);
    if (source.size() < 3 || source[0] != u'*')
        return;
    char16_t resolved[N] = {};
    if (source[1] == u']')
        ResolveTextRef(resolved, N, source.c_str() + 1);
    else
        ResolveEncodedText(source.c_str() + 1, resolved, N);
    // If the resolver returns what follows the star unchanged, it was no reference but something a
    // player typed. The text then keeps its star.
    if (std::u16string_view(source).substr(1) != resolved)
        text = resolved;
}

// An item comes before money, and money before the message. A letter with both item and money
// names both; one that has neither quotes the message, unless that begins with the system sign,
// which gives an empty summary.
static std::u16string MakeSummary(const PostLetter& letter)
{
    constexpr int32_t kItem = 573, kItemAndMoney = 1811, kMoney = 229, kMessage = 574, kMore = 814;
    constexpr char16_t kSystemMessage = u'\u2F30';
    char16_t summary[64];
    if (const std::u16string name = letter.item.GetFullName(); !name.empty())
    {
        if (letter.money > 0)
            FormatNamedText(summary, GetText_Interface(kItemAndMoney), u"itemname", name.c_str(), u"$itemnum",
                letter.item.count, u"recvmoney", GroupedNumber(letter.money).c_str());
        else
            FormatNamedText(
                summary, GetText_Interface(kItem), u"itemname", name.c_str(), u"$itemnum", letter.item.count);
        return summary;
    }
    if (letter.money > 0)
        return GroupedNumber(letter.money, GetText_Interface(kMoney));
    return std::u16string_view(letter.message).starts_with(kSystemMessage)
               ? std::u16string()
               : Format(GetText_Interface(kMessage), letter.message, GetText_Interface(kMore));
}

std::u16string ShownSender(const PostLetter& letter)
{
    constexpr int32_t kAddition = 1950;
    const bool hasAddition = letter.kind == u'#' || letter.kind == u'$';
    return std::u16string(letter.sender) + (hasAddition ? GetText_Notify(kAddition) : u"");
}

void cltPostOfficeStore::AddPostLetter(const PostLetter& record, int32_t box)
{
    auto& letters = boxes[box == 1];
    // Finds the first empty slot by its id of 0. If the box is full, it stays as it is and is not
    // marked as changed.
    const auto letter = std::ranges::find(letters, kFree, &PostLetter::id);
    if (letter == letters.end())
        return;
    *letter = record;
    ResolveLetterText(letter->sender);
    ResolveLetterText(letter->message);
    // Must follow the two lines above, since the summary may quote the message and would otherwise
    // show the raw reference.
    letter->summary = MakeSummary(*letter);
    changed[box == 1] = true;
}

void cltPostOfficeStore::RemovePostLetter(int32_t id, int32_t box)
{
    auto& letters = boxes[box == 1];
    const auto letter = std::ranges::find(letters, id, &PostLetter::id);
    if (id == kFree || letter == letters.end())
        return;
    *letter = {};
    changed[box == 1] = true;
}

void cltPostOfficeStore::ClearPostBox(int32_t box)
{
    boxes[box == 1] = {};
    changed[box == 1] = true;
}

// --- The next letter -------------------------------------------------------------------------------------------------

void OpenPostOfficeSendTo(std::u16string_view name, int32_t server)
{
    constexpr int32_t kToOneself = 228;
    const cltCharClient* const own = FindOwnChar();
    const bool isElsewhere = IsOtherServer(server);
    // Writing to oneself is refused with a line on the screen, and the preset stays untouched. The
    // same name on another server is somebody else and passes.
    if (own && std::u16string_view(own->GetName()) == name && !isElsewhere)
    {
        pclClient->GetTextMotion().SetLineforText(GetText_Structure(kToOneself), kLineWhite);
        return;
    }
    PostPreset& preset = pclClient->GetPostOffice().GetPreset();
    const bool meets = pclClient->HasServerAttribute(kServerSeveralServers);
    preset.name = isElsewhere && !meets ? u"" : name; // he cannot be written to, only a namesake who lives here
    preset.changed = true;
    const bool knowsServers = pclClient->GetDialog<CFPostOfficeBaseDlg>() && meets;
    // Server 0 stands for the player's own and is replaced by its number, but only when the dialog
    // exists and several servers are in use. Otherwise the preset carries 0.
    preset.server = !knowsServers ? 0 : server ? server : pclClient->GetOwnServer(); // else he lives here
}

bool OpenPostOfficeSendToAmount(std::u16string_view name, int32_t amount, int32_t server)
{
    // The dialog has to be opened before the call below, which sets the server only if it finds
    // the dialog.
    const bool isOpen = pclClient->GetOrOpenDialog<CFPostOfficeBaseDlg>(); // it knows the servers
    OpenPostOfficeSendTo(name, server);
    // An amount of 0 or less leaves the one in the preset as it was.
    if (amount > 0)
        pclClient->GetPostOffice().GetPreset().amount = amount;
    return isOpen;
}
