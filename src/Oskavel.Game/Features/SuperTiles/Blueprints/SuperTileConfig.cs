using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Flow;

namespace Oskavel.Game.Features.SuperTiles.Blueprints;

/// <summary>One great building and its blueprint: a row of its biome's table. All hexes are in the blueprint's own frame.</summary>
public sealed class SuperTileConfig
{
    /// <summary>Also its unlock key.</summary>
    public string UniqId
    {
        get;
        init => field = value.Trim();
    } = "";

    /// <summary>Earlier ids, by which old saves still find it.</summary>
    public IReadOnlyList<string> FormerlyKnownAs { get; init; } = [];

    public RarityType Rarity { get; init; }

    /// <summary>The authored rule, or null. Ask <c>SuperTileManagerConfig.GetUnlockConfigs</c>, which knows the remote rules too.</summary>
    public SuperTileUnlockConfig? Unlock { get; init; }

    /// <summary>The player's very first super-part tile offers it. It has to require Town at (0, 0).</summary>
    public bool IsTutorial { get; init; }

    /// <summary>May be offered again in a level where duplicates are switched off.</summary>
    public bool Duplicatable { get; init; }

    /// <summary>Its hexes, each with the cover that it requires.</summary>
    public IReadOnlyList<HexSingleCoverType> HexScheme { get; init; } = [];

    /// <summary>The hexes that may come to lie under the super-part tile.</summary>
    public IReadOnlyList<HexCoord> RotationPoints { get; init; } = [];

    /// <summary>The hexes that the board keeps free of upgrades; by default all of its own.</summary>
    public IReadOnlyList<HexCoord> ReservedHexCoords
    {
        get => field ??= [.. HexScheme.Select(hex => hex.HexCoord)];
        init;
    }

    /// <summary>The hexes that a line joins while the blueprint is positioned; by default all of its own.</summary>
    public IReadOnlyList<HexCoord> Connections
    {
        get => field ??= [.. HexScheme.Select(hex => hex.HexCoord)];
        init;
    }

    public SoundPlacements CompleteSound { get; init; } = SoundPlacements.SUPER_TILE_COMPLETE;

    public string GetNameKey() => $"super_tile_name_{UniqId}";

    /// <summary>Returns CoverTypes.None for a hex that is not in the scheme.</summary>
    public CoverTypes GetCoverType(HexCoord hex) => HexScheme.FirstOrDefault(entry => entry.HexCoord == hex)?.CoverType ?? CoverTypes.None;

    /// <summary>The cover of each rotation point, with repeats.</summary>
    public List<CoverTypes> GetOriginCoverTypes() => [.. RotationPoints.Select(GetCoverType).Where(cover => cover != CoverTypes.None)];

    public List<HexCoord> GetRotationPointsOfCoverType(CoverTypes coverType) => [.. RotationPoints.Where(point => GetCoverType(point) == coverType)];
}
