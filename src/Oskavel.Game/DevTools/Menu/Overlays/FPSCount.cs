using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.DevTools.Menu.Overlays;

/// <summary>
/// The frame rate over the latest frames, written into the label on its object if there is one. Frames that have not been played
/// yet, and those that took no time, count as 0.
/// </summary>
public sealed class FPSCount : Component
{
    private int[] _fpsBuffer = [];
    private int _fpsBufferIndex;

    /// <summary>How many frames count.</summary>
    public int FrameRange
    {
        get;
        set => field = Math.Max(1, value);
    } = 60;

    public int AverageFPS { get; private set; }
    public int HighestFPS { get; private set; }
    public int LowestFPS { get; private set; }

    protected override void OnFrame()
    {
        if (_fpsBuffer.Length != FrameRange)
            (_fpsBuffer, _fpsBufferIndex) = (new int[FrameRange], 0);

        float seconds = Runtime.Current.Clock.RealDeltaTime;
        _fpsBuffer[_fpsBufferIndex] = seconds > 0 ? (int)(1 / seconds) : 0;
        _fpsBufferIndex = (_fpsBufferIndex + 1) % FrameRange;
        (AverageFPS, HighestFPS, LowestFPS) = ((int)_fpsBuffer.Average(), _fpsBuffer.Max(), _fpsBuffer.Min());
        Get<Label>()?.Text = $"FPS: {AverageFPS}   highest: {HighestFPS}   lowest: {LowestFPS}";
    }
}
