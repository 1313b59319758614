using Oskavel.Game.Core;

namespace Oskavel.Game.Ui.Screens.Settings;

/// <summary>Keeps whether the player wants outlines around the hexes.</summary>
public sealed class VisualManager : ManagerBase<VisualManagerConfig>
{
    /// <summary>The first read stores the authored value.</summary>
    protected override void OnStart()
    {
        base.OnStart();
        GameModel.GetBoolParam(GameKeys.OutlineEnabled, Config.IsOutlineEnabled);
    }
}
