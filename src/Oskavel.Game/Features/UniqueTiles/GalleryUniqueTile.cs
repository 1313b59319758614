using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.UniqueTiles;

/// <summary>One unique tile as the gallery lists it.</summary>
/// <param name="HexCoverData">Null when its biome has no template for it.</param>
/// <param name="Name">The text code of its name.</param>
public sealed record GalleryUniqueTile(HexCoverData? HexCoverData, UnlockState UnlockState, string UnlockKey, string Name);
