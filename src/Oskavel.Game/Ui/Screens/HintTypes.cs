namespace Oskavel.Game.Ui.Screens;

/// <summary>What the player can have explained.</summary>
public enum HintTypes
{
    TilesIndicator = 0,
}
