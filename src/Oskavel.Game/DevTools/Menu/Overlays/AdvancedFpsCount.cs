/*
 * Counts frames until more than one second of real time has passed, then turns them into one
 * sample, so a sample stands for an interval and not for a frame. OnFrame sorts each sample into
 * _samples and writes the label, for which Shares turns the counts into percentages. A won or lost
 * session, or GameDebug.FpsCounterReset, leads to Reset, which keeps the finished percentages in
 * _savedString before it clears the counts.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.DevTools.Menu.Overlays;

/// <summary>
/// Writes into its label, once a second, the percentage of seconds in each band of ten frames a second, and then the frame rate.
/// When a level ends it begins anew, and shows that level's percentages below for a while.
/// </summary>
public sealed class AdvancedFpsCount : Component
{
    private const float SavedSeconds = 30;

    private readonly CompositeDisposable _compositeDisposable = new();
    private readonly int[] _samples = new int[6];
    private int _countFrames;
    private float _updateTextTimer;
    private string? _savedString;
    private float _savedStringTimer;

    protected override void OnWake()
    {
        // Switch drops the previous session's states as soon as another session comes, and a null
        // session gives an empty stream, so only the current session can trigger a reset.
        Runtime.Current.World.Find<GameManager>()?.Session
            .Select(session => session?.State ?? Observable.Empty<Session.States>())
            .Switch()
            .Where(state => state is Session.States.Lose or Session.States.Win)
            .Subscribe(_ => Reset())
            .AddTo(_compositeDisposable);
        GameDebug.FpsCounterReset.Subscribe(_ => Reset()).AddTo(_compositeDisposable);
    }

    protected override void OnFrame()
    {
        float seconds = Runtime.Current.Clock.RealDeltaTime;
        _countFrames++;
        _updateTextTimer += seconds;
        _savedStringTimer += seconds;
        if (_savedStringTimer >= SavedSeconds)
            _savedString = null;
        if (_updateTextTimer <= 1)
            return;

        float fps = _countFrames / _updateTextTimer;
        // The cap at 59.9 keeps the index within the six bands: 144 fps gives 5.99 and so band 5,
        // 23 fps gives band 2.
        _samples[(int)(MathF.Min(fps, 59.9f) * 0.1f)]++;
        Require<Label>().Text = $"{Shares()}{fps:N1}{(_savedString == null ? "" : $"\n{_savedString}")}";
        (_countFrames, _updateTextTimer) = (0, 0);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private string Shares()
    {
        int total = _samples.Sum();
        // Integer division cuts off fractions, so the shares may add up to less than 100: counts
        // of 1 and 2 show as 33 and 66.
        return total == 0 ? "" : string.Concat(_samples.Select(count => $"{count * 100 / total} "));
    }

    private void Reset()
    {
        // Must come before the counts are cleared, or the saved text would be empty.
        _savedString = Shares();
        (_savedStringTimer, _countFrames, _updateTextTimer) = (0, 0, 0);
        Array.Clear(_samples);
    }
}
