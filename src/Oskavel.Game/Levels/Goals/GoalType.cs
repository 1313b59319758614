namespace Oskavel.Game.Levels.Goals;

/// <summary>What a goal asks for. The numbers are stored.</summary>
public enum GoalType
{
    Unknown = 0,
    CollectStars = 10,
    MatchCoverType = 20,
    AreaCoverType = 30,
    FinishSuperTiles = 40,
    GetProductionIncome = 50,
    MysticTilesActivation = 60,
    MultiStarsCollect = 70,
    BuildPath = 80,

    /// <summary>A placeholder in a list; it requires nothing.</summary>
    Dummy = int.MaxValue,
}
