using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Props;

/// <summary>The colours that the props and buildings of the snowy land share.</summary>
internal static class NordicPaints
{
    public static readonly Color Snow = Color.Parse("FBFCFF");
    public static readonly Color Ice = Color.Parse("A9E0F2");
    public static readonly Color Falu = Color.Parse("C5322A");
    public static readonly Color Ochre = Color.Parse("EDAE3C");
    public static readonly Color Fjord = Color.Parse("3A78A8");
    public static readonly Color Tar = Color.Parse("6B3F29");
    public static readonly Color Straw = Color.Parse("EFC25E");
    public static readonly Color Candle = Color.Parse("FFE066");

    /// <summary>The colour of a house or a coat, in turn. Every second one is red.</summary>
    public static Color Painted(int number) => (number % 4) switch { 1 => Ochre, 3 => Fjord, _ => Falu };
}
