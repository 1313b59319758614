using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.DevTools.Menu.Overlays;

/// <summary>
/// Writes into its label, once a second, the median milliseconds of a frame's three parts: from the per-frame hooks to the late
/// ones, from the first camera's start to the last one's end, and the rest.
/// </summary>
[Order(-10_000)] // Its hooks run before all others of their kind.
public sealed class AdvancedPerformanceTimers : Component
{
    private const int SampleCount = 120;

    private readonly SamplesArray _updateSamples = new(SampleCount);
    private readonly SamplesArray _renderSamples = new(SampleCount);
    private readonly SamplesArray _otherSamples = new(SampleCount);
    private float _updateTextTimer;
    private double? _frameStartTime;
    private double? _renderStartTime;
    private double _renderDuration;
    private double _updateDuration;

    private static double Now => Clock.MachineMilliseconds;

    protected override void OnEnable()
    {
        DrawList.Current.BeforeCamera += OnBeforeCamera;
        DrawList.Current.AfterCamera += OnAfterCamera;
    }

    protected override void OnDisable()
    {
        DrawList.Current.BeforeCamera -= OnBeforeCamera;
        DrawList.Current.AfterCamera -= OnAfterCamera;
        _frameStartTime = null;
    }

    protected override void OnFrame()
    {
        double now = Now;
        if (_frameStartTime is { } start)
        {
            _updateSamples.Push((float)_updateDuration);
            _renderSamples.Push((float)_renderDuration);
            _otherSamples.Push((float)(now - start - _updateDuration - _renderDuration));
        }

        (_frameStartTime, _renderStartTime, _renderDuration) = (now, null, 0);
        _updateTextTimer += Runtime.Current.Clock.RealDeltaTime;
        if (_updateTextTimer <= 1)
            return;

        _updateTextTimer = 0;
        Require<Label>().Text =
            $"update: {_updateSamples.GetMedian():N2} render: {_renderSamples.GetMedian():N2} other: {_otherSamples.GetMedian():N2}";
    }

    protected override void OnLateFrame() => _updateDuration = Now - _frameStartTime ?? 0;

    private void OnBeforeCamera(Camera camera) => _renderStartTime ??= Now;

    private void OnAfterCamera(Camera camera) => _renderDuration = Now - _renderStartTime ?? 0;
}
