namespace Oskavel.Game.Ui.Framework.Screens;

/// <summary>A screen that only shows.</summary>
public class GenericScreen : ScreenBase;
