namespace Oskavel.Game.Ui.Framework.Screens;

/// <summary>A screen without behaviour of its own.</summary>
public class GenericScreen : ScreenBase;
