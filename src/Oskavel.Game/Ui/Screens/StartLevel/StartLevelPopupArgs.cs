using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Ui.Screens.StartLevel;

/// <summary>What the player is shown about a level before playing it.</summary>
public sealed class StartLevelPopupArgs
{
    /// <summary>Null for a new endless land.</summary>
    public Level? Level { get; init; }

    public int Id { get; init; }
    public BiomeTypes Biome { get; init; } = BiomeTypes.Standard;
    public LevelTypes LeveType { get; init; }

    /// <summary>Whether there is a save to continue from.</summary>
    public bool CanContinue { get; init; }

    /// <summary>Whether tiles lie on the board of that save. They are gone when the level begins again.</summary>
    public bool HasTiles { get; init; }

    public int Reward { get; init; }
    public int HardReward { get; init; }
    public int CurScore { get; init; }
    public int TargetScore { get; init; }
    public bool IsRewardReceived { get; init; }
    public bool IsComplete { get; init; }

    /// <summary>How the tiles of a new endless land are made. Levels have their own.</summary>
    public GenerationRule? GenRule { get; init; }

    public static StartLevelPopupArgs Of(Level level, SaveManager saves) => Of(level, saves.GetLevelSaveEntry(level.LevelType, level.Id));

    private static StartLevelPopupArgs Of(Level level, SessionInfo? save) => new()
    {
        Level = level,
        LeveType = level.LevelType,
        Id = level.Id,
        Biome = level.Biome,
        TargetScore = level.Data.ScoreToWin,
        Reward = level.Data.SoftReward,
        HardReward = level.Data.HardReward,
        IsComplete = level.State.Value == LevelStates.Complete,
        CanContinue = save != null,
        HasTiles = save is { TilesPlaced: > 0 },
        CurScore = level.Score.Value,
        IsRewardReceived = level.IsRewardReceived,
    };
}
