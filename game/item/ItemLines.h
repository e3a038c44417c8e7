// The lines that explain an item, for the three forms in which the client shows them: one text, blocks for lists and
// tooltips, and blocks that compare worn equipment. Numbers without a table name are texts of the item help.
#pragma once

#include "base/NamedText.h"
#include "base/Strings.h"
#include "game/common/Texts.h"
#include "game/item/cltItemManagerClient.h"

#include <algorithm>
#include <string>

// What the resistances are called, and the values behind them that only hands have: from equip::Resistance on.
inline constexpr int32_t kResistanceLines[] = { 242, 243, 244, 245, 246, 247, 248, 5265, 515, 516, 517, 518, 519, 520,
    521 };

// A text of at most 1,023 characters, in coloured runs.
class ItemText
{
public:
    enum Colours : uint8_t
    {
        Plain = 0,
        Tags = 1,  // <C02> … </C>
        Fonts = 2, // <font color="#ff8800"> … </font>
    };

    explicit ItemText(uint8_t colours = Plain) : colours(colours) {}

    void Open(int32_t colour);
    void Close();
    void Switch(int32_t colour)
    {
        Close();
        Open(colour);
    }

    void Append(std::u16string_view more) { text.append(more.substr(0, kMax - std::min(kMax, text.size()))); }
    void NewLine() { Append(u"\r\n"); }
    void Help(int32_t id) { Append(GetText_ItemHelper(id)); } // as it stands
    template <class... Args>
    void Print(const char16_t* format, const Args&... args)
    {
        Append(Format(std::u16string_view(format), args...));
    }
    template <class... Args>
    void Line(int32_t id, const Args&... args)
    {
        Print(GetText_ItemHelper(id), args...);
    }
    template <class... Pairs>
    void Fill(const char16_t* format, const Pairs&... pairs)
    {
        char16_t line[1024];
        FormatNamedText(line, format, pairs...);
        Append(line);
    }

    const std::u16string& Get() const { return text; }
    bool IsEmpty() const { return text.empty(); }
    void CopyTo(cltItemManagerClient::TextBlock& block) const { CopyText(block, std::size(block), text); }

private:
    static constexpr size_t kMax = 1023;

    std::u16string text;
    uint8_t colours;
};

class ItemLines
{
public:
    ItemLines(const cltItem& item, const cltItemInfo& info, ItemText& text) : item(item), info(info), text(text) {}

    void TypeName();
    void AttackType();
    void SexOnly();
    void Classes(int32_t wrapAbove = 0); // 0: one line
    void WearerFlags();
    void DefaultPeriod();
    void OwnPeriod();
    void Durability();
    void HouseDurability();
    void SkillBonus();
    void State();
    void UseNotices();                         // in peace, in battle, what it gives
    void FlagNotices(bool stateCounts = true); // not for trade, auction, …
    void CraftOrigin();
    void Furniture(); // false for an unknown kind
    void Placement();
    void BookSkills();
    void BookTarget();
    void Amounts();
    void Statuses();
    void Healing();
    void SummonGrade();
    void SummonedMercenary();
    void Pack();
    void Art();
    void Emotion();
    void GuildDungeon();
    void Furnishing();
    bool Description(); // of a talisman with its numbers; false when there is none
    void HighGradeDescription();
    void Sockets();
    void Options(int32_t extraColour = 0, int32_t ownColour = 0); // colours: a run of its own
    bool HasOptions() const;

    static void OptionLine(ItemText& text, int32_t slot, float value);

private:
    bool HasExtraOptions() const;

    const cltItem& item;
    const cltItemInfo& info;
    ItemText& text;
};

// "+5", "0", "-3"
std::u16string SignedNumber(int32_t value);

int32_t SummonLevelOf(const cltItem& jewel, const cltItemInfo& info); // of the mercenary who comes out of it
