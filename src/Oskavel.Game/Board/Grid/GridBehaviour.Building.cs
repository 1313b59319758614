using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Grid;

/// <summary>Makes the board ready for a level, over some frames, while the loading screen follows the progress.</summary>
public sealed partial class GridBehaviour
{
    public async Task RestartGrid(GridModes targetGridMode, CancellationToken token)
    {
        _loadingProgress.Value = 0;
        StartGridPosition = HexCoord.Zero;
        ClearGrid();
        _mode.Value = targetGridMode;
        _onBeforeGridCreated.Raise(null);
        Vector3 start = StartGridPosition.WorldPosition();
        _gridBounds = _additionalBounds = new Bounds(start - new Vector3(0.5f), start + new Vector3(0.5f));
        _loadingProgress.Value = 0.9f;
        await Wait.NextFrame(token);

        foreach (IGridLayer layer in _gridLayers.ToArray())
            layer.FillGrid(null);
        _onAfterGridCreated.Raise(null);
        CalculateAdditionalBoundsSize();
        _loadingProgress.Value = 1;
        await Wait.NextFrame(token);
    }
}
