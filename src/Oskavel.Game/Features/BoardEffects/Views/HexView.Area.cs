/*
 * Finds the place for the sign of a locked area and hands area and place to the items that show
 * them. SetSubGroupedHexes stores both, and SetupLockedAreas passes them on again after each
 * update, since rebuilt items do not know them. When a flag is removed, its items run their
 * removal first, and their callback then forgets the area and updates the cell.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.BoardEffects.Items;
using Oskavel.Game.Features.BoardEffects.Kinds;

namespace Oskavel.Game.Features.BoardEffects.Views;

public sealed partial class HexView
{
    /// <summary>
    /// Both limits are squares of distances in the world: 1.5 for the farthest and 0.3 for near
    /// enough.
    /// </summary>
    private const float FarthestSquared = 2.25f;
    private const float NearEnoughSquared = 0.09f;

    private IReadOnlyList<Hex> _subGroupedHexes = [];
    private Vector3 _areaCentre;

    /// <summary>Where the sign of an area stands: at the mean of its cells, or near it where the mean lies outside the area.</summary>
    public static Vector3 GetAreaCentre(IReadOnlyList<Hex>? area)
    {
        if (area is null or [])
            return Vector3.Zero;

        Vector3 mean = HexCoordExt.MiddleOf([.. area.Select(static hex => hex.HexCoord)]);
        HexCoord nearest = area.MinBy(hex => Vector3.DistanceSquared(hex.HexCoord.WorldPosition(), mean))!.HexCoord;
        Vector3 point = nearest.WorldPosition(), toMean = mean - point;
        // With even the nearest cell 1.5 or more away from the mean, the sign stands on the flag's
        // cell, or on the first cell if none has a flag.
        if (toMean.LengthSquared() >= FarthestSquared)
            return (area.FirstOrDefault(static hex => hex.Effects.Any(IsFlag)) ?? area[0]).HexCoord.WorldPosition();
        if (toMean.LengthSquared() <= NearEnoughSquared)
            return mean;

        float degrees = MathF.Abs(MathF.Atan2(toMean.Z, toMean.X)) * Rotations.RadiansToDegrees;
        HexCoord first = nearest.Neighbor((int)MathF.Round((degrees - 30) / 60)), second = nearest.Neighbor((int)MathF.Round((degrees + 30) / 60));
        // The two neighbours decide how far the sign may leave the nearest cell: with both in the
        // area it stands at the mean, with one on the border shared with that neighbour, with none
        // on the cell's own middle.
        return (area.Any(hex => hex.HexCoord == first), area.Any(hex => hex.HexCoord == second)) switch
        {
            (true, true) => mean,
            (true, false) => (point + first.WorldPosition()) / 2,
            (false, true) => (point + second.WorldPosition()) / 2,
            _ => point,
        };
    }

    /// <summary>Takes the locked area whose flag stands on this cell.</summary>
    public void SetSubGroupedHexes(IReadOnlyList<Hex> area)
    {
        _subGroupedHexes = area;
        if (area.Count == 0)
            return;

        _areaCentre = GetAreaCentre(area);
        SetupLockedAreas();
        Hex.GetEffect<FlagForLocksTurnEffect>()?.AreaCenter = _areaCentre;
        Hex.GetEffect<FlagForLocksEffect>()?.AreaCenter = _areaCentre;
    }

    private void SetupLockedAreas()
    {
        if (_subGroupedHexes.Count == 0)
            return;

        foreach (ILockedAreaViewItem item in _items.Values.SelectMany(static items => items).OfType<ILockedAreaViewItem>())
            item.SetArea(_subGroupedHexes, _areaCentre);
    }

    private void ProcessRemove(EffectBase effect)
    {
        if (!IsFlag(effect) || !_items.TryGetValue(effect.GetEffectKey(), out List<HexViewItem>? items))
            return;

        // Loops over a copy, so a callback may change the list meanwhile.
        foreach (HexViewItem item in items.ToArray())
            item.Remove(RemoveFlagWithUpdateHex);
    }

    private void RemoveFlagWithUpdateHex(bool effectsCountChanged)
    {
        // Must be emptied before the update, which would otherwise hand the old area to the items
        // again.
        _subGroupedHexes = [];
        UpdateHex(effectsCountChanged);
    }
}
