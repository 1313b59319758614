using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Generation.Generator;

/// <summary>The covers of a possible tile, and how well it would fit the board.</summary>
public readonly record struct HexVariantWithScore(ByteRing Variant, int Score)
{
    public override string ToString() => $"Variant: {Variant.ToString().Replace('-', ' ')} Score: {Score}";
}
