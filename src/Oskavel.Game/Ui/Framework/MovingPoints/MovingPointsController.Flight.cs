/*
 * Runs the flights that the creating methods ask for. LetFly wraps each share in a MovingPoint,
 * creates a visible point for it and keeps the load in _flying until it is paid. A sequence
 * scatters the point, pauses, and sends it along the arc of FlyTo; its completion destroys the
 * point and lands the load. LandAll can pay a load earlier, and the point then arrives without
 * sound or vibration.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;

namespace Oskavel.Game.Ui.Framework.MovingPoints;

/// <summary>A point appears, scatters, rests for a moment, and flies to its counter in an arc.</summary>
public sealed partial class MovingPointsController
{
    private const float AmountDuration = 1f;

    /// <summary>How far the path bends to one side, as a part of its length.</summary>
    private const float MaxBend = 0.2f;

    /// <summary>The distance that a point keeps from the edges of the screen, in viewport units.</summary>
    private const float Margin = 0.05f;

    private RandomSource Random => field ??= GlobalRandom.Fork();

    /// <summary>Flies between two viewport positions and carries nothing. Completes on arrival.</summary>
    public async Task CreateMovingPointFromViewportPosToViewport(MovingPointTypes type, Vector2 fromViewportPos, Vector2 targetViewportPos)
    {
        if (GetCollectParams(type) is not { } look)
            return;

        ShowAmount(look, fromViewportPos);
        SceneObject point = CreatePoint(look, fromViewportPos);
        await FlyTo(point, ViewportToUi(targetViewportPos), look).Delay(Random.Range(0, look.MaxDelayBeforeFly));
        // Clear destroys the children of this object, so the point may be gone after the await.
        if (!point.Alive())
            return;
        point.Destroy();
        TellArrival(look);
    }

    private void LetFly(
        RewardCollectParams look, IReadOnlyList<int> shares, Vector2 startViewportPos, Vector3 target,
        Action<int>? collectAction, Action? collectAllAction, Action<SceneObject>? spawnAction = null)
    {
        int left = shares.Count;
        // Without shares no point lands to call CountLanded, so the final callback runs here.
        if (left == 0)
            collectAllAction?.Invoke();
        foreach (int share in shares)
            LetFly(look, new MovingPoint(share, collectAction, CountLanded), startViewportPos, target, spawnAction);

        // Each load lands at most once, in flight or through LandAll, so the count reaches 0 with
        // the last share.
        void CountLanded()
        {
            if (--left == 0)
                collectAllAction?.Invoke();
        }
    }

    private SceneObject LetFly(
        RewardCollectParams look, MovingPoint load, Vector2 startViewportPos, Vector3 target, Action<SceneObject>? spawnAction = null)
    {
        float pause = Random.Range(0, look.MaxDelayBeforeFly);
        SceneObject point = CreatePoint(look, startViewportPos);
        spawnAction?.Invoke(point);
        // From here on LandAll can pay this share, even while the point is still moving.
        _flying.Add(load);

        Vector2 scatter = look.FuzzDirType == FuzzDirectionTypes.Up ? Vector2.UnitY : Random.InsideUnitDisc();
        // Keep it on the screen.
        Vector3 scattered = Vector3.Clamp(
            point.Position + new Vector3(scatter * look.FuzzRadius, 0), ViewportToUi(new Vector2(Margin)), ViewportToUi(new Vector2(1 - Margin)));
        new Sequence()
            .Append(Eased(point.MoveTo(scattered, Draw(look.FuzzDurationRange)), look.FuzzEase))
            .AppendPause(pause)
            .Append(FlyTo(point, target, look))
            .OnComplete(() =>
            {
                point.Destroy();
                _flying.Remove(load);
                // False if LandAll has already paid the load or its share is below 1.
                if (load.Land())
                    TellArrival(look);
            });
        return point;
    }

    private Tween FlyTo(SceneObject point, Vector3 target, RewardCollectParams look)
    {
        float bend = Random.Range(-MaxBend, MaxBend);
        var end = new Vector3(target.X, target.Y, Object.Position.Z);
        return Eased(
            Tween.Of(point, static p => p.Position, static (p, position) => p.Position = position, end, Draw(look.FlyDurationRange), Bow),
            look.FlyEase);

        // The sideways offset is the line turned by 90 degrees, times 4 * bend * way * (1 - way):
        // zero at both ends and largest halfway. With a line of length 10 and a bend of 0.2, the
        // middle lies 2 units aside. The clamping box is widened to hold both ends, so a counter
        // inside the margin is still reached exactly.
        Vector3 Bow(Vector3 from, Vector3 to, float way)
        {
            Vector3 line = to - from;
            Vector3 place = from + line * way + new Vector3(-line.Y, line.X, 0) * (4 * bend * way * (1 - way));
            // The counters lie near the edge, and an arc could lead off the screen.
            return Vector3.Clamp(
                place,
                Vector3.Min(ViewportToUi(new Vector2(Margin)), Vector3.Min(from, to)),
                Vector3.Max(ViewportToUi(new Vector2(1 - Margin)), Vector3.Max(from, to)));
        }
    }

    /// <summary>
    /// The point becomes a child of this object, which is how Clear finds it.
    /// </summary>
    private SceneObject CreatePoint(RewardCollectParams look, Vector2 viewportPos)
    {
        SceneObject point = look.MovingPointPrefab!.Create(Object).Object;
        point.Position = ViewportToUi(viewportPos);
        return point;
    }

    private void ShowAmount(RewardCollectParams look, Vector2 viewportPos)
    {
        if (look.MovingPointAmountPrefab?.Create(Object).Object is not { } amount)
            return;

        amount.Position = ViewportToUi(viewportPos);
        Runtime.Current.Timers.After(AmountDuration, amount.Destroy);
    }

    /// <summary>
    /// Takes the depth of this object, so that all points move in one plane.
    /// </summary>
    private Vector3 ViewportToUi(Vector2 viewportPos) =>
        _uiCamera.ViewportToWorld(new Vector3(viewportPos, 0)) with { Z = Object.Position.Z };

    private float Draw(Vec2 range) => Random.Range(range.X, range.Y);

    private static Tween Eased(Tween tween, Curve? curve) => curve == null ? tween : tween.Ease(curve);

    private void TellArrival(RewardCollectParams look)
    {
        SoundManager.Instance.PlaySound(look.RewardCollectSoundPlacment);
        TryToHaptic(look.Haptic);
    }

    private void TryToHaptic(GameHapticTypes hapticType)
    {
        double now = Runtime.Current.Clock.ExactRealTime;
        // With an interval of 0.1, arrivals at 0, 0.05 and 0.12 seconds vibrate at 0 and 0.12. A
        // skipped arrival doesn't restart the interval.
        if (now - _lastHapticTime < Config.HapticMinInterval)
            return;

        _lastHapticTime = now;
        _vibrationsManager?.TriggerHapticType(hapticType);
    }
}
