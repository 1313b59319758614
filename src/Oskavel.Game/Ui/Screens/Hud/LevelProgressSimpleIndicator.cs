using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>The stars alone, where there is nothing to win, or not any more.</summary>
public sealed class LevelProgressSimpleIndicator : SessionFollower
{
    public required Label ProgressLabel { get; init; }

    public AuthoredTween? Bounce { get; init; }

    public required SceneObject VisualRoot { get; init; }

    /// <summary>Shows what the pending tile would add, on a badge of its own. Null where another counter shows that.</summary>
    public Label? RewardLabel { get; init; }

    public string Prefix { get; init; } = "<sprite index=0>";

    protected override void Follow(Session? session)
    {
        VisualRoot.SetActive(false);
        if (session == null)
            return;

        session.IsComplete.Subscribe(isComplete => VisualRoot.SetActive(isComplete || session.LevelType == LevelTypes.Endless))
            .AddTo(_sessionCompositeDisposable);
        session.GetResourceReactiveProperty(SessionResourceTypes.Stars).Subscribe(stars =>
        {
            ProgressLabel.Text = $"{Prefix}{stars}";
            Bounce?.Restart();
        }).AddTo(_sessionCompositeDisposable);
        if (RewardLabel == null)
            return;

        session.CurrentReward.Subscribe(reward =>
        {
            RewardLabel.Object.Parent!.SetActive(reward > 0);
            RewardLabel.Text = $"+{reward}";
        }).AddTo(_sessionCompositeDisposable);
    }
}
