/*
 * Shows the tiles left in the followed session and reacts to them in two ways. Show handles the
 * state that belongs to a count, namely text, colour and the reminder at zero, while Animate
 * handles the step from one count to the next. Both subscriptions end with the session, but the
 * reminder's timer is held apart and has to be disposed by hand.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Counters;

/// <summary>How many tiles are left, with a warning when they run out.</summary>
public sealed class TurnsIndicator : SessionFollower
{
    private const int GlowsFrom = 5;
    private static readonly Color Red = new(1, 0, 0);

    private IDisposable? _nextShake;

    public Label? Label { get; init; }

    /// <summary>Shown when no tiles are left.</summary>
    public required SceneObject OutOfTiles { get; init; }

    /// <summary>Repeats while no tiles are left.</summary>
    public AuthoredTween? OutOfTilesAnimation { get; init; }

    public Color BaseColor { get; init; }

    public required AuthoredTween IncreaseAnimation { get; init; }

    public required AuthoredTween DecreaseAnimation { get; init; }

    /// <summary>Seconds from one reminder to the next.</summary>
    public int AnimationDelay { get; init; } = 4;

    /// <summary>With each of the last tiles.</summary>
    public required AuthoredTween WarningGlow { get; init; }

    protected override void Follow(Session? session)
    {
        // The timer is not among the session's subscriptions, so a reminder from the last session
        // would otherwise go on shaking in this one.
        _nextShake?.Dispose();
        WarningGlow.Rewind();
        if (session == null)
            return;

        // False in a bonus level, which therefore gets no red number, no reminder and no glow.
        bool runsOut = session.LevelType != LevelTypes.Bonus;
        ReadOnlyReactiveValue<int> tiles = session.GetResourceReactiveProperty(SessionResourceTypes.Tiles);
        tiles.Subscribe(count => Show(count, runsOut)).AddTo(_sessionCompositeDisposable);
        tiles.Pairwise().Subscribe(change => Animate(change.Previous, change.Current, runsOut)).AddTo(_sessionCompositeDisposable);
    }

    protected override void OnDestroy()
    {
        _nextShake?.Dispose();
        OutOfTilesAnimation?.Kill();
        base.OnDestroy();
    }

    private void Show(int count, bool runsOut)
    {
        // Every count cancels the pending reminder before a new one may start, so that two chains
        // never run side by side.
        _nextShake?.Dispose();
        bool isOut = count < 1 && runsOut;
        OutOfTiles.SetActive(isOut);
        Label?.Text = $"{count}";
        Label?.Color = isOut ? Red : BaseColor;
        if (isOut)
            ShakeVisual();
        else
            OutOfTilesAnimation?.Complete();
    }

    private void Animate(int before, int now, bool runsOut)
    {
        if (now > before)
        {
            IncreaseAnimation.Restart();
            // Any gain ends the glow, even one from 2 to 4 that stays within the last tiles.
            WarningGlow.Rewind();
            return;
        }

        DecreaseAnimation.Restart();
        // With GlowsFrom at 5, the step from 7 to 6 doesn't glow, but 6 to 5 does, and so does
        // each later loss.
        if (runsOut && now <= GlowsFrom)
            WarningGlow.Restart();
    }

    private void ShakeVisual()
    {
        if (OutOfTilesAnimation == null)
            return;

        OutOfTilesAnimation.Restart();
        // Schedules itself again, so the shaking repeats every AnimationDelay seconds until
        // _nextShake is disposed. Without an animation the chain never begins.
        _nextShake = Runtime.Current.Timers.After(AnimationDelay, ShakeVisual);
    }
}
