using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Board.Covers;

/// <summary>How a cover is shown to the player.</summary>
public sealed class CoverTypeConfigItem
{
    public CoverTypes Type { get; set; }

    /// <summary>The localisation key of its name.</summary>
    public string NameKey { get; set; } = "";

    /// <summary>The name of its icon; by default, the one that stands for the cover in texts.</summary>
    public string Sprite { get; set; } = "";

    /// <summary>The name of its icon without colours; by default, that of the icon and "_Gray".</summary>
    public string GrayscaleSprite { get; set; } = "";

    public Color Color { get; set; } = Color.White;
}
