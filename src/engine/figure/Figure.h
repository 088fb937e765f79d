#pragma once

#include "draw/Drawable.h"
#include "figure/FigureBody.h"
#include "figure/FigurePlayer.h"
#include "figure/Swing.h"

#include <optional>

// A cut-out figure: parts with joints that animations move. Animations keep their time without pictures, too.
class Figure final : public Drawable
{
public:
    // Set by the template; from then on they say what is shown at present.
    FigureName figure;
    std::vector<std::string> skins;
    std::string animation;
    bool loop = true;
    float speed = 1;   // of all its animations; 0 holds it still
    bool left = false; // faces left
    Color tint;

    // Starts the animation, also when it is already running. A missing one changes nothing.
    void Play(const std::string& name, PlayOptions options = {});
    void Stop(int track);
    bool Has(std::string_view name) const;
    float Length(std::string_view name) const; // seconds at speed 1; 0 for a missing one, which is logged once
    const std::string& Current(int track = 0) const { return player.Current(track); }
    void OnEvent(std::function<void(const std::string&)> listener) { event = std::move(listener); }

    // Takes everything off and puts this on; false when there is no such skin, which changes nothing.
    bool Skin(const std::string& name);
    bool AddSkin(const std::string& name);
    void RemoveSkin(const std::string& name);

    // Where a part's joint is now, in the space of this object; nothing while the part isn't shown.
    std::optional<Affine> PartPlace(std::string_view part);

    void OnCreate() override;
    void OnAnimate() override;
    void Draw(DrawList& list) override;

private:
    const FigureData* Data() const;
    int View() const;
    void Arrange();
    void Blink(Pose& next) const;
    void Blend(Pose& next) const;
    void Trail(Pose& next);

    FigurePlayer player;
    std::function<void(const std::string&)> event;

    FigureBody body;
    std::vector<std::string> worn; // what the body was put together from
    Pose pose, before;
    std::vector<Swing> swings;
    float blend = 0;  // 1 right after a change of animation, when `before` is still seen
    float turned = 1; // 1 to -1: on its way from right to left
    float pixel = 0.01f;
    float character = 0; // lets figures blink at different times
    double age = 0, trailed = 0;
    std::int64_t drawn = -2; // in which frame last
    bool arranged = false;
};
FIELDS(Figure, figure, skins, animation, loop, speed, left, tint)
