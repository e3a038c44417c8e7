// Support asks what machine a player has.
#include "base/NSystemSpec.h"
#include "client/msg/ClientMsgMap.h"
#include "net/GameRequest.h"
#include "net/records/MachineReport.h"
#include "platform/Machine.h"

// Describes the machine to the server and shows such descriptions when they come in. A demand
// carries a person id, which goes back with a freshly collected report so that the answer can be
// matched to its asker. An arriving report is only formatted and displayed. The shader question
// gets two fixed profile names and the display adapter's name.
static MachineReport DescribeMachine()
{
    constexpr uint64_t megabyte = 1 << 20;
    NSystemSpec spec;
    spec.Collect();
    MachineReport report;
    report.system = spec.osName;
    report.processor = spec.processor.name;
    report.adapter = spec.adapter.name;
    report.megahertz = int32_t(spec.processor.megahertz);
    report.processors = int32_t(spec.processor.count);
    // Whole megabytes, rounded down: 8,589,934,592 bytes become 8192. The division comes before
    // the cast because the byte count itself would not fit in an int32_t.
    report.totalMemory = int32_t(spec.memory.total / megabyte);
    report.freeMemory = int32_t(spec.memory.available / megabyte);
    // The source alone sets the length of this copy, so the report's array must have at least as
    // many elements.
    std::ranges::copy(spec.adapter.driverVersion, report.driverVersion);
    return report;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DEMANDSYSTEMINFO)
{
    if (const auto personId = msg.Body<int32_t>())
        SendMsg(cltMsg(GAMEMSG_REQUEST_SYSTEMINFO, MachineReportFor{ *personId, DescribeMachine() }));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SYSTEMINFO)
{
    const auto report = msg.Body<MachineReport>();
    if (!report)
        return;
    const auto& driver = report->driverVersion;
    ShowNotifyFormat(u"",
        u"OS : %s\r\nCPU : %s\r\nCPUSpeed : %dMHz\r\nProcessor Num : %d\r\nTotalPhys : %dMB\r\nAvilPhys : %dMB\r\n"
        u"VGA : %s\r\nDriverVer : %d.%d.%d.%d",
        report->system, report->processor, report->megahertz, report->processors, report->totalMemory,
        report->freeMemory, report->adapter, driver[0], driver[1], driver[2], driver[3]);
}

// Every device that this program starts on has the features of these profiles.
ON_GAMEMSG(GAMEMSG_RESPONSE_SHADERVERSION)
{
    ShaderProfiles profiles;
    profiles.vertex = u"vs_3_0";
    profiles.pixel = u"ps_3_0";
    profiles.adapter = platform::GetDisplayAdapter().name;
    SendMsg(cltMsg(GAMEMSG_REQUEST_SHADERVERSION, profiles));
}
