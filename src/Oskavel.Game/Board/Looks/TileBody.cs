using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Board.Looks;

/// <summary>What a tile's land lies on, in the trims of the two skins.</summary>
public static class TileBody
{
    private const int Columns = 5;

    /// <summary>A little less than the land above it, whose own side hangs over the top.</summary>
    private const float Radius = 0.994f;

    /// <summary>Where it begins: below every lake.</summary>
    private const float Top = 0.07f;

    /// <summary>Layers of earth, as if it had been cut out of the ground.</summary>
    public static readonly Mesh Classic = Make(
        "Earth", wave: 0.014f,
        (0.118f, "8F6748"), (0.212f, "BC8F66"), (0.282f, "A67B55"));

    /// <summary>Smooth pale stone with a darker foot.</summary>
    public static readonly Mesh Contemporary = Make(
        "Stone", wave: 0,
        (0.105f, "F3ECDF"), (0.235f, "D9CBB8"), (0.282f, "A8957F"));

    /// <param name="wave">How much the borders between the layers rise and fall.</param>
    /// <param name="layers">How deep each goes, from the land down, and its colour.</param>
    private static Mesh Make(string name, float wave, params ReadOnlySpan<(float Depth, string Color)> layers)
    {
        var builder = new MeshBuilder { Color = Color.Parse(layers[0].Color) };
        builder.Face(Rim(5), Rim(4), Rim(3), Rim(2), Rim(1), Rim(0));
        float top = Top, topWave = 0;
        for (int i = 0; i < layers.Length; i++)
        {
            bool isLast = i == layers.Length - 1;
            float bottomWave = isLast ? 0 : wave;
            builder.Color = Color.Parse(layers[i].Color);
            for (int side = 0; side < 6; side++)
                AddLayer(builder, side, (top, topWave), (layers[i].Depth, bottomWave), i);
            (top, topWave) = (layers[i].Depth, bottomWave);
        }

        // The foot is drawn in, so that a tile casts a line of shadow around itself.
        builder.Color = Color.Lerp(builder.Color, Color.Black, 0.25f);
        for (int side = 0; side < 6; side++)
            TileShape.AddBand(builder, side, (Radius, -top), (0.94f, -TileShape.Depth));
        return builder.Build(name);

        static Vector3 Rim(int corner) => TileShape.Corner(corner, Radius, -Top);
    }

    private static void AddLayer(
        MeshBuilder builder, int side, (float Depth, float Wave) upper, (float Depth, float Wave) lower, int layer)
    {
        for (int column = 0; column < Columns; column++)
        {
            builder.Face(
                Point(column, upper, layer), Point(column + 1, upper, layer),
                Point(column + 1, lower, layer + 1), Point(column, lower, layer + 1));
        }

        Vector3 Point(int column, (float Depth, float Wave) border, int index)
        {
            float part = column / (float)Columns;
            // Whole waves around the tile, so that they meet at its corners.
            float angle = (side + part) * MathF.Tau / 6;
            float height = -border.Depth + border.Wave * (MathF.Sin(angle * 7 + index * 2) + 0.6f * MathF.Sin(angle * 12 + index));
            return Vector3.Lerp(TileShape.Corner(side - 1, Radius, height), TileShape.Corner(side, Radius, height), part);
        }
    }
}
