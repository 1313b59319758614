namespace Oskavel.Game.Generation;

/// <summary>Marks a tile from which a cover wave runs when it is placed, beginning at a side of the tile.</summary>
public sealed record HexCoverWaveData(int Origin);
