using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Walking;

namespace Oskavel.Game.Features.Walking;

public static class Wandering
{
    /// <summary>Sends an agent to a random point of its surface. Returns false, and leaves it as it is, when no point is found.</summary>
    public static bool TryWander(this WalkingAgent agent, float radius)
    {
        Vector2 offset = GlobalRandom.InsideUnitDisc() * radius;
        Vector3 wish = agent.Object.Position + new Vector3(offset.X, 0, offset.Y);
        if (!agent.IsOnSurface || !WalkingSurfaces.Current.TryFindNearest(wish, radius, agent.Kind, out Vector3 point))
            return false;

        agent.Destination = point;
        return true;
    }
}
