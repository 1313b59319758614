using Oskavel.Engine.Effects;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;
using R3;

namespace Oskavel.Game.Board.Looks;

/// <summary>Stretches an effect over the placed tiles, with as many particles as their area asks for.</summary>
public sealed class ParticleBoundsExtender : Component
{
    [Peer] private GridBehaviour _gridBehaviour = null!;
    private IDisposable? _subscription;

    /// <summary>It emits from a box, and lies on another object, which is inactive while the board is empty.</summary>
    public ParticleSystem? ParticleSystem { get; set; }

    public float MaxParticlesPerSquareMeter { get; set; } = 1;

    public float RateOverTimePerSquareMeter { get; set; } = 0.1f;

    public void UpdateFX(Bounds bounds, int gameHexesCount)
    {
        if (ParticleSystem is not { } particles)
            return;

        float area = bounds.Size.X * bounds.Size.Z;
        particles.MaxParticles = (int)MathF.Ceiling(area * MaxParticlesPerSquareMeter);
        particles.Rate = area * RateOverTimePerSquareMeter;
        if (particles.Emission is BoxEmission box)
            (box.Center, box.Size) = (bounds.Center, bounds.Size with { Y = box.Size.Y });
        particles.Object.SetActive(gameHexesCount > 0);
    }

    protected override void OnWake()
    {
        _subscription = LatestOfSeveral
            .CombineLatest(_gridBehaviour.OnBoundsEncapsulated, _gridBehaviour.GameHexes.CountChanged, static (bounds, count) => (bounds, count))
            .Subscribe(board => UpdateFX(board.bounds, board.count));
    }

    protected override void OnEnable() => UpdateFX(_gridBehaviour.GetGridBounds, _gridBehaviour.GameHexes.Count);

    protected override void OnDestroy() => _subscription?.Dispose();
}
