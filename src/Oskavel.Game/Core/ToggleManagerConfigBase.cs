namespace Oskavel.Game.Core;

public abstract class ToggleManagerConfigBase : ManagerConfigBase
{
    /// <summary>Whether the feature is on where neither a stored lock nor a remote setting says so.</summary>
    public bool IsEnabled { get; set; } = true;
}
