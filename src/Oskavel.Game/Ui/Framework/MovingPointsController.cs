using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Ui.Framework;

/// <summary>
/// Brings what the player earns to its counter, in points that each carry a share. It changes no amount itself: the caller
/// hears of every share when it arrives.
/// </summary>
public sealed class MovingPointsController : Component
{
    /// <summary>No counter stands on the screen, so all arrives at once.</summary>
    public void CreateMovingPoints(
        MovingPointTypes type, int amount, Vector3 worldPos, Action<int> collectAction, Action? collectAllAction, int pointsCount)
    {
        int share = (int)MathF.Ceiling((float)amount / pointsCount);
        for (int i = 0; i < pointsCount; i++)
            collectAction(share);
        collectAllAction?.Invoke();
    }

    public MovingPointTypes ConvertSessionResourceToMovingPoints(SessionResourceTypes resourceType) => resourceType switch
    {
        SessionResourceTypes.Tiles => MovingPointTypes.Tile,
        SessionResourceTypes.Keys => MovingPointTypes.Key,
        SessionResourceTypes.Soft => MovingPointTypes.SessionSoft,
        _ => MovingPointTypes.Star,
    };
}
