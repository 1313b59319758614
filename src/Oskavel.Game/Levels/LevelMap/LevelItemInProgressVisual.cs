using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Texts;
using R3;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>A level that has been begun, with how far it is.</summary>
public sealed class LevelItemInProgressVisual : LevelItemVisualBase
{
    private readonly CompositeDisposable _levelCompositeDisposable = new();

    public required Label ProgressLabel { get; init; }

    /// <summary>The text shown instead of the percentage where goals win a level.</summary>
    public string InProgressTextKey { get; init; } = "map_in_progress";

    public override void Init(Level level, bool isGoalsActive)
    {
        base.Init(level, isGoalsActive);
        _levelCompositeDisposable.Clear();
        level.CompletionPercent
            .Subscribe(percent => ProgressLabel.Text = _isGoalsActive ? Localization.LocalizeCode(InProgressTextKey) : $"{percent}%")
            .AddTo(_levelCompositeDisposable);
    }

    protected override void OnReturnToPool()
    {
        _levelCompositeDisposable.Clear();
        base.OnReturnToPool();
    }

    protected override void OnDestroy()
    {
        _levelCompositeDisposable.Dispose();
        base.OnDestroy();
    }
}
