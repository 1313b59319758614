namespace Oskavel.Game.DevTools.Menu.Popups;

/// <param name="WithCloseButton">Whether there is a Cancel button beside OK.</param>
public sealed record DevCommonPopupArgs(bool WithCloseButton, string Title, string Message) : DevPopupArgs;
