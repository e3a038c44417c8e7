// Which sequences the demo's figures have, for rules that know no models.
#include "demo/DemoPart.h"
#include "demo/world/People.h"
#include "platform/File.h"

#include <iterator>
#include <string>
#include <string_view>

namespace demo
{
    namespace
    {
        void AppendNumber(std::string& bytes, auto value)
        {
            bytes.append(reinterpret_cast<const char*>(&value), sizeof value);
        }

        bool WriteSequenceFacts()
        {
            constexpr uint32_t kVersion = 66305;
            constexpr uint32_t kSequences[] = { 1, 21, 41, 51, 61, 101,
                131 }; // waits (2), walks, runs, fights, is hit, dies
            std::string bytes;
            AppendNumber(bytes, kVersion);
            AppendNumber(bytes, uint32_t(GetFigures().size()));
            for (const Figure& figure : GetFigures())
            {
                const std::string_view model = figure.code;
                AppendNumber(bytes, uint32_t(model.size()));
                bytes += model;
                AppendNumber(bytes, uint32_t(std::size(kSequences)));
                for (const uint32_t sequence : kSequences)
                {
                    AppendNumber(bytes, sequence);
                    for (const float value : { 1.0f, 1.0f, 1.0f })
                        AppendNumber(bytes, value);
                    AppendNumber(bytes, uint32_t(0)); // events
                    AppendNumber(bytes, uint32_t(0)); // texts
                }
            }
            return platform::MakeFolders(u"NChar3D") && platform::WriteFile(u"NChar3D\\n3dcdata.dat", bytes);
        }
        DEMO_PART(SequenceFacts, WriteSequenceFacts);
    }
}
