using System.Numerics;
using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Ui.Framework;

/// <summary>A counter of what the player has in the level.</summary>
public interface IUIResourceIndicator
{
    SessionResourceTypes GetResourceType();

    Vector3 GetUIWorldPos();

    bool IsActive();
}
