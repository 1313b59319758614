namespace Oskavel.Game.Ui.Framework;

/// <summary>The bar on top of the screen, with the pause button during play and the settings button in the main menu.</summary>
public sealed class StatusBar : UIElementBase;
