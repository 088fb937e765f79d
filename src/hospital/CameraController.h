#pragma once

#include "draw/Camera.h"

// Looks at the hospital: two fingers zoom, and the game itself goes close to an item that is about to be bought.
class CameraController final : public Component
{
public:
    static inline Ref<CameraController> Instance; // while it is on

    Ref<Camera> _camera;
    float zoomStep = 0.007f; // units for a pixel that two fingers move apart
    float minCamsize = 2.5f, maxCamSize = 4.6f;
    float tdXMin = 0, tdXMax = 0, tdYMin = 0, tdYMax = 0; // where it may stand over the hospital at rest
    Vec2 groundMin, groundMax;                            // where the picture of the hospital ends
    bool isZoomInCam = false;

    void OnCreate() override;
    void OnEnable() override { Instance = Ref<CameraController>(this); }
    void OnDisable() override;
    void OnFrame() override;
    void OnAnimate() override;

    void ZoomInCam(Vec2 position, std::function<void()> callBack = {});
    void ZoomInCam(Ref<GameObject> target);
    void ZoomOutCam();
    void ZoomCamTutorials(); // the same from anywhere, slower

    // How far it may stand to the side of the hospital's middle at rest.
    static float Reach(float size);

private:
    Vec2 GetPosCam(float size) const; // the nearest place that a drag could have led to
    void MoveTo(Vec2 position, float size, float seconds, std::function<void()> then);
    void ZoomOut(float seconds);

    Tween zoom, way;
};
FIELDS(CameraController, _camera, zoomStep, minCamsize, maxCamSize, tdYMin, tdYMax, groundMin, groundMax)
