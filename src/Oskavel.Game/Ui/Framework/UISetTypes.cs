namespace Oskavel.Game.Ui.Framework;

/// <summary>The two skins of the interface and the tiles.</summary>
public enum UISetTypes
{
    Classic = 0,
    Contemporary = 1,
}
