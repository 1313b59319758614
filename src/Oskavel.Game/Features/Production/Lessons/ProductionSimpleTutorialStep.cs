using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Tutorial;

namespace Oskavel.Game.Features.Production.Lessons;

/// <summary>A lesson that points to a building and to the ring over its roof.</summary>
public abstract class ProductionSimpleTutorialStep : TutorialStep
{
    /// <summary>The seconds before something is shown.</summary>
    protected const float Delay = 0.6f;

    /// <summary>Between the ring, or the middle of the building's tile, and the edge of the light, in interface units.</summary>
    private const float Margin = 72;

    /// <summary>How far behind the middle of the building's tile its ring is seen.</summary>
    private const float ReachOfRing = 1.5f;

    [Peer] protected ProductionSimpleManager _productionSimpleManager = null!;

    /// <summary>Looks at a building, and darkens the screen around it.</summary>
    protected void Show(ProductionSimple production)
    {
        BringIntoView(production.GridPos);
        BringIntoView(HexCoordExt.GridPosFromWorld(production.WorldPos + _gameManager.FocusDirection.Value * ReachOfRing));
        Func<Vector3> badge = Over(() => production.RewardPos), building = OverWorld(production.WorldPos);
        After(Delay, () => Highlight([badge, building], Margin));
    }
}
