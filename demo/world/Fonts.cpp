// The font table of the interface: every key gets a free font of this machine.
#include "core/Format.h"
#include "demo/DemoPart.h"
#include "demo/SaveFile.h"
#include "demo/TableText.h"
#include "platform/File.h"

#include <fstream>
#include <iterator>

namespace demo
{
    namespace
    {
        constexpr struct
        {
            const char16_t* key;
            int32_t size;
        } kFonts[] = {
            { u"FI_FREETYPE", 14 },
            { u"DUI_INTERFACE", 14 },
            { u"DUI_STATIC_SIZE15", 0 }, // by how much an edition's own letters are larger
            { u"DUI_STATIC_SIZE14", 0 },
            { u"DUI_STATIC", 0 },
            { u"BRAXEL13", 13 },
            { u"BRAXEL13_BOLD", 13 },
            { u"BRAXEL15", 15 },
            { u"BRAXEL15_BOLD", 15 },
            { u"BRAXEL18", 18 },
            { u"BRAXEL_END", 18 },
            { u"DOTUM20", 20 },
            { u"DOTUM20_BOLD", 20 },
            { u"DOTUM11", 11 },
            { u"DOTUM11_BOLD", 11 },
            { u"DOTUM30", 30 },
            { u"DOTUM30_BOLD", 30 },
            { u"DOTUM7_BOLD", 9 },
            { u"DOTUM15_BOLD", 15 },
            { u"DOTUM25_BOLD", 25 },
            { u"DOTUM38_BOLD", 38 },
        };

        bool WriteFonts()
        {
            // The texts in the world are drawn from a file of the game's own; it gets a copy of this machine's. In this
            // font the full stop stands on the line, and does not read as a comma.
            constexpr const char16_t* kOfNames = u"Font/Names.ttf";
            std::ifstream installed("/usr/share/fonts/truetype/nanum/NanumSquareRoundB.ttf", std::ios::binary);
            const std::string glyphs(std::istreambuf_iterator<char>(installed), {});
            if (glyphs.empty() || !SaveFile(kOfNames, glyphs))
                return false;
            std::u16string rows = u"// fonts\r\n<data>\r\nkey\tface\tsize\tfreetype\tfile\r\n";
            for (const auto& font : kFonts)
                rows += Format(
                    u"%s\tNanumGothic\t%d\tFALSE\t%s\r\n", font.key, font.size, &font == kFonts ? kOfNames : u"");
            return SaveTable(u"LANG\\eng\\Font\\FontInfo.ndt", rows + u"<end>\r\n");
        }
        DEMO_PART(Fonts, WriteFonts);
    }
}
