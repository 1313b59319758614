using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Generation;

/// <summary>A whole tile that is drawn among others.</summary>
public sealed class TileWeightedScheme : TileScheme, IWeighedElement
{
    private float _weightMult = 1;

    public TileWeightedScheme()
    {
    }

    /// <summary>A copy that is as likely as the other was authored.</summary>
    public TileWeightedScheme(TileWeightedScheme source)
    {
        Weight = source.Weight;
        Sectors = [.. source.Sectors];
    }

    public float Weight { get; set; } = 1;

    public float GetWeight() => Weight * _weightMult;

    /// <summary>Makes it more likely by a share of its own weight.</summary>
    public void AddMult(float delta) => _weightMult += delta;
}
