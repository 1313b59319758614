using Oskavel.Game.Core;

namespace Oskavel.Game.Ui.Framework.Popups;

public sealed class PopupManagerConfig : ManagerConfigBase
{
    /// <summary>Whether a tap beside a popup closes it.</summary>
    public bool IsPopupBlockerOn { get; set; }
}
