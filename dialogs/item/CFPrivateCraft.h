// What the player has in the making: up to three jobs, side by side. One of them is worked on.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIListView;
class CDUIStatic;
struct CraftJob;

class CFPrivateCraft : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 254 };
    static constexpr int32_t kJobs = 3;
    enum MakeType : int32_t
    {
        kNone = -1,
        kOwn = 0, // the others are of a house
    };

    const DialogLayout& Layout() const override;
    void Action() override;
    void Refresh() override; // after each progress

    void AddJob(CraftJob& job, int32_t makeType); // the job's owner keeps it
    void RemoveJob(const CraftJob& job);
    void EndChoice(int32_t makeType); // of a job that is done: the next one is worked on
    void AutoChooseJob();

private:
    struct Job
    {
        CraftJob* craft = nullptr;
        int32_t makeType = kNone;
    };

    void OnCreate() override;
    int32_t CountJobs() const;
    void ShowRow(int32_t row, int32_t place);
    void Choose(int32_t place);
    void ChooseRow(int32_t row) { Choose(rows[size_t(row)]); }
    void AskToCancel(int32_t row);
    void Take(int32_t row);
    void SendFor(const Job& job, int32_t ownCommand, int32_t houseCommand);

    std::array<CDUIImageStatic*, kJobs> backs;
    std::array<CDUIButton*, kJobs> cancels, takes, selects;
    std::array<CDUIListView*, kJobs> icons;
    std::array<CDUIStatic*, kJobs> rates;
    std::array<Job, kJobs> jobs;
    std::array<int32_t, kJobs> rows{}; // which job each shows
    int32_t chosen = -1;
    int32_t home = 0; // x, where no other window stands
};
