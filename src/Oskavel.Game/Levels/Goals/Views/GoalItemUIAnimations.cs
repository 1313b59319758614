/*
 * Animates one goal item by tweening nodes that its owner has already built. The counter and the
 * reward preview take turns in the slot through Slide, which keeps its running sequence so that
 * the next slide can finish it first. The progress pulse and the completion effect run apart from
 * that sequence, so a slide does not stop them.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>The motions of a <see cref="GoalItemUI"/>. Its counter and its preview share one slot, and push each other out of it.</summary>
internal sealed class GoalItemUIAnimations
{
    private const float TextAnimationDuration = 0.3f;
    private static readonly Vector2 TextAnimationOffset = new(185, 0);

    private readonly Image _background;
    private readonly UiNode _counter;
    private readonly UiNode _reward;
    private readonly UiNode _check;
    private readonly AuthoredTween _progressIncreaseAnimation;
    private Tween? _textAnimationSequence;

    public GoalItemUIAnimations(Image background, UiNode counter, UiNode reward, UiNode check)
    {
        (_background, _counter, _reward, _check) = (background, counter, reward, check);
        _progressIncreaseAnimation = ((UiNode)background.Node.Parent!).AddPulse(0.08f);
        // Parks the preview right of the slot, so that only the counter shows until the first
        // slide to the reward.
        reward.AnchoredPosition = TextAnimationOffset;
        check.SetActive(false);
    }

    public void DoToRewardAnimation() => Slide(coming: _reward, going: _counter);

    public void DoToProgressAnimation() => Slide(coming: _counter, going: _reward);

    public void DoProgressIncreaseAnimation() => _progressIncreaseAnimation.Restart();

    public void DoCompleteAnimation()
    {
        _check.SetActive(true);
        // Starts small so that the tween to 1 has something to grow from, also when the check was
        // shown before.
        _check.LocalScale = new Vector3(0.1f);
        new Sequence()
            .Append(_check.ScaleTo(1, 0.45f).Ease(Ease.OutBack))
            .Join(_background.ColorTo(GoalLooks.Completed, 0.3f))
            .TiedTo(_background);
    }

    private void Slide(UiNode coming, UiNode going)
    {
        // Completing the old slide puts its nodes at their ends, so the one now leaving starts
        // from the middle, not from halfway. The next line then brings the other from -185 back to
        // 185, and it enters from the right again.
        _textAnimationSequence?.Kill(complete: true);
        coming.AnchoredPosition = TextAnimationOffset;
        _textAnimationSequence = new Sequence()
            .Append(coming.AnchoredMoveTo(Vector2.Zero, TextAnimationDuration))
            .Join(going.AnchoredMoveTo(-TextAnimationOffset, TextAnimationDuration))
            .TiedTo(_background);
    }
}
