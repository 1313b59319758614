using Oskavel.Game.Board.Covers;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Flow;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Features.Creatures;

/// <summary>All that is authored about one kind of creature. <see cref="LifeConfig"/> explains the numbers.</summary>
public sealed class CreatureRow
{
    /// <summary>Its life id, the key of its unlock and the text code of its name. Players' saves hold it, so it never changes.</summary>
    public string Key
    {
        get;
        init => field = value.Trim();
    } = "";

    /// <summary>The name of its class in Art/Creatures/Models, or "Smoke".</summary>
    public string Model { get; init; } = "";

    public LifeMode Mode { get; init; } = LifeMode.AI;
    public CoverTypes Cover { get; init; }
    public RarityType Rarity { get; init; }

    /// <summary>What the grown ones are heard with; NONE for a silent kind.</summary>
    public SoundPlacements Sound { get; init; }

    /// <summary>Null for a kind that is there from the start and is not collected.</summary>
    public LifeUnlockType? Unlock { get; init; }

    /// <summary>For Level: the id of the level whose win unlocks it.</summary>
    public int LevelId { get; init; }

    public LevelTypes LevelType { get; init; } = LevelTypes.Main;
    public int CollectionNumber { get; init; } = 1;

    /// <summary>One creature lives on so many free targets, or triangles of its cover.</summary>
    public int Divisor { get; init; } = 6;

    public int SpawnGroup { get; init; }
    public bool SpawnMany { get; init; }
    public int MaxCount { get; init; } = 4;

    /// <summary>Creatures come and go, so that they spread over a board that grows.</summary>
    public int LifeTime { get; init; } = 150;

    public int CountInGallery { get; init; } = 3;
    public float HeightInGallery { get; init; }
    public float ScaleInGallery { get; init; } = 3.8f;

    public LifeConfig ToLifeConfig() => new()
    {
        LifeId = Key,
        Mode = Mode,
        CoverType = Cover,
        SpawnConditionValue = Divisor,
        DelaySpawnGroup = SpawnGroup,
        SpawnMany = SpawnMany,
        MaxCount = MaxCount,
        LifeTime = LifeTime,
        MaxCountGallery = CountInGallery,
        HeightOverrideGallery = HeightInGallery,
        ScaleGallery = ScaleInGallery,
    };

    /// <summary>Returns null for a kind that is there from the start.</summary>
    public LifeUnlockConfig? ToUnlockConfig() => Unlock is not { } type ? null : new()
    {
        UnlockKey = Key,
        LocalisationKey = Key,
        UnlockType = type,
        UnlockByLevelLevelType = LevelType,
        UnlockByLevelLevel = LevelId,
        CollectionNumber = CollectionNumber,
    };
}
