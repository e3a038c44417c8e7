/*
 * Composes the crash report in advance, so that the crash handler has only to join finished texts
 * and write them. A change of policy or writers runs Prepare, which collects the writers' texts in
 * a new Report and publishes it through the atomic pointer ready. OnCrash takes its path and text
 * from there, and while ready is null a crash leaves no report.
 */
#include "base/NDumper.h"

#include "base/ComputerInfo.h"
#include "core/Format.h"
#include "core/Utf.h"
#include "platform/Crash.h"
#include "platform/Paths.h"

#include <algorithm>
#include <cstring>

static constexpr char kUnknownCause[] = "정확한 오류 원인을 찾을 수 없습니다.";
static constexpr struct
{
    uint32_t code;
    const char* text;
} kCauses[] = {
    { 0x40010005, "Control-C로 인한 오류가 발생하였습니다." },
    { 0x40010008, "Control-Break로 인한 오류가 발생하였습니다." },
    { 0x80000002, "정렬되지 않은 데이타에 접근하였습니다." },
    { 0x80000003, "Breakpoint가 걸렸습니다." },
    { 0xC0000005, "잘못된 참조가 발생하였습니다" },
    { 0xC0000006, "page를 Load할 수 없어 진행 할 수 없습니다." },
    { 0xC0000017, "Memory할당에 실패 하였습니다." },
    { 0xC000001D, "잘못된 명령어를 실행하였습니다." },
    { 0xC0000025, "오류로 인해 더이상 진행 시킬수 없습니다." },
    { 0xC0000026, "잘못된 기능에 접근 하였습니다." },
    { 0xC000008C, "배열 범위를 초과 하였습니다." },
    { 0xC000008D, "Float정규화가 되지않는 작은값 입니다." },
    { 0xC000008E, "Float를 0으로 나누었습니다." },
    { 0xC000008F, "Float소수를 정확하게 나타낼수 없습니다." },
    { 0xC0000090, "Float에서 알수없는 오류가 발생하였습니다." },
    { 0xC0000091, "Float Overflow가 발생하였습니다." },
    { 0xC0000092, "Float Stack값을 넘었거나 값이 너무 작습니다." },
    { 0xC0000093, "Float 값이 너무 작습니다." },
    { 0xC0000094, "Integer를 0으로 나누었습니다." },
    { 0xC0000095, "Integer Overflow가 발생하였습니다." },
    { 0xC0000096, "해당 명령어를 실행 할 수 없습니다." },
    { 0xC00000FD, "Stack Overflow가 발생하였습니다." },
    { 0xC0000142, "DLL을 초기화 할 수 없습니다." },
    { 0xE06D7363, "Microsoft C++에서 오류가 발생하였습니다." },
};

NDumper& NDumper::GetInstance()
{
    static NDumper dumper;
    return dumper;
}

NDumper::NDumper()
{
    // No policy is set yet, so the Prepare in here composes nothing; the writer is just recorded,
    // ahead of all later ones.
    AddInfoWriter(WriteComputerInfo, u"NDumper", u"로그 기본 정보 입니다.");
    platform::SetCrashHandler(OnCrash);
}

// The reports are members and are destroyed after this body, so the pointer to them is withdrawn
// first.
NDumper::~NDumper() { ready = nullptr; }

void NDumper::SetPolicy(std::unique_ptr<Policy> newPolicy)
{
    policy = std::move(newPolicy);
    Prepare();
}

void NDumper::AddInfoWriter(InfoWriter writer, std::u16string_view name, std::u16string_view reason)
{
    writers.push_back({ writer, std::u16string(name), std::u16string(reason) });
    Prepare();
}

void NDumper::Prepare()
{
    // Stays null while the policy and the writers run: a crash inside one of them writes no
    // report.
    ready = nullptr;
    if (!policy || !policy->ShouldDump())
        return;

    char16_t path[platform::kMaxPath] = {};
    policy->MakeDumpPath(path);
    std::u16string text;
    for (const Writer& writer : writers)
    {
        // Zeroed anew for each writer, because a writer appends to the text it finds.
        char16_t block[1024] = {};
        writer.write(block);
        text += Format(u"\n-----------------추가 정보-----------------\r\n"
                       u"추가 로그 기록자 : %s\r\n추가 로그 기록 이유 : %s\r\n%s",
            writer.name, writer.reason, block);
    }
    // Frees the report from two rounds ago and keeps the last one alive for a handler that fetched
    // its pointer before ready became null. The new report is published only when it is complete.
    previous = std::move(current);
    current.reset(new Report{ platform::PathForWriting(path).string(), ToUtf8(text) });
    ready = current.get();
}

const char* NDumper::DescribeExceptionCode(uint32_t code)
{
    for (const auto& cause : kCauses)
    {
        if (cause.code == code)
            return cause.text;
    }
    return kUnknownCause;
}

void NDumper::OnCrash(const platform::Crash& crash)
{
    // Read once, so that path and text come from the same report even if Prepare runs meanwhile.
    const Report* report = GetInstance().ready;
    if (!report || report->path.empty())
        return;

    // The cause goes first. No heap here: the texts are joined on the stack.
    char text[16 << 10];
    size_t length = 0;
    for (const std::string_view part :
        { std::string_view("발생 원인 : "), std::string_view(DescribeExceptionCode(crash.code)),
            std::string_view("\r\n"), std::string_view(report->text) })
    {
        // Cut to the room that is left: of 16384 bytes, a cause and line end of 100 leave 16284
        // for the report's text.
        const size_t count = std::min(part.size(), sizeof(text) - length);
        std::memcpy(text + length, part.data(), count);
        length += count;
    }
    platform::WriteCrashReport(report->path.c_str(), { text, length }, crash);
}
