/*
 * Mirrors the session's Soft resource in a label and restarts a shake tween whenever that
 * resource's stream emits. Without a session nothing is subscribed, and the label keeps the text
 * it had.
 */
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>The coins that a bonus level has paid so far.</summary>
public sealed class LevelProgressBonusBar : SessionFollower
{
    public required Label RewardAmount { get; init; }

    public required AuthoredTween Shake { get; init; }

    protected override void Follow(Session? session) =>
        session?.GetResourceReactiveProperty(SessionResourceTypes.Soft).Subscribe(coins =>
        {
            RewardAmount.Text = $"{coins}";
            Shake.Restart();
        }).AddTo(_sessionCompositeDisposable);
}
