using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.Production;

namespace Oskavel.Game.Features.Quests;

/// <summary>The building of a quest tile on the board. Each of its levels has a reward of its own.</summary>
public sealed class Quest(QuestManager questManager, GameHex gameHex, HexQuestData hexQuestData) : ProductionBuilding(gameHex, hexQuestData)
{
    /// <summary>From 0: the number of levels that it has paid.</summary>
    public ReadOnlyReactiveValue<int> Level => CurRewardNum;

    /// <summary>The level that it has with the pending tile.</summary>
    public ReadOnlyReactiveValue<int> LevelNext => NextRewardNum;

    public override int TilesDue => Enumerable.Range(Level.Value, LevelsDue).Sum(questManager.GetQuestRewardWithExtras);

    /// <summary>Pays the levels that the board has reached. If its area has shrunk, its level drops, and can be earned again.</summary>
    public void ApplyProgress()
    {
        for (int level = Level.Value; level < LevelNext.Value; level++)
            questManager.QuestLevelUp(this, level);
        ApplyMeasured();
    }
}
