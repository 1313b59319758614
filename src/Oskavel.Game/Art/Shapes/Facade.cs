using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Shapes;

/// <summary>One wall of a block, seen from outside: x runs to the right from its middle, y up from its foot.</summary>
internal readonly record struct Facade(Sculptor Sculptor, Vector3 Foot, Vector3 Outwards, float Width)
{
    private const float Layer = 0.002f;

    /// <summary>The four walls of a block, the front first.</summary>
    public static Facade[] Around(Sculptor sculptor, Vector3 foot, Vector3 size) =>
    [
        new(sculptor, foot - Vector3.UnitZ * size.Z / 2, -Vector3.UnitZ, size.X),
        new(sculptor, foot + Vector3.UnitX * size.X / 2, Vector3.UnitX, size.Z),
        new(sculptor, foot + Vector3.UnitZ * size.Z / 2, Vector3.UnitZ, size.X),
        new(sculptor, foot - Vector3.UnitX * size.X / 2, -Vector3.UnitX, size.Z),
    ];

    /// <summary>The middles of the bays into which the wall divides, each about as wide as given.</summary>
    public float[] Bays(float wide)
    {
        float width = Width;
        int count = Math.Max(1, (int)MathF.Round(width / wide));
        return [.. Enumerable.Range(0, count).Select(i => ((i + 0.5f) / count - 0.5f) * width)];
    }

    /// <summary>A rectangle with the middle of its lower edge at x and y. A higher layer covers a lower one.</summary>
    public void Panel(Color color, float x, float y, float wide, float tall, int layer = 1) => Sculptor.Face(
        color, At(x - wide / 2, y, layer), At(x - wide / 2, y + tall, layer), At(x + wide / 2, y + tall, layer), At(x + wide / 2, y, layer));

    /// <summary>A <see cref="Panel"/> that ends in a pointed arch.</summary>
    public void Arch(Color color, float x, float y, float wide, float tall, int layer = 1) => Sculptor.Face(
        color, At(x - wide / 2, y, layer), At(x - wide / 2, y + tall * 0.72f, layer), At(x, y + tall, layer),
        At(x + wide / 2, y + tall * 0.72f, layer), At(x + wide / 2, y, layer));

    private Vector3 At(float x, float y, int layer) =>
        Foot + new Vector3(-Outwards.Z * x, y, Outwards.X * x) + Outwards * (Layer * layer);
}
