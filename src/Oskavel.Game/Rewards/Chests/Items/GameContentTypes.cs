namespace Oskavel.Game.Rewards.Chests.Items;

/// <summary>The kinds of collectable things: landmarks, blueprints of super tiles, and creatures.</summary>
public enum GameContentTypes
{
    Unique = 0,
    Super = 1,
    Life = 2,
}
