/*
 * Places a reward on its bar, shows its picture and amount, and waits for its completion. Then the
 * glow and the shrinking start together, and a timer switches the visuals off. The item itself
 * stays until BonusHorizontalBar destroys it for the next reward.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Scores;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>A reward on the bar that leads to it. It goes with a glow when it is given.</summary>
public sealed class BonusHorizontalBarRewardItem : Component
{
    private IDisposable? _completion;
    private IDisposable? _hideTimer;

    public required SceneObject VisualRoot { get; init; }

    public required Image RewardImage { get; init; }

    public required Label CountLabel { get; init; }

    public required AuthoredTween BasicGlow { get; init; }

    /// <summary>For a tile that the player has never had.</summary>
    public required AuthoredTween BrightGlow { get; init; }

    public required AuthoredTween HideTweenAnim { get; init; }

    /// <summary>Seconds until it is gone.</summary>
    public float HideDelay { get; init; } = 0.5f;

    /// <summary>
    /// Called once for each item, right after it is created; Position has to be set by then.
    /// </summary>
    public void Init(RewardScoreItem reward)
    {
        var node = (UiNode)Object;
        // The anchor is a share of the parent's width, so a position of 1 is its right end.
        node.AnchorMin = node.AnchorMax = new Vector2(reward.Position, 0.5f);
        ConfigAssets.Get<BonusRoundProgressBarConfig>().Show(reward.Type, RewardImage);
        CountLabel.Text = $"+{reward.Amount}";
        AuthoredTween glow = reward.Type == ScoreRewardTypes.UniqTile ? BrightGlow : BasicGlow;
        _completion = reward.OnCompleteAsObservable().Subscribe(_ => Hide(glow));
    }

    /// <summary>
    /// The bar may destroy the item before the delay is over, and the timer must not reach for its
    /// visuals after that.
    /// </summary>
    protected override void OnDestroy()
    {
        _completion?.Dispose();
        _hideTimer?.Dispose();
    }

    private void Hide(AuthoredTween glow)
    {
        glow.Restart();
        HideTweenAnim.Restart();
        _hideTimer?.Dispose();
        // The default delay of 0.5 outlasts the shrinking of 0.4 set in BonusHorizontalBarLooks; a
        // shorter one would cut it off.
        _hideTimer = Runtime.Current.Timers.After(HideDelay, () => VisualRoot.SetActive(false));
    }
}
