using Oskavel.Game.Core;

namespace Oskavel.Game.Ui.Screens.Settings;

public sealed class VisualManagerConfig : ManagerConfigBase
{
    /// <summary>The remote setting wins.</summary>
    public bool IsOutlineEnabled { get => Remote?.visual_render_outline_enabled.IsOn() ?? field; set; }
}
