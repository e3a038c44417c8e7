// Models that a dialog loads once under a number and shows one or more of at a time.
#pragma once

#include <cstdint>
#include <map>
#include <memory>

class CDUIDialog;

class DialogModelSet
{
public:
    DialogModelSet();
    ~DialogModelSet();

    void SetOwner(CDUIDialog* dialog) { owner = dialog; }
    bool HasModel(int32_t id) const { return models.contains(id); }
    bool LoadModel(int32_t id, const char16_t* path, float scale, float speed = 1);
    void PlaceModel(int32_t id, int32_t x, int32_t y);
    void TurnModel(int32_t id, float yaw); // to where somebody looks
    void ShowModel(int32_t id);
    void PlayModel(int32_t id);              // from its beginning
    void SetSpeed(int32_t id, float speed);  // 1: as it was made
    void HoldModel(int32_t id, float share); // still, so far along its movement
    void HideModel(int32_t id);
    void HideAll();

private:
    struct Model;
    Model* Find(int32_t id) const;

    CDUIDialog* owner = nullptr;
    std::map<int32_t, std::unique_ptr<Model>> models;
};
