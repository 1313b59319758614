using System.Numerics;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Flow.Sessions;

/// <summary>What a session begins with. A new level leaves out what only one that is played on can have.</summary>
public sealed record SessionSetup
{
    /// <summary>A new one unless a saved level brings its own.</summary>
    public string Guid
    {
        get => field ??= SaveManager.GenerateNewSessionGuid();
        init;
    }

    public LevelTypes LevelType { get; init; }
    public int Id { get; init; }
    public BiomeTypes Biome { get; init; } = BiomeTypes.Standard;
    public DifficultyTypes Difficulty { get; init; }

    /// <summary>How far the player has come on the level map.</summary>
    public int Progress { get; init; }

    /// <summary>The stars that win the level.</summary>
    public int ScoreToWin { get; init; }

    public GenerationRule? GenerationRule { get; init; }
    public int SoftReward { get; init; }
    public int HardReward { get; init; }

    public int Score { get; init; }
    public int Tiles { get; init; }
    public int Keys { get; init; }

    /// <summary>The soft currency that a bonus level has paid so far.</summary>
    public int Soft { get; init; }

    public int Turn { get; init; }

    /// <summary>In seconds.</summary>
    public int TimePlayed { get; init; }

    /// <summary>How often the player has gone on after a loss.</summary>
    public int ContinuesCount { get; init; }

    public Vector3 FocusInitial { get; init; }
    public float ZoomInitial { get; init; }

    /// <summary>The tiles of the hand.</summary>
    public IReadOnlyList<CoverData> InitialCovers { get; init; } = [];

    /// <summary>The level that is played on; null for one that begins.</summary>
    public SessionData? Saved { get; init; }

    /// <summary>The board comes back from a save.</summary>
    public bool CreatedFromSave => Saved?.Grid != null;

    public bool IsCompleted { get; init; }
    public bool IsRewardReceived { get; init; }
    public bool IsChestReceived { get; init; }

    /// <summary>Texts that features keep with the level.</summary>
    public IReadOnlyDictionary<string, string> CustomData { get; init; } = new Dictionary<string, string>();
}
