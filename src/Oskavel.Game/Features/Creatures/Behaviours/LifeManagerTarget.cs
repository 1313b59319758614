using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;

namespace Oskavel.Game.Features.Creatures.Behaviours;

/// <summary>A place on a cover where a creature may appear.</summary>
public class LifeManagerTarget : Component
{
    /// <summary>The kind of creature that it is meant for.</summary>
    public string LifeId { get; init; } = "";

    public bool IsBusy { get; set; }

    /// <summary>The hex that the cover stands on.</summary>
    public HexCoord GridPosition { get; set; }

    public virtual Vector3 GetSpawnPosition() => Object.Position;
}
