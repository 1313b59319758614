using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Core.Numbers;

namespace Oskavel.Game.Flow.Shell.LoadingScreens;

/// <summary>Lays hexagons over the screen, each at its own moment, and takes them away in the same manner.</summary>
public sealed class HexDissolve : ScreenDissolveBase
{
    private readonly List<Tween> _dissolveTweens = [];

    /// <summary>Together they cover the screen.</summary>
    public required IReadOnlyList<SceneObject> Hexes { get; init; }

    /// <summary>Of a hexagon that is there.</summary>
    public float NormalScale { get; init; } = 1;

    public Ease Ease { get; init; } = Ease.OutQuad;

    /// <summary>The seconds that a hexagon waits, from the fewest to the most.</summary>
    public Vec2 HexDissolveDelayRange { get; init; } = new(0.1f, 0.6f);

    private RandomSource Random => field ??= GlobalRandom.Fork();

    /// <summary>Ignores cancellation, so that the screen is never left half covered.</summary>
    public override Task Dissolve(float totalDuration, bool isVisibleAtEnd, CancellationToken token)
    {
        // The direction may reverse while an earlier dissolve is still playing.
        foreach (Tween tween in _dissolveTweens.ToArray())
            tween.Kill();
        _dissolveTweens.Clear();
        foreach (SceneObject hex in Hexes)
        {
            float delay = Random.Range(HexDissolveDelayRange.X, HexDissolveDelayRange.Y);
            _dissolveTweens.Add(hex
                .ScaleTo(isVisibleAtEnd ? NormalScale : 0, totalDuration - delay * totalDuration)
                .Delay(delay)
                .Ease(Ease)
                .OnRealTime());
        }

        return Task.WhenAll(_dissolveTweens.ConvertAll(static tween => tween.Ended()));
    }

    public override void ShowInstant(bool isShow)
    {
        foreach (SceneObject hex in Hexes)
            hex.LocalScale = new(isShow ? NormalScale : 0);
    }
}
