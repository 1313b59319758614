using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Features.Creatures;

/// <summary>Where, how often and in what numbers one kind of creature appears.</summary>
public sealed record LifeConfig
{
    public string LifeId
    {
        get;
        init => field = value.Trim();
    } = "";

    public LifeMode Mode { get; init; }

    /// <summary>For AI: the cover that it lives on.</summary>
    public CoverTypes CoverType { get; init; }

    /// <summary>One creature lives on so many free targets, or triangles of its cover. With 0 the kind never appears.</summary>
    public int SpawnConditionValue { get; init; }

    /// <summary>The kinds of a group share a timer.</summary>
    public int DelaySpawnGroup { get; init; }

    /// <summary>For Target: all that are missing appear at once.</summary>
    public bool SpawnMany { get; init; }

    /// <summary>0 is no limit.</summary>
    public int MaxCount { get; init; }

    /// <summary>For AI, in seconds. Below 1 it stays until the board is cleared.</summary>
    public int LifeTime { get; init; }

    public int MaxCountGallery { get; init; } = 2;

    /// <summary>Added to its height in a preview.</summary>
    public float HeightOverrideGallery { get; init; }

    public float ScaleGallery { get; init; } = 1;

    /// <summary>How many creatures so many targets or triangles support.</summary>
    public int GetPopulation(int room) => SpawnConditionValue == 0 ? 0 : room / SpawnConditionValue;

    public bool IsAtLimit(int alive) => MaxCount != 0 && alive >= MaxCount;
}
