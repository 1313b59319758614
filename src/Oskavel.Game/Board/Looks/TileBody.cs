using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Board.Looks;

/// <summary>What a tile's land lies on, in the trims of the two skins.</summary>
public static class TileBody
{
    private const int Columns = 5;

    /// <summary>Layers of earth, as if it had been cut out of the ground.</summary>
    public static readonly Mesh Classic = Make(
        "Earth", wave: 0.014f,
        (0.070f, "6F4F38"), (0.165f, "9C7250"), (0.262f, "84603F"));

    /// <summary>Smooth pale stone with a darker foot.</summary>
    public static readonly Mesh Contemporary = Make(
        "Stone", wave: 0,
        (0.052f, "F3ECDF"), (0.205f, "D9CBB8"), (0.262f, "A8957F"));

    /// <param name="wave">How much the borders between the layers rise and fall.</param>
    /// <param name="layers">How deep each goes, from the land down, and its colour.</param>
    private static Mesh Make(string name, float wave, params ReadOnlySpan<(float Depth, string Color)> layers)
    {
        var builder = new MeshBuilder { Color = Color.Parse(layers[0].Color) };
        builder.Face(
            Rim(5), Rim(4), Rim(3), Rim(2), Rim(1), Rim(0));
        float top = TileShape.BevelDepth, topWave = 0;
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
            TileShape.AddBand(builder, side, (1, -top), (0.94f, -TileShape.Depth));
        return builder.Build(name);

        static Vector3 Rim(int corner) => TileShape.Corner(corner, 1, -TileShape.BevelDepth);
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
            return Vector3.Lerp(TileShape.Corner(side - 1, 1, height), TileShape.Corner(side, 1, height), part);
        }
    }
}
