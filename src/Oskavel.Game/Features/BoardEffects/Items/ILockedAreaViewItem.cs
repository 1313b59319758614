/*
 * Hands an item the cells of a locked area and their centre.
 */
using System.Numerics;

namespace Oskavel.Game.Features.BoardEffects.Items;

public interface ILockedAreaViewItem
{
    void SetArea(IReadOnlyList<Hex> area, Vector3 centre);
}
