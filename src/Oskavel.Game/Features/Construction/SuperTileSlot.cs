using Oskavel.Game.Features.SuperTiles.Blueprints;

namespace Oskavel.Game.Features.Construction;

/// <summary>A blueprint that is for sale, and its price in coins.</summary>
public sealed record SuperTileSlot(SuperTileConfig Config, int Cost);
