namespace Oskavel.Game.DevTools.Menu.Popups;

/// <summary>What a developer popup is shown with. Each popup has its own derived record.</summary>
public abstract record DevPopupArgs;
