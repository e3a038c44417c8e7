// Tools, kits and materials for those who make things themselves.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/interface/ItemArt.h"
#include "demo/world/Fair.h"
#include "demo/world/LevelPass.h"
#include "demo/world/Wonders.h"

namespace demo
{
    // Tells the needs of a recipe in one text, such as "5(2)+7(1)" for two of thing 5 and one of
    // thing 7. NULL comes back for a product without a recipe, and for a recipe with no need
    // filled in.
    std::u16string NeedsOf(int32_t product)
    {
        std::u16string text;
        const Recipe* const recipe = FindRecipe(product);
        // A missing recipe becomes an empty span, so the loop has nothing to do. Needs with unique
        // 0 are passed over, and the plus depends on the text so far, so a gap at the front leaves
        // no plus there.
        for (const Recipe::Need& need : recipe ? std::span(recipe->needs) : std::span<const Recipe::Need>())
            if (need.unique)
                text += Format(u"%s%d(%d)", text.empty() ? u"" : u"+", need.unique, need.count);
        return text.empty() ? u"NULL" : text;
    }

    static bool WriteCraftThings()
    {
        constexpr int32_t kits[] = { 22000, 22010, 22030, 22080, 22090, 22120, 22130, 22140, 22200, 22210 };
        std::u16string kitRows;
        // Columns 8, 9 and 11 are not named here and keep what TableRow begins with.
        for (const int32_t kit : kits)
            kitRows += TableRow(11)
                           .Fill({ 2, 4 }, u"")
                           .Set(1, kit)
                           .Set(3, kit)
                           .Set(5, kItemSheet)
                           .Set(6, kIconKit)
                           .Set(7, u"NORMAL")
                           .Set(10, 1)
                           .Text();
        std::u16string tools = ToolRow(kCraftTools, kIconTools, u"USE_PRODUCTKIT") +
                               ToolRow(kAwl, kIconAwl, u"DLG_SOCKET") + ToolRow(kCube, kIconCube, u"DLG_CUBE") +
                               ToolRow(kPassTicket, kIconTicket, u"USE_PASS_SYSTEM") +
                               ToolRow(kBakersLetter, kIconBread, u"NULL");
        // These go into the same table as the tools above.
        for (const FairTool& tool : kFairTools)
            tools += ToolRow(tool.unique, tool.icon, tool.use);
        return SaveRows(u"Item\\Data\\ItemTypeTool.ndt", u"18 columns", tools) &&
               SaveRows(u"Item\\Data\\ItemTypeKit.ndt", u"11 columns", kitRows);
    }
    DEMO_PART(CraftThings, WriteCraftThings);
}
