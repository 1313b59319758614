using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Generation.Generator;

/// <summary>A place in the order in which features are asked for a tile.</summary>
/// <param name="ChargeFunc">Runs in place of the other while the feature is held back.</param>
/// <param name="GenFunc">Makes a tile, or null; with true when just this feature is wanted now.</param>
public sealed record TileGeneratorStage(
    TileGeneratorStageTypes StageType, int Order, Action? ChargeFunc, Func<bool, HexCoverData?> GenFunc);
