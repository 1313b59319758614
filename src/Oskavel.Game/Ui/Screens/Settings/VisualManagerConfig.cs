using Oskavel.Game.Core;

namespace Oskavel.Game.Ui.Screens.Settings;

public sealed class VisualManagerConfig : ManagerConfigBase
{
    /// <summary>The remote setting wins.</summary>
    public bool IsOutlineEnabled
    {
        get => QuendleExt.IsQuendleEnabled ? QuendleExt.GetQuendleGameConfig().visual_render_outline_enabled > 0 : field;
        set;
    }
}
