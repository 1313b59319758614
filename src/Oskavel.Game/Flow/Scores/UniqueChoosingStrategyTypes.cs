namespace Oskavel.Game.Flow.Scores;

/// <summary>How the unique tile is chosen that the score bar pays.</summary>
public enum UniqueChoosingStrategyTypes
{
    Simple = 0,
    PayersWithHard = 1,
}
