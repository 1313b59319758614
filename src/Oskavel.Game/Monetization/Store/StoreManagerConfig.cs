using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu.Popups;
using Oskavel.Game.Monetization.Store.Popups;

namespace Oskavel.Game.Monetization.Store;

public sealed class StoreManagerConfig : ManagerConfigBase
{
    /// <summary>Seconds before the developer is asked whether to pay, in the mode <see cref="AdsModes.Dev"/>.</summary>
    public float DevPaymentDelay { get; set; } = 2;

    internal ITemplate<DevPaymentPopup> DevPaymentPopup => DevPopupBase.TemplateOf<DevPaymentPopup>();
}
