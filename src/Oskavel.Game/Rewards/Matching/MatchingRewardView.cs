using System.Globalization;
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Rewards.Matching;

/// <summary>Floats over the pending tile with the tiles that it would pay, and sends a spark to it from every matching neighbour.</summary>
public sealed class MatchingRewardView : Component
{
    private readonly List<(MatchingRewardParticle Particle, Tween Flight)> _particles = [];
    private IDisposable? _subscription;
    private Tween? _bonusAnimation;

    /// <summary>Holds the badges. It moves to the canvas of the texts over the board, and is active while there is a preview.</summary>
    public required Pinned VisualRoot { get; init; }

    /// <summary>The badge of a tile that pays.</summary>
    public required SceneObject RewardRoot { get; init; }

    /// <summary>The badge of a matching tile that pays nothing.</summary>
    public required SceneObject EmptyRewardRoot { get; init; }

    public required Label AmountLabel { get; init; }

    /// <summary>Plays while matching sides add to the reward.</summary>
    public required AuthoredTween DeckAnimationScaleTween { get; init; }

    public required ITemplate<MatchingRewardParticle> ConnectionParticle { get; init; }

    /// <summary>In seconds.</summary>
    public float ConnectionParticleFlyTime { get; init; } = 1;

    /// <summary>Added to the point where a spark lands.</summary>
    public Vector3 ConnectionParticlePositionCorrection { get; init; } = new(0, -0.2f, 0);

    public void Init(MatchingRewardManager manager) => _subscription = manager.RewardResult.Subscribe(result =>
    {
        Clear();
        if (result != null)
            Show(result, manager.Config.IsMatchingTileModeEnabled);
    });

    public void NeighboursMatchingView(IEnumerable<HexCoord> positions, HexCoord originPos)
    {
        foreach (HexCoord position in positions)
            SpawnConnectionParticle(position, originPos);
    }

    public void SpawnConnectionParticle(HexCoord position, HexCoord originPos)
    {
        MatchingRewardParticle particle = Pool.Instance.CreateObject(ConnectionParticle, Object, position.WorldPosition(), Quaternion.Identity)!;
        Tween flight = particle.Object
            .JumpTo(originPos.WorldPosition() + ConnectionParticlePositionCorrection, height: 0.5f, jumps: 1, ConnectionParticleFlyTime)
            .Ease(Ease.InOutSine)
            .OnComplete(() => particle.Object.SetActive(false));
        _particles.Add((particle, flight));
    }

    protected override void OnStart()
    {
        World world = Runtime.Current.World;
        VisualRoot.Object.SetParent(world.Require<UITextManager>().Object, keepWorldPlace: false);
        VisualRoot.Camera = world.Require<CameraController>().GetCamera();
    }

    protected override void OnDestroy() => _subscription?.Dispose();

    private void Clear()
    {
        foreach ((MatchingRewardParticle particle, Tween flight) in _particles)
        {
            flight.Kill();
            particle.ReturnToPool();
        }

        _particles.Clear();

        // It would write the sum of the earlier preview when it ends.
        _bonusAnimation?.Kill();
        AmountLabel.Object.LocalScale = Vector3.One;
        DeckAnimationScaleTween.Rewind();
        VisualRoot.Object.SetActive(false);
    }

    private void Show(MatchingRewardManager.MatchingRewardResult result, bool isMatchingTileMode)
    {
        int amount = result.RewardAmount, guaranteed = isMatchingTileMode ? result.BaseReward : 0;
        VisualRoot.Point = Object.Position = result.HexCoord.WorldPosition();
        VisualRoot.Object.SetActive(true);
        EmptyRewardRoot.SetActive(isMatchingTileMode && amount == 0 && guaranteed == 0);
        RewardRoot.SetActive(amount > 0);
        ShowAmount(amount);
        if (amount < 1)
            return;

        if (amount > guaranteed)
        {
            DeckAnimationScaleTween.Restart();
            NeighboursMatchingView(result.MatchedPositions, result.HexCoord);
        }

        if (result.BonusReward > 0)
        {
            _bonusAnimation = AmountLabel.Object.PunchScale(Vector3.One, 0.5f, vibrato: 5, elasticity: 1)
                .Ease(Ease.OutQuad)
                .Delay(ConnectionParticleFlyTime + 0.2f)
                .OnComplete(() => ShowAmount(amount + result.BonusReward));
        }
    }

    private void ShowAmount(int amount) => AmountLabel.Text = amount.ToString(CultureInfo.InvariantCulture);
}
