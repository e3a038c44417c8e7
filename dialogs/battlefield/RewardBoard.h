// What the player's squad won on the battlefield, on every board that tells it: the experience of each, and the things
// in pages of six.
#pragma once

#include "net/records/BattleField.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <vector>

class CDUIListBox;
class CDUIListView;

class RewardBoard : public CDialogInterface
{
public:
    virtual void SetRewardInfo(const BFReward& record);
    void Hide() override;
    void OnDestroy() override;

protected:
    static constexpr int32_t kItems = 6;

    int64_t ListExperience(CDUIListBox& rows, CDUIListBox& last) const; // a row for each, then all together: its sum
    void ShowItems();
    virtual int32_t CountPlaces(int32_t things) const { return things; } // on its pages

    CDUIStatic* itemNames[kItems] = {};
    CDUIListView* itemIcons[kItems] = {};
    Pager pager{ { .format = u"%d/%d" } };
    BFReward reward;

private:
    void StopWords() const; // over the battle's end

    struct Item
    {
        int32_t unique, count;
    };
    std::vector<Item> items;
};
