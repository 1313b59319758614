using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Ui.Screens;

/// <summary>What the player can choose about the program. Each skin has its own.</summary>
public abstract class SettingsPopupBase : Popup
{
    public override Type GetViewType() => typeof(SettingsPopupBase);
}
