namespace Oskavel.Game.DevTools.Menu.Widgets;

/// <summary>Reports the nearest whole number; halves go to the even one.</summary>
public sealed class DevMenuSliderInt() : DevMenuSlider<int>("0")
{
    public void SetIntAction(Action<int> action) => SetAction(value => action(FromFloat(value)));

    private protected override int FromFloat(float value) => (int)MathF.Round(value);

    private protected override float ToFloat(int value) => value;
}
