using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Areas;
using Oskavel.Game.Board.Grid;

namespace Oskavel.Game.Features.ClosedAreas;

/// <summary>An area of the board that is large enough to pay when it closes, as the board last published it.</summary>
public sealed class Area(AreasManager areasManager, GridBehaviour gridBeh, int areaId)
{
    private readonly ReactiveValue<int> _triCount = new();
    private readonly ReactiveValue<int> _hexCount = new();
    private readonly ReactiveValue<bool> _isClosed = new();
    private readonly ReactiveValue<bool> _containsCurrent = new();
    private Vector3? _worldPos;

    public ReadOnlyReactiveValue<int> TriCount => _triCount;

    /// <summary>The tiles that it lies on, and so the stars that it pays.</summary>
    public ReadOnlyReactiveValue<int> HexCount => _hexCount;

    public ReadOnlyReactiveValue<bool> IsClosed => _isClosed;

    /// <summary>The pending tile is a part of it.</summary>
    public ReadOnlyReactiveValue<bool> ContainsCurrent => _containsCurrent;

    /// <summary>Where its indicator stands and its stars fly from. It is worked out on first use: most updates are never seen.</summary>
    public Vector3 WorldPos => _worldPos ??= areasManager.GetAreaWorldCenter(areaId);

    public void UpdateProgress(AreaData area)
    {
        _worldPos = null;
        _triCount.Value = area.Size;
        _isClosed.Value = area.IsClosed;
        _hexCount.Value = area.HexCount;
        _containsCurrent.Value = gridBeh.ContainsCurrentHex(area.TriTiles);
    }
}
