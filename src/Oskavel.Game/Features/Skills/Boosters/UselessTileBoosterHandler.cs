namespace Oskavel.Game.Features.Skills.Boosters;

/// <summary>Mixes in tiles that fit nowhere, a few more with every turn.</summary>
public abstract class UselessTileBoosterHandler : BaseBoosterHandler
{
    /// <summary>The turns after which the chance begins to rise anew.</summary>
    public abstract int GetTurnCount();
}
