using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Generation;
using Oskavel.Game.Levels.Goals;

namespace Oskavel.Game.Board.Grid;

/// <summary>Where a tile fits best, by what placing it there would pay and by how it would help the goals of the level.</summary>
public sealed partial class GridBehaviour
{
    /// <summary>
    /// Tries a tile on a place in every rotation, a frozen one only in its own. The first of equally good rotations counts. False
    /// only when it can't be tried there.
    /// </summary>
    public bool TryOn(
        HexCoverData? hexCoverData, HexCoord gridPos, Predicate<HexCoord>? isAllowed, out int bestSextantRotation, out int bestScore)
    {
        bestSextantRotation = 0;
        bestScore = 0;
        if (hexCoverData == null || isAllowed?.Invoke(gridPos) == false)
            return false;

        TileCoverScheme scheme = hexCoverData.ToCoverScheme();
        int? frozen = FrozenRotationOf(hexCoverData);
        bestSextantRotation = frozen ?? 0;
        for (int rotation = frozen ?? 0; rotation <= (frozen ?? 5); rotation++)
        {
            int score = Score(hexCoverData, scheme.Rotate(rotation), gridPos);
            if (score > bestScore)
                (bestScore, bestSextantRotation) = (score, rotation);
        }

        return true;
    }

    /// <summary>What a tile earns on a place as it is turned.</summary>
    public int GetScore(HexCoverData tile, HexCoord gridPos, int sextantRotation) =>
        Score(tile, tile.ToCoverScheme().Rotate(MathExt.NormalizeCycledIndex(sextantRotation, 6)), gridPos);

    /// <summary>
    /// The best free slot for a tile, the first of equals. If no slot pays, or the accuracy roll fails, it is any slot in any
    /// rotation with the score 0. False when there is no slot to choose.
    /// </summary>
    /// <param name="accuracy">The chance, from 0 to 1, of really looking for the best.</param>
    public bool GetBestBoundHexPositionForTile(
        HexCoverData? hexCoverData,
        out HexCoord bestGridPos,
        out int bestScore,
        out int bestSextantRotation,
        float accuracy = 1,
        List<HexCoord>? restrictedPositions = null)
    {
        bestGridPos = HexCoord.Zero;
        bestScore = bestSextantRotation = 0;
        List<HexCoord> slots = [.. _boundHexes.Keys.Where(slot => restrictedPositions?.Contains(slot) != true)];
        if (slots.Count == 0)
            return false;

        if (RandomExt.RandRoll(accuracy))
            FindBest(hexCoverData, slots, ref bestGridPos, ref bestScore, ref bestSextantRotation);
        if (bestScore == 0)
        {
            bestGridPos = slots.RandomElement();
            bestSextantRotation = FrozenRotationOf(hexCoverData) ?? GlobalRandom.Range(0, 6);
        }

        return true;
    }

    /// <summary>The best free slot beside some places; any slot of the board where none of them pays.</summary>
    public HexCoord GetBestPositionInArea(HexCoverData hexCoverData, HashSet<HexCoord> area)
    {
        HexCoord bestGridPos = HexCoord.Zero;
        int bestScore = 0, rotation = 0;
        foreach (HexCoord hex in area)
        {
            foreach (HexCoord neighbour in hex.Neighbors())
            {
                if (_boundHexes.ContainsKey(neighbour))
                    FindBest(hexCoverData, [neighbour], ref bestGridPos, ref bestScore, ref rotation);
            }
        }

        return bestScore > 0 ? bestGridPos : _boundHexes.Keys.ToList().RandomElement();
    }

    /// <summary>Null for a tile that the player can turn.</summary>
    private static int? FrozenRotationOf(HexCoverData? tile) =>
        tile?.HexState == HexStates.RotationDisable ? MathExt.NormalizeCycledIndex(tile.SextantRotation, 6) : null;

    private void FindBest(
        HexCoverData? tile, List<HexCoord> slots, ref HexCoord bestGridPos, ref int bestScore, ref int bestSextantRotation)
    {
        foreach (HexCoord slot in slots)
        {
            if (TryOn(tile, slot, IsGridPosUnlocked, out int rotation, out int score) && score > bestScore)
                (bestGridPos, bestScore, bestSextantRotation) = (slot, score, rotation);
        }
    }

    private int Score(HexCoverData tile, TileCoverScheme turned, HexCoord gridPos)
    {
        int score = 0;
        for (int side = 0; side < 6; side++)
            score += ScoreSide(turned[side], gridPos, side);
        return score * _gameManager.Config.GetRewardMultForRarity(tile.TileType);
    }

    private int ScoreSide(CoverTypes cover, HexCoord gridPos, int side)
    {
        if (GetGameHex(gridPos.Neighbor(side)) is not { } neighbour
            || !TryGetTriCell(gridPos.GetOuterNeighborTriGridPos(side), out TriCell cell))
            return 0;

        // A chameleon side takes the cover that it faces.
        if (cover == CoverTypes.Chameleon && cell.CoverType != CoverTypes.Mystic)
            cover = cell.CoverType;
        bool isMatched = cell.CoverType == cover || cell.CoverType == CoverTypes.Chameleon;
        int score = 0;
        if (isMatched)
        {
            CoverRarityTypes rarity = neighbour.HexCoverData?.TileType ?? CoverRarityTypes.Common;
            score = _gameManager.Config.GetRewardMultForRarity(rarity)
                * (1 + _boosterManager.GetBonusValue<StarRewardBoosterHandler>(cover));
        }

        foreach (BaseGoal goal in _goalsManager.Goals)
        {
            if (goal.CanContributeIn(cover, gridPos, neighbour, isMatched))
                score++;
        }

        return score;
    }
}
