using Oskavel.Game.Board.Grid;

namespace Oskavel.Game.Ui.Framework.Targets;

/// <summary>Shows the multipliers beside the tile that is being placed.</summary>
public sealed class RewardTargetsUiLogic(GridBehaviour gridBehaviour) : BaseTargetsUiLogic
{
    public GridBehaviour GridBehaviour { get; } = gridBehaviour;
}
