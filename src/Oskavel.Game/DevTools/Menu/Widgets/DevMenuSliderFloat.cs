/*
 * Passes the slider's float through unchanged in both directions and writes it with one decimal.
 */
namespace Oskavel.Game.DevTools.Menu.Widgets;

public sealed class DevMenuSliderFloat() : DevMenuSlider<float>("0.0")
{
    public void SetFloatAction(Action<float> action) => SetAction(action);

    private protected override float FromFloat(float value) => value;

    private protected override float ToFloat(float value) => value;
}
