namespace Oskavel.Game.Flow.Sessions;

/// <summary>What the player earns and spends within one level.</summary>
public enum SessionResourceTypes
{
    Stars = 0,
    Tiles = 1,
    Keys = 2,
    Soft = 3,
}
