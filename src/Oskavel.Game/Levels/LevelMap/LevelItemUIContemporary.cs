using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Core.Texts;
using R3;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>The button that stands for a level over the map.</summary>
public sealed class LevelItemUIContemporary : PoolableObject
{
    private IDisposable? _clicks;
    private IDisposable? _idleTimer;

    public required Button LevelButton { get; init; }
    public Label? LevelNumText { get; init; }

    /// <summary>Holds <see cref="ProgressText"/>; shown for a level that has been begun.</summary>
    public SceneObject? ProgressRoot { get; init; }

    public Label? ProgressText { get; init; }
    public required AuthoredTween AppearAnim { get; init; }
    public required AuthoredTween LockedAnim { get; init; }
    public AuthoredTween? IdleAnim { get; init; }

    /// <summary>Seconds from one start of <see cref="IdleAnim"/> to the next.</summary>
    public float IdleAnimPeriod { get; init; } = 2.4f;

    public void Init(Action onClick, int levelId)
    {
        _clicks = LevelButton.Clicked.Subscribe(_ => onClick());
        LevelNumText?.Text = $"{levelId + 1}";
        PlayIdle();
    }

    /// <summary>With goals the stars say little, so it shows only that the level has been begun.</summary>
    public void SetCompletionPercent(bool show, int percent, bool isGoalsActive)
    {
        ProgressRoot?.SetActive(show);
        ProgressText?.Text = isGoalsActive ? Localization.LocalizeCode("map_in_progress") : $"{percent}<size=16>%";
    }

    public void PlayAppearAnimation() => AppearAnim.Restart();

    public void PlayLockedAnimation() => LockedAnim.Restart();

    protected override void OnReturnToPool()
    {
        CleanUp();
        base.OnReturnToPool();
    }

    protected override void OnDestroy()
    {
        CleanUp();
        base.OnDestroy();
    }

    private void PlayIdle()
    {
        if (IdleAnim == null)
            return;

        IdleAnim.Restart();
        _idleTimer = Runtime.Current.Timers.Every(IdleAnimPeriod, () => IdleAnim.Restart());
    }

    private void CleanUp()
    {
        _clicks?.Dispose();
        _idleTimer?.Dispose();
        AppearAnim.Rewind();
        LockedAnim.Rewind();
        IdleAnim?.Rewind();
    }
}
