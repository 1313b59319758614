using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Grid;

/// <summary>
/// When the land has changed for good. A pending tile is a part of the board's areas too, and would be counted with them: what changes
/// beside it is told once that tile has been placed or taken back.
/// </summary>
public sealed partial class GridBehaviour
{
    private readonly Queue<GameHex> _untoldLand = new();

    /// <summary>For a feature that has turned a placed tile into other land.</summary>
    public void NotifyLandChanged(GameHex hex)
    {
        _untoldLand.Enqueue(hex);
        RenewForecast();
        TellLandChanges();
    }

    private void TellLandChanges()
    {
        while (Pending == null && _untoldLand.TryDequeue(out GameHex? hex))
        {
            if (!hex.Alive())
                continue;

            CalculateMaxAreaOnCell(hex);
            _onLandChanged.Raise(hex);
        }
    }
}
