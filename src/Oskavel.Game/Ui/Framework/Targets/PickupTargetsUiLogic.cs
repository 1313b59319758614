using Oskavel.Game.Board.Grid;

namespace Oskavel.Game.Ui.Framework.Targets;

/// <summary>Points to pickups that lie out of view.</summary>
public sealed class PickupTargetsUiLogic(GridBehaviour gridBehaviour) : BaseTargetsUiLogic
{
    public GridBehaviour GridBehaviour { get; } = gridBehaviour;
}
