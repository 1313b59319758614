using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core.Collections;

namespace Oskavel.Game.Features.BoardEffects.Throwing;

/// <summary>Finds the cells on which thrown effects land.</summary>
/// <param name="isTaken">True for a place where nothing can land.</param>
public sealed class ThrowingTargets(GridBehaviour grid, ThrowingSettings settings, Func<HexCoord, bool> isTaken)
{
    /// <summary>
    /// Scatters places over the rings of the throw range by the board's weights. If there is no room it goes on outwards ring by
    /// ring, and at last takes free slots. It may return fewer places than were asked for.
    /// </summary>
    public List<HexCoord> GetRandomThrowingPositions(HexCoord source, int count)
    {
        List<ThrowingPosition> weighted = [];
        for (int distance = settings.ThrowRange.X; distance <= settings.ThrowRange.Y; distance++)
        {
            foreach (HexCoord place in FreeCellsOfRing(source, distance))
                weighted.Add(new ThrowingPosition(place, grid.GetHexWeightForEffect(place, EffectWithGridWeightType.BoardEffect)));
        }

        List<HexCoord> positions = [];
        while (positions.Count < count && weighted.RandomElementByWeight() is { } picked)
        {
            weighted.Remove(picked);
            positions.Add(picked.Position);
        }

        for (int distance = settings.ThrowRange.Y + 1; distance <= settings.ThrowMaxDist && positions.Count < count; distance++)
            positions.AddRange(ListExt.Shuffled(FreeCellsOfRing(source, distance)).Take(count - positions.Count));

        for (int missing = count - positions.Count; missing > 0 && grid.BoundHexes.Count > 0; missing--)
        {
            HexCoord slot = grid.BoundHexes.Keys.ElementAt(GlobalRandom.Range(0, grid.BoundHexes.Count));
            if (!positions.Contains(slot))
                positions.Add(slot);
        }

        return positions;
    }

    /// <summary>A place for each cell of a turned layout that keeps its shape; empty if it fits nowhere.</summary>
    public List<HexCoord> GetLockedThrowingPositions(HexCoord source, IReadOnlyList<Hex> effectHexes, int sextantRotation)
    {
        for (int distance = GlobalRandom.Range(settings.ThrowRange.X, settings.ThrowRange.Y + 1); distance <= settings.ThrowMaxDist; distance++)
        {
            foreach (HexCoord anchor in ListExt.Shuffled(HexCoord.SingleRing(source, distance)))
            {
                List<HexCoord> positions = [.. effectHexes.Select(hex => anchor + hex.HexCoord.RotateAround(HexCoord.Zero, sextantRotation))];
                if (!positions.Any(isTaken))
                    return positions;
            }
        }

        return [];
    }

    /// <summary>The place itself if it is free, else the first free one of the rings around it, else the place itself after all.</summary>
    public HexCoord FindFreeHexNearGivenHex(HexCoord start)
    {
        for (int distance = 1; distance < settings.ThrowMaxDist && isTaken(start); distance++)
        {
            if (FreeCellsOfRing(start, distance) is [HexCoord first, ..])
                return first;
        }

        return start;
    }

    private List<HexCoord> FreeCellsOfRing(HexCoord center, int distance) => HexCoord.SingleRing(center, distance).FindAll(place => !isTaken(place));

    private sealed record ThrowingPosition(HexCoord Position, float Weight) : IWeighedElement
    {
        float IWeighedElement.GetWeight() => Weight;
    }
}
