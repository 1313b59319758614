using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>A piece of a building, which lights up with the area of its cover.</summary>
/// <param name="localHexCoords">The hexes that it stands on, in the blueprint's own frame.</param>
public sealed class SuperTilePartHightLight(IReadOnlyList<HexCoord> localHexCoords, CoverTypes partCoverType) : Component
{
    public IReadOnlyList<HexCoord> LocalHexCoords => localHexCoords;
    public CoverTypes PartCoverType => partCoverType;

    /// <summary>Switches every <see cref="CoverMaterialSwitcher"/> on and below its object.</summary>
    public void SwitchCoverState(CoverStates state)
    {
        foreach (CoverMaterialSwitcher switcher in Object.GetAllInChildren<CoverMaterialSwitcher>(includeInactive: true))
            switcher.SwitchCoverState(state);
    }
}
