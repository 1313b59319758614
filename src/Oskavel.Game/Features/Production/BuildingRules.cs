using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Generation.Hand;

namespace Oskavel.Game.Features.Production;

/// <summary>The rules that productions and quests have in common.</summary>
public static class BuildingRules
{
    public static bool HasBuilding(CoverTypes cover) =>
        cover is not (CoverTypes.None or CoverTypes.Gold or CoverTypes.Dummy or CoverTypes.Mystic or CoverTypes.Chameleon);

    /// <summary>A whole tile of one cover with its building, at level 0 and without targets.</summary>
    public static HexCoverData CreateTile(CoversManager coversManager, BiomeTypes biome, CoverTypes coverType)
    {
        string? name = coversManager.GetCoverName(biome, coverType, 6, CoverRarityTypes.Production, typeof(CoverProductionSimple));
        var tile = HexCoverData.CreateSolid(biome, CoverRarityTypes.Production, coverType, name);
        tile.CreateQuest(new HexQuestData(coverType));
        return tile;
    }

    /// <summary>The sides that a cover with so many buildings must exceed to get another. Beyond the list, its last step repeats.</summary>
    public static int GetTargetSectorsCount(IReadOnlyList<int> needs, int buildings) => needs switch
    {
        [] => 0,
        _ when buildings < needs.Count => needs[buildings],
        [var only] => only * (buildings + 1),
        [.., var before, var last] => last + (last - before) * (buildings - needs.Count + 1),
    };

    /// <summary>Whether the board and the hand together have more sides of a cover than are needed. A need of 0 is never met.</summary>
    public static bool HasEnoughSides(GridBehaviour board, TilesHand hand, CoverTypes cover, int need) =>
        need > 0 && board.GetCoverTypeTotalStats(cover) + hand.GetCoverTypeCount(cover) > need;

    /// <summary>Returns a new list. What each target loses is rounded down.</summary>
    public static IReadOnlyList<int> Discount(IEnumerable<int> targets, IEnumerable<IProdProgressDiscount> discounts)
    {
        long percent = discounts.Sum(static discount => discount.GetPercentDiscount());
        return [.. targets.Select(target => target - (int)(target * percent / 100f))];
    }
}
