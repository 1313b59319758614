namespace Oskavel.Game.Flow.Save;

/// <summary>The saved endless lands.</summary>
public sealed class SavesListData
{
    public List<SessionInfo> Saves { get; set; } = [];
}
