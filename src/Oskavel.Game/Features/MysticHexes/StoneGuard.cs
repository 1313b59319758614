using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.MysticHexes;

/// <summary>Keeps the eraser off mystic hexes while a goal needs them: without one of them the level couldn't be won. It has no state.</summary>
internal sealed class StoneGuard(MysticTilesActivationGoal goal) : IGridLayer
{
    public bool IsGameHexAvailableForErase(GameHex gameHex) => goal.IsComplete.Value || gameHex.HexState.Value != HexStates.Mystic;

    public void FillGrid(GridData? gridData)
    {
    }

    public void ExportGrid(GridData gridData)
    {
    }

    public void Clear()
    {
    }
}
