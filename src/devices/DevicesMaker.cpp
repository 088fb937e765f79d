/*
 * Turns the thing put in by StartDevices into its product, which NurseTake hands out. OnFrame
 * waits for the work to end, then fills the stock and swaps the input for the product. Min counts
 * the portions left and Max is what one run yields.
 */
#include "devices/DevicesMaker.h"

void DevicesMaker::Reset()
{
    Silence();
    _isReady = _isFinish = false;
    _time = 0;
    ID_ItemIn = ID_ItemFinish = 0;
    Max = 1;
    Min = 0;
    if (_heartTime)
        _heartTime->Hide();
    ShowState("idle");
    ShowStock();
}

void DevicesMaker::StartDevices(int thing)
{
    PlaySounds();
    sounds = _isReady = true;
    _isFinish = false;
    ID_ItemIn = thing;
    ShowStock();
    ShowState(StateWith("work", ProductOf(thing)), _wordTime);
}

void DevicesMaker::OnFrame()
{
    if (!Works() || !_isReady || !WorkOn())
        return;
    Silence();
    Finished();
    _isReady = false;
    _isFinish = true;
    // The input is cleared in the same step that looks up its product, so nothing counts as in
    // work from here on.
    ID_ItemFinish = ProductOf(std::exchange(ID_ItemIn, 0));
    Min = Max;
    ShowState(StateWith("ready", ID_ItemFinish));
    ShowStock();
}

int DevicesMaker::NurseTake()
{
    const int thing = ID_ItemFinish;
    --Min;
    // The product is forgotten with its last portion; with Max at 1 that is the first take. If a
    // new run is already going, its picture is left alone.
    if (Min == 0)
    {
        ID_ItemFinish = 0;
        if (!_isReady)
            ShowState("idle");
    }
    ShowStock();
    return thing;
}
