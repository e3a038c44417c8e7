// Writes a report when the program dies: the cause, what the report writers contribute, and the call stack. There is
// one, and its policy decides whether and where. Nothing of the program's memory goes into the file.
//
// A dying process can be trusted with little, so all texts are composed beforehand: whenever a writer or the policy
// comes in, and by Prepare, which the shell calls again once there is a window and after each change of map.
#pragma once

#include <atomic>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace platform
{
    struct Crash;
}

class NDumper
{
public:
    class Policy
    {
    public:
        virtual ~Policy() = default;
        virtual bool ShouldDump() = 0;
        virtual void MakeDumpPath(char16_t (&path)[260]) = 0; // by the program's path spelling
    };
    using InfoWriter = void (*)(char16_t (&text)[1024]); // appends its lines to the empty text

    static NDumper& GetInstance(); // the first call installs the crash handler
    NDumper(const NDumper&) = delete;

    void SetPolicy(std::unique_ptr<Policy> newPolicy); // null: no reports
    void AddInfoWriter(InfoWriter writer, std::u16string_view name, std::u16string_view reason);
    void Prepare();

    static const char* DescribeExceptionCode(uint32_t code); // Korean, in UTF-8

private:
    struct Writer
    {
        InfoWriter write;
        std::u16string name, reason;
    };
    struct Report
    {
        std::string path, text;
    };

    NDumper();
    ~NDumper();
    static void OnCrash(const platform::Crash& crash);

    std::unique_ptr<Policy> policy;
    std::vector<Writer> writers;
    std::unique_ptr<Report> current, previous; // a crash may still read the one before
    std::atomic<const Report*> ready = nullptr;
};
