/*
 * Turns the raw bytes of a letter into a title, a body text and perhaps a button. Set copies the
 * bytes over the object, and the rest reads fields from it by byte offset. MakeTitle and
 * MakeSpecialText first deal with the kinds whose choice needs code; the others go through two row
 * tables, searched by kind and one deciding field. FillText then puts the letter's fields into the
 * chosen text. A letter without a fitting row ends as an empty string, and so does one where a
 * needed name is not found.
 */
#include "game/char/cltLetterUnit.h"

#include "base/NamedText.h"
#include "base/Strings.h"
#include "core/Utf.h"
#include "dialogs/community/CFLetterDlg.h"
#include "game/OddNews.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltKindInfoSet.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "game/common/TextId.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/quest/DiaryTodoTable.h"
#include "game/town/cltVillageManager.h"
#include "present/cltItemHelpManager.h"
#include "ui/CDUIButton.h"

#include <algorithm>
#include <vector>

namespace
{
    enum Selector // the field that decides between the texts of a kind
    {
        // Reads no field: ReadSelector answers 0 for it, so such a row has to carry the value 0,
        // as TITLE gives it, or kOther. In the other names the number is the byte offset in the
        // letter, with Byte for one unsigned byte and Word for 32 signed bits.
        kAlways,
        kByte4,
        kByte8,
        kByte16,
        kWord4,
        kWord44,
        kWord52,
    };
    // Matches whatever the field holds. FindRow takes the first row that fits, so a kOther row has
    // to stand after the rows of its kind that name a value, or it hides them.
    constexpr int32_t kOther = INT32_MIN;

    struct Title
    {
        int16_t kind;
        Selector selector;
        int32_t value;
        int32_t text;
    };

    // Used as the index into buttons, so both must keep the same order: Recommend is 5 and picks {
    // 7, 5130 }.
    enum Button
    {
        None,
        Open,
        Result,
        Join,
        Reward,
        Recommend,
        Event,
        Skill,
    };
    // The action goes out as LetterAction::kind; the label is the id of the caption in the
    // interface texts.
    struct ButtonInfo
    {
        int32_t action, label;
    };
    constexpr ButtonInfo buttons[] = { { 0, 0 }, { 1, 127 }, { 2, 133 }, { 3, 189 }, { 4, 530 }, { 7, 5130 },
        { 9, 5305 }, { 10, 6788 } };

    struct Body
    {
        int16_t kind;
        Selector selector;
        int32_t value;
        const char16_t* (*text)(int32_t id);
        int32_t id;
        Button button;
        std::string_view places;
    };

