using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Save;

/// <summary>Knows what opens as the player gets on.</summary>
public sealed class UnlocksManager : Component
{
    /// <summary>The progress at which something opens; 0 for what nothing opens.</summary>
    public int GetProgressToUnlock(string unlockKey) => 0;
}
