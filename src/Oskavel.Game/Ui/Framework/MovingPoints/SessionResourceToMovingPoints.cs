using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Ui.Framework.MovingPoints;

/// <summary>The points in which a resource of the level flies.</summary>
public readonly record struct SessionResourceToMovingPoints(SessionResourceTypes SessionResourceType, MovingPointTypes MovingPointType);