    constexpr Title titles[] = {
#define TITLE(kind, text) { kind, kAlways, 0, text },
#define TITLE_BY(kind, selector, value, text) { kind, selector, value, text },
#include "game/char/LetterTitles.inc"
#undef TITLE
#undef TITLE_BY
    };
    constexpr Body bodies[] = {
#define BODY(kind, selector, value, table, text, button, places)                                                       \
    { kind, selector, value, GetText_##table, text, button, places },
#include "game/char/LetterBodies.inc"
#undef BODY
    };
}

static int32_t ReadSelector(const cltLetterUnit& letter, Selector selector)
{
    switch (selector)
    {
        case kByte4: return letter.Get<uint8_t>(4);
        case kByte8: return letter.Get<uint8_t>(8);
        case kByte16: return letter.Get<uint8_t>(16);
        case kWord4: return letter.Get<int32_t>(4);
        case kWord44: return letter.Get<int32_t>(44);
        case kWord52: return letter.Get<int32_t>(52);
        default: return 0;
    }
}

// Searches from the top for a row of the letter's kind whose value equals the deciding field. The
// selector belongs to the row, so rows of one kind may look at different fields. Null when nothing
// fits.
template <class Row, size_t N>
static const Row* FindRow(const Row (&rows)[N], const cltLetterUnit& letter)
{
    const auto found = std::ranges::find_if(rows,
        [&](const Row& row) {
            return row.kind == letter.GetKind() &&
                   (row.value == kOther || row.value == ReadSelector(letter, row.selector));
        });
    return found == std::end(rows) ? nullptr : &*found;
}

// The offset counts bytes, so it moves by two for each UTF-16 unit. Reading ends at a zero or
// after 64 units, which keeps a text without a terminator from running on.
static std::u16string ReadText(const cltLetterUnit& letter, size_t offset)
{
    std::u16string text;
    for (char16_t c; (c = letter.Get<char16_t>(offset)) != 0 && text.size() < 64; offset += sizeof c)
        text += c;
    return text;
}

static const char16_t* DiaryTitle(int32_t counter) // null: there is no such entry
{
    const DiaryTodoEntry* const entry = pclClient->GetDiaryTodo().FindEntry(counter);
    return entry ? GetText_Interface(entry->text) : nullptr;
}

// --- Places of a text ------------------------------------------------------------------------------------------------

namespace
{
    struct Place
    {
        std::u16string name;
        std::u16string text; // of a name; else the number counts
        int64_t number = 0;
        bool isText = false;
    };
}

// False for a name that is not found.
static bool ReadPlace(const cltLetterUnit& letter, std::string_view field, Place& place)
{
    // A field is written as a name, '=', one type letter and a byte offset: "money=G16" gives the
    // name money, the type G and the offset 16. The type letter fixes how many bytes are read and
    // how they become a text or a number.
    const size_t split = field.find('=');
    place.name = ToUtf16(field.substr(0, split));
    const char type = field[split + 1];
    const size_t at = size_t(ParseInteger(ToUtf16(field.substr(split + 2))));
    // A null text still marks the place as text, but the false result makes FillText give up. An
    // empty string that is not null counts as found.
    const auto named = [&](const char16_t* text)
    {
        place.isText = true;
        place.text = text ? text : u"";
        return text != nullptr;
    };
    const auto ofItem = [&](int32_t unique)
    {
        const std::u16string& name = ItemName({ unique });
        return named(name.empty() ? nullptr : name.c_str());
    };
    // Read before the type is known; only Y, M, A, H and N use it. They unpack the same 32-bit
    // value, so a text with day and hour repeats one offset, as in "day=A32 hour=H32".
    const PackedTime date{ letter.Get<uint32_t>(at) };
    switch (type)
    {
        case 'd': place.number = letter.Get<int32_t>(at); return true;
        case 'D': place.number = letter.Get<int64_t>(at); return true;
        case 'h': place.number = letter.Get<int16_t>(at); return true;
        case 'b': place.number = letter.Get<uint8_t>(at); return true;
        case 'Y': place.number = date.Year(); return true;
        case 'M': place.number = date.Month(); return true;
        case 'A': place.number = date.Day(); return true;
        case 'H': place.number = date.Hour(); return true;
        case 'N': place.number = date.Minute(); return true;
        // Two separate bytes: the hours at the given offset, the minutes two bytes before it, so
        // the offset must be at least 2. 2 h 0 min shows the hours alone, 0 h 5 min the minutes
        // alone, and 0 h 0 min still shows zero minutes instead of nothing.
        case 't':
        {
            constexpr int32_t hour = 1616, minute = 1617;
            const int32_t hours = letter.Get<uint8_t>(at), minutes = letter.Get<uint8_t>(at - 2);
            std::u16string text = hours > 0 ? InterfaceText(hour).With(u"$hour", hours) : std::u16string();
            if (minutes > 0 || hours == 0)
                text += InterfaceText(minute).With(u"$minute", minutes);
            return named(text.c_str());
        }
        case 'P':
        {
            char16_t left[128] = {};
            if (const PackedTime* const now = pclLogic->GetCurDateTime())
                FormatDurationText(*now, letter.Get<HourPeriod>(at), left, std::size(left));
            return named(left);
        }
        case 's': return named(ReadText(letter, at).c_str());
        case 'i': return ofItem(letter.Get<int16_t>(at));
        case 'I': return ofItem(letter.Get<int32_t>(at));
        case 'k': return named(FindKindName(letter.Get<int32_t>(at)));
        case 'm': return named(cltSkillManager::GetMakeSkillName(uint8_t(letter.Get<int32_t>(at))));
        case 'q': return named(DiaryTitle(letter.Get<int32_t>(at)));
        case 'o': return named(cltHousingManagerClient::GetHouseTypeText(letter.Get<int32_t>(at)));
        case 'v': return named(pclLogic->GetVillageManager().GetVillageName(letter.Get<int32_t>(at)));
        case 'G':
        {
            char16_t grouped[32];
            FormatNamedText(grouped, u"#n#", u"$n", letter.Get<int64_t>(at));
            return named(grouped);
        }
        default: return false;
    }
}

// The fields are parted by single spaces. One place that is not found makes the result false with
// out left untouched, which lets a caller try another text, as kind 139 does.
static bool FillText(
    const cltLetterUnit& letter, const char16_t* text, std::string_view fields, char16_t* out, size_t capacity)
{
    std::vector<Place> places;
    for (size_t begin = 0; begin < fields.size();)
    {
        const size_t end = std::min(fields.find(' ', begin), fields.size());
        if (!ReadPlace(letter, fields.substr(begin, end - begin), places.emplace_back()))
            return false;
        begin = end + 1;
    }
    // The first name decides for the whole list: "%" means that the values go into the text by
    // position, in the order of the fields, while another name means places found by name. An
    // empty list takes the named way too, and must be tested for before places[0] is touched.
    if (places.empty() || places[0].name != u"%")
    {
        std::vector<NamedValue> values;
        for (const Place& place : places)
            values.push_back({ place.name, place.isText ? FormatArg(place.text) : FormatArg(place.number) });
        FillNamedText(out, capacity, text, values);
        return true;
    }
    std::vector<FormatArg> values;
    for (const Place& place : places)
        values.push_back(place.isText ? FormatArg(place.text) : FormatArg(place.number));
    CopyText(out, capacity, FormatArgs(text, values));
    return true;
}

// --- Letters ---------------------------------------------------------------------------------------------------------

bool cltLetterUnit::Set(const void* bytes, int32_t size)
{
    if (!bytes || size < int32_t(sizeof kind))
        return false;
    *this = cltLetterUnit();
    // The bytes land on the object itself, so its memory layout has to match that of the message.
    // The reset just before leaves default values behind a short message, and whatever is longer
    // than the object is cut off.
    std::memcpy(static_cast<void*>(this), bytes, std::min(size_t(size), sizeof *this));
    return true;
}

bool cltLetterUnit::IsListed(uint8_t& mark) const
{
    static constexpr int16_t hidden[] = { 5, 20, 23, 24, 28, 29, 30, 31, 32, 33, 34, 35, 36, 37, 41, 42, 43, 47, 50, 52,
        57, 58, 59, 60, 61, 63, 66, 67, 68, 69, 80, 101, 103, 107, 115, 125, 137 };
    // Kinds outside 2 to 141 and those in hidden stay out of the list. The mark is written
    // whatever the answer: 255 for 138 and 141, else 0.
    mark = kind == 138 || kind == 141 ? 255 : 0;
    return kind >= 2 && kind <= 141 && !std::ranges::count(hidden, kind);
}

// False means that the letter has no title. True may still leave an empty one, for instance when
// the row has no text id; GetTitle turns both into an empty string. MakeSpecialText falls back on
// it for the body of a kind 19 letter without a help text.
static bool MakeTitle(const cltLetterUnit& letter, char16_t* out, size_t capacity)
{
    const int16_t kind = letter.GetKind();
    const int32_t word = letter.Get<int32_t>(4);
    if (kind == 19 && word == 0)
        return FillText(letter, GetText_Letter(129), "%=I8", out, capacity);
    // The 'k' place rejects only null, so an empty kind name is tested for here first; otherwise
    // the title would come out with a gap.
    if (kind == 19 && word == 11)
        return *FindKindName(letter.Get<int32_t>(8)) && FillText(letter, GetText_Letter(211), "%=k8", out, capacity);
    if (kind == 129 || kind == 130)
    {
        CopyText(out, capacity, GetText_MessageBox(kind == 129 ? 1456 : 1457));
        return true;
    }
    if (kind == 111)
    {
        const int32_t bits = letter.Get<uint8_t>(4);
        // Bit 8 wins over bit 4: a value of 12 gives text 553, whereas the body shows the texts of
        // both bits. With neither bit the title is empty but counts as made.
        CopyText(out, capacity, bits & 8 ? GetText_Letter(553) : bits & 4 ? GetText_Letter(548) : u"");
        return true;
    }
    // The cast makes a negative word a huge number, so the one comparison lets through just 0 to
    // 14.
    if ((kind == 77 && letter.Get<uint8_t>(4) > 18) || (kind == 78 && uint32_t(word) > 14))
        return false;

    const Title* const title = FindRow(titles, letter);
    if (!title)
        return false;
    const char16_t* text = title->text > 0 ? GetText_Letter(title->text) : u"";
    if (kind == 77 && letter.Get<uint8_t>(4) == 15)
        text = GetText_Letter(letter.Get<int32_t>(8) >= 1 ? 269 : 275);
    const cltCharClient* const own = FindOwnChar();
    if (kind == 77 && (title->text == 265 || title->text == 267))
        return FillText(letter, text, "%=s16", out, capacity);
    if (title->text == 335)
        FormatNamedText(out, capacity, text, u"charname", own ? own->GetName() : u"");
    else if (title->text == 415)
        return FillText(letter, text, "oldname=s4", out, capacity);
    else if (title->text == 416)
        return FillText(letter, text, "diarytitle=q4", out, capacity);
    else
        CopyText(out, capacity, text);
    return true;
}

std::u16string cltLetterUnit::GetTitle() const
{
    char16_t title[256] = {};
    return MakeTitle(*this, title, std::size(title)) ? title : u"";
}

// The few letters whose fields decide more than one table row can say.
static bool MakeSpecialText(const cltLetterUnit& letter, char16_t* out, size_t capacity, Button& button, bool& handled)
{
    const auto fill = [&](const char16_t* text, std::string_view fields)
    { return FillText(letter, text, fields, out, capacity); };
    const int32_t word = letter.Get<int32_t>(4), value = letter.Get<int32_t>(8);
    // 11 gives the word for perfect, 0 gives nothing, and another grade gives its number, so 3
    // becomes "+3".
    const auto gradeText = [](int32_t grade) {
        return grade == 11 ? std::u16string(texts::Perfect.Get()) : grade == 0 ? u"" : Format(u"+%d", grade);
    };
    // Holds for the cases below unless they change it, and is taken back at the end for what no
    // case took. False with handled still true means that the letter gets no text, while handled
    // false sends GetText on to the bodies table.
    handled = true;
    switch (letter.GetKind())
    {
        case 4:
        {
            button = Skill;
            const int32_t level = letter.Get<uint8_t>(5);
            const char16_t* const skill = cltSkillManager::GetMakeSkillName(letter.Get<uint8_t>(4));
            const int32_t next = std::max(cltSkillManager::GetSkillGrade(level), 0) + 1; // which he trains for
            const char16_t* const grade = cltSkillManager::GetSkillTypeText(level, next);
            char16_t first[512], second[256] = {}, masters[256] = {};
            pclClient->GetKindInfoSet().BuildMakerNames(letter.Get<uint8_t>(4), uint8_t(level), masters);
            FormatNamedText(first, GetText_Letter(1), u"skillname", skill, u"$8curexp", letter.Get<int64_t>(8),
                u"$8maxexp", GetLevelUpExp(100, level + 1), u"heroname", masters);
            if (grade)
                FormatNamedText(second, GetText_Letter(2), u"skillname", skill, u"skilllevel", grade);
            CopyText(out, capacity, std::u16string(first) + second);
            return skill != nullptr;
        }
        case 6:
        {
            button = Open;
            // The low ten bits do not count for the date: 1023 at offset 32 still means undated,
            // 1024 means dated. Only a dated letter gets the text with month, day, hour and
            // minute.
            const bool byAuction = letter.Get<uint8_t>(29) == 1, dated = letter.Get<uint32_t>(32) >> 10 != 0;
            return dated ? fill(GetText_Letter(byAuction ? 393 : 388),
                               "item=i4 num=h12 money=G16 month=M32 day=A32 hour=H32 min=N32")
                         : fill(GetText_Letter(byAuction ? 378 : 110), "item=i4 num=h12 money=G16");
        }
        case 8:
        case 9: // without a date
        {
            // The grade byte is stored with 5 added: 5 means no grade, 8 becomes "+3" and 16
            // becomes 11, the perfect one.
            const int32_t count = letter.Get<int16_t>(20), grade = letter.Get<uint8_t>(22) - 5;
            const int64_t total = letter.Get<int64_t>(24);
            const PackedTime date{ letter.Get<uint32_t>(4) };
            const std::u16string& item = ItemName({ letter.Get<int16_t>(12), letter.Get<int16_t>(16) });
            if (count <= 0 || total <= 0 || item.empty())
                return false;
            // The first condition that fits picks the text: kind 9, then no date, then no grade,
            // then the full one. The price of one piece is a whole-number division, so 1000 for 3
            // pieces shows 333; the test above has already ruled out a count of 0.
            FormatNamedText(out, capacity,
                GetText_MessageBox(letter.GetKind() == 9 ? 232
                                   : date.value == 0     ? 231
                                   : grade == 0          ? 962
                                                         : 1225),
                u"month", int32_t(date.Month()), u"day", int32_t(date.Day()), u"hour", int32_t(date.Hour()), u"min",
                int32_t(date.Minute()), u"itemrank", gradeText(grade).c_str(), u"itemname", item.c_str(), u"$itemnum",
                count, u"$8itemprice", total / count, u"$8totalprice", total);
            return true;
        }
        case 16:
        {
            char16_t who[256], what[256];
            if (!FillText(letter, GetText_Letter(359), "user=s4 level=d52", who, std::size(who)) ||
                !FillText(letter, GetText_Letter(9), "itemname=i56 $itemnum=h58", what, std::size(what)))
                return false;
            CopyText(out, capacity, std::u16string(who) + what + Format(GetText_Letter(10), letter.Get<int32_t>(60)));
            return true;
        }
        case 19:
        {
            button = word == 0 ? Result : word == 15 ? Reward : None;
            const char16_t* const text = pclClient->GetItemHelp().GetHelpText(word, letter.Get<int32_t>(8));
            if (!text)
                return MakeTitle(letter, out, capacity);
            CopyText(out, capacity, text);
            return true;
        }
        case 44: CopyText(out, capacity, u""); return letter.Get<int16_t>(4) == 1 || letter.Get<int16_t>(4) == 3;
        case 75: CopyText(out, capacity, GetText_TextMgr(word)); return true;
        case 83: button = Open; return fill(GetText_Letter(value), "$level=d4");
        case 91: CopyText(out, capacity, Format(GetText_Letter(435), GetText_Notify(1919))); return true;
        case 100:
        {
            const std::u16string& item = ItemName({ letter.Get<int16_t>(4), letter.Get<int16_t>(40) });
            if (item.empty())
                return false;
            // The letter itself carries the id of its text, at offset 12. The grade byte is used
            // as it stands here, without taking off 5 as kinds 8 and 9 do.
            FormatNamedText(out, capacity, GetText_Letter(letter.Get<int32_t>(12)), u"itemrank",
                gradeText(letter.Get<uint8_t>(8)).c_str(), u"auctionitem", item.c_str(), u"$itemnum",
                int32_t(letter.Get<int16_t>(6)));
            return true;
        }
        case 108: button = Recommend; return fill(GetText_Letter(word), "recommender=s56 recommendee=s8 $point=d112");
        case 109:
            button = Recommend;
            return pclClient->GetDialog(CFLetterDlg::kId) && fill(GetText_Letter(word), "$recommendpoint=d8");
        case 111:
        {
            button = Event;
            const uint8_t bits = letter.Get<uint8_t>(4);
            // Both texts may appear, one after the other: 4 gives 549, 8 gives 554 and 12 gives
            // both.
            CopyText(out, capacity,
                std::u16string(bits & 4 ? GetText_Letter(549) : u"") + (bits & 8 ? GetText_Letter(554) : u""));
            return true;
        }
        case 139: // the other text does without names
            if (!*FindKindName(word) || !fill(GetText_Letter(628), "%=k4 %=I8"))
                CopyText(out, capacity, GetText_Letter(625));
            return true;
        default: break;
    }
    if (letter.GetKind() == 77)
        switch (letter.Get<uint8_t>(4))
        {
            case 10:
            case 11:
            case 12:
            case 13:
            case 16:
            {
                // Switched off, the letter counts as handled and gets no text. Otherwise handled
                // becomes false and the rows of the bodies table decide.
                handled = IsSwitchedOff(LIMIT_NATIONFIGHT);
                return false;
            }
            case 15: return value < 1 ? fill(GetText_Letter(276), "") : fill(GetText_Letter(270), "%=v8");
            case 17: CopyText(out, capacity, value > 0 ? GetText_Letter(334) : u""); return true;
            default: break;
        }
    if (letter.GetKind() == 78)
        switch (word)
        {
            case 0:
            {
                // 20, 30 and 50 take text 282, 40 and 60 take 281; with another value the && stops
                // before fill and the letter has no text.
                const bool first = value == 20 || value == 30 || value == 50;
                return (first || value == 40 || value == 60) && fill(GetText_Letter(first ? 282 : 281), "%=d8");
            }
            case 9: button = value == 1 ? Open : None; return fill(GetText_Letter(value == 1 ? 293 : 309), "%=d8");
            case 11: button = value == 2 ? Open : None; return fill(GetText_Letter(value == 2 ? 342 : 341), "");
            case 12:
                button = Open;
                // Emptied first, since a value other than 0, 1 and 2 writes nothing more and the
                // letter still counts as made, button included.
                CopyText(out, capacity, u"");
                if (value == 1)
                    FormatNamedText(
                        out, capacity, GetText_Letter(351), u"user", ReadText(letter, 24).c_str(), u"$level", 20);
                else if (value == 0 || value == 2)
                    CopyText(out, capacity, GetText_Letter(value == 0 ? 353 : 352));
                return true;
            default: break;
        }
    handled = false;
    return false;
}

// The action may be null when just the text is wanted. Its kind and value are written only for a
// letter with a button, so otherwise they keep what the caller put there.
std::u16string cltLetterUnit::GetText(LetterAction* action) const
{
    char16_t out[1024] = {};
    constexpr size_t capacity = std::size(out);
    // Hidden before anything can return early, so a letter without text or button does not keep
    // the button of the one before.
    if (action && action->button)
        action->button->SetVisible(false);
    Button button = None;
    bool handled;
    bool made = MakeSpecialText(*this, out, capacity, button, handled);
    if (!handled)
    {
        const Body* const body = FindRow(bodies, *this);
        if (!body && kind == 49)
        {
            LogOddNews("letter", Get<uint8_t>(16));
            return {};
        }
        if (!body || (kind == 77 && Get<uint8_t>(4) > 18))
            return {};
        button = body->button;
        made = FillText(*this, body->id > 0 ? body->text(body->id) : u"", body->places, out, capacity);
    }
    if (!made)
        return {};
    if (action && button != None)
    {
        action->kind = buttons[button].action;
        // Skill hands on the maker kind looked up from bytes 4 and 5. The other buttons hand on
        // the word at offset 4, or at offset 8 for kind 45.
        action->value = button != Skill ? Get<int32_t>(kind == 45 ? 8 : 4)
                                        : pclClient->GetKindInfoSet().FindMakerKind(Get<uint8_t>(4), Get<uint8_t>(5));
        if (action->button)
        {
            action->button->SetCaptionText(GetText_Interface(buttons[button].label));
            action->button->SetVisible(true);
        }
    }
    return out;
}
