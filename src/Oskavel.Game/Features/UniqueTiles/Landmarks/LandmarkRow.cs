using Oskavel.Game.Board.Covers;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Flow;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Features.UniqueTiles.Landmarks;

/// <summary>All that is authored about one landmark, which the rules call a unique tile.</summary>
public sealed class LandmarkRow
{
    /// <summary>The key of its unlock and the name of its template. Players' saves hold it, so it never changes.</summary>
    public string Key
    {
        get;
        init => field = value.Trim();
    } = "";

    /// <summary>The text code of its name; the key when no name is authored.</summary>
    public string Name
    {
        get => field.Length > 0 ? field : Key;
        init;
    } = "";

    /// <summary>The name of its class in the biome's folder of Art/Landmarks.</summary>
    public string Model { get; init; } = "";

    public CoverTypes Cover { get; init; }

    public RarityType Rarity { get; init; }

    /// <summary>How many tiles far it pays stars.</summary>
    public int Radius { get; init; } = 1;

    /// <summary>What is heard around it; NONE for a silent one.</summary>
    public SoundPlacements Sound { get; init; }

    public UniqueTileUnlockType Unlock { get; init; }

    /// <summary>For Classic and Chest: the least progress at which it may be offered.</summary>
    public int FromProgress { get; init; }

    /// <summary>For Level: the id of the level whose win unlocks it.</summary>
    public int LevelId { get; init; }

    /// <summary>For Level: the type of that level.</summary>
    public LevelTypes LevelType { get; init; } = LevelTypes.Main;

    /// <summary>Which of its biome's collections requires it, counted from 1; 0 when no collection does.</summary>
    public int CollectionNumber { get; init; }

    public UniqueTile ToUniqueTile() => new(Name, Key, Radius) { CoverType = Cover };

    public UniqueTileUnlockConfig ToUnlockConfig() => new()
    {
        UnlockKey = Key,
        UnlockType = Unlock,
        UnlockClassicMinimalLevel = FromProgress,
        UnlockByLevelLevelType = LevelType,
        UnlockByLevelLevel = LevelId,
    };
}
