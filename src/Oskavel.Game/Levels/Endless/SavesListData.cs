using Oskavel.Game.Flow.Save;

namespace Oskavel.Game.Levels.Endless;

/// <summary>The saved endless lands as they are stored.</summary>
public sealed class SavesListData
{
    public List<SessionInfo> Saves { get; set; } = [];
}
