using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.Production;

/// <summary>A production building on the board. Each of its levels pays the same.</summary>
public sealed class ProductionSimple(GameHex gameHex, HexQuestData hexQuestData, int nextRewardCount)
    : ProductionBuilding(gameHex, hexQuestData)
{
    public string ProductionUniqueId => HexQuestData.UniqueId;

    /// <summary>The tiles that a level paid when the building was placed.</summary>
    public int NextRewardCount => nextRewardCount;

    public override int TilesDue => LevelsDue * nextRewardCount;
}
