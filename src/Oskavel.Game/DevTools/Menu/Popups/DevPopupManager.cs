using Oskavel.Engine.Scenes;

namespace Oskavel.Game.DevTools.Menu.Popups;

/// <summary>
/// Shows the developer tools' questions and reports, apart from the game's popups and over them. Several can be open at once. It is
/// in the scene only in developer mode.
/// </summary>
public sealed class DevPopupManager : Component
{
    public DevPopupManagerConfig Config { get; set; } = new();

    /// <summary>Completes with the popup's answer; without a template at once with false.</summary>
    public async Task<bool> ShowPopup(ITemplate<DevPopupBase>? template, DevPopupArgs popupArgs)
    {
        if (template == null)
            return false;

        DevPopupBase popup = template.Create(Object);
        try
        {
            return await popup.Show(popupArgs);
        }
        finally
        {
            popup.Object.Destroy();
        }
    }

    /// <summary>Shows a message box. Completes with true for OK.</summary>
    public Task<bool> ShowCommonPopup(bool withCancel, string title, string message) =>
        ShowPopup(Config.GetPopup<DevCommonPopup>(), new DevCommonPopupArgs(withCancel, title, message));
}
