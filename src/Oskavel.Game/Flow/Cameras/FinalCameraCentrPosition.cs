using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Grid;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>Stays above the middle of the placed tiles.</summary>
public sealed class FinalCameraCentrPosition : Component
{
    [Peer] private GridBehaviour _gridBehaviour = null!;

    /// <summary>How far above.</summary>
    public float YPos { get; set; } = 2.6f;

    protected override void OnLateFrame() => Object.Position = _gridBehaviour.GetGridBounds.Center + Vector3.UnitY * YPos;
}
