namespace Oskavel.Game.Ui.Framework.Popups;

/// <summary>What a popup is opened with.</summary>
public abstract class PopupArgs;
