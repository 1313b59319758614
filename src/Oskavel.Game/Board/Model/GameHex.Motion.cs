using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;

namespace Oskavel.Game.Board.Model;

/// <summary>How it comes, shakes and goes.</summary>
public sealed partial class GameHex
{
    private Tween? _popIn;
    private Tween? _shake;
    private Tween? _softDestroy;
    private Tween? _drop;
    private IDisposable? _softDestroyTimer;

    /// <summary>How it leaves at the end of a level.</summary>
    public Ease MovingEase { get; init; } = Ease.InCubic;

    /// <summary>
    /// What is seen of it. While it is being placed, this floats over the board on its own and is not a child of the hex.
    /// </summary>
    public SceneObject VisualTransform => HexVisual?.Object ?? Object;

    /// <summary>A short bounce, as of something that is touched.</summary>
    public void Shake()
    {
        // Two shakes at once would each take the other's offset for the rest position.
        _shake?.Kill(complete: true);
        SceneObject visual = VisualTransform;
        Vector3 top = visual.Position + new Vector3(0, 0.15f, 0);
        _shake = new Sequence()
            .Insert(0.1f, visual.MoveTo(top, 0.1f).Ease(Ease.OutBack).Loop(2, LoopKind.BackAndForth))
            .Insert(0.3f, visual.ShakeRotation(0.3f, new Vector3(5, 0, 5), vibrato: 20, randomness: 65.1f).Ease(Ease.OutSine))
            .TiedTo(this);
    }

    /// <summary>It shrinks, then it is gone.</summary>
    public void SoftDestroy()
    {
        float duration = Board.Config.HexCellHideDuration;
        _softDestroy = VisualTransform.ScaleTo(0, duration);
        _softDestroyTimer?.Dispose();
        _softDestroyTimer = Runtime.Current.Timers.After(duration, () =>
        {
            OnBeforeDestroy();
            Object.Destroy();
        });
    }

    /// <summary>It falls or flies out of the picture. The delay is drawn from a range.</summary>
    public void FinalHexDestruction(float offset, FloatRange delay, float duration)
    {
        bool isDown = GlobalRandom.Range(0, 2) == 1;
        _drop = Object.LocalMoveHeightTo(isDown ? -offset : offset, duration).Ease(MovingEase).Delay(GlobalRandom.Range(delay.Min, delay.Max));
    }

    private void PopIn()
    {
        _popIn?.Kill();
        VisualTransform.LocalScale = Vector3.Zero;
        _popIn = new Sequence()
            .Append(VisualTransform.ScaleTo(1.2f, 0.1f).Ease(Ease.OutCubic))
            .Append(VisualTransform.ScaleTo(1, 0.1f).Ease(Ease.InCubic))
            .TiedTo(this);
    }

    private void EndMotions()
    {
        _softDestroyTimer?.Dispose();
        _shake?.Kill();
        _softDestroy?.Kill();
        _drop?.Kill();
    }
}
