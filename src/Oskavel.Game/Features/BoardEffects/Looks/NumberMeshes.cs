using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;

namespace Oskavel.Game.Features.BoardEffects.Looks;

/// <summary>Numbers as meshes. A text in the world takes a draw call of its own, while these are merged with the board.</summary>
public sealed class NumberMeshes
{
    private const float Advance = 0.72f;
    private const float Stroke = 0.1f;

    // Lines through the points of a grid that is 5 wide and 9 high; each point is an x and a y digit.
    private static readonly Dictionary<char, string> Glyphs = new()
    {
        ['0'] = "10 02 06 18 38 46 42 30 10",
        ['1'] = "16 38 30",
        ['2'] = "07 18 38 47 45 00 40",
        ['3'] = "07 18 38 47 45 24 43 41 30 10 01",
        ['4'] = "30 38 02 42",
        ['5'] = "48 18 04 35 44 41 30 10 01",
        ['6'] = "38 17 04 01 10 30 41 43 35 04",
        ['7'] = "08 48 10",
        ['8'] = "24 05 07 18 38 47 45 24 03 01 10 30 41 43 24",
        ['9'] = "10 31 44 47 38 18 07 05 13 44",
        ['x'] = "01 47 24 07 41",
        ['-'] = "04 44",
    };

    private readonly Dictionary<string, Mesh> _made = [];

    /// <summary>The shared mesh of a text.</summary>
    public static Mesh Of(string text)
    {
        Dictionary<string, Mesh> made = Runtime.Current.Static<NumberMeshes>()._made;
        return made.TryGetValue(text, out Mesh? mesh) ? mesh : made[text] = Make(text);
    }

    /// <summary>A white, upright text of digits, "x" and "-", about 1 high, around the origin.</summary>
    public static Mesh Make(string text)
    {
        var builder = new MeshBuilder();
        for (int i = 0; i < text.Length; i++)
        {
            var corner = new Vector3(Advance * (i - (text.Length - 1) / 2f) - 0.2f, -0.4f, 0);
            Vector3[] points = [.. Glyphs[text[i]].Split(' ').Select(point => corner + new Vector3(point[0] - '0', point[1] - '0', 0) / 10)];
            for (int end = 1; end < points.Length; end++)
            {
                Vector3 from = points[end - 1], to = points[end], along = Vector3.Normalize(to - from) * Stroke;
                var left = new Vector3(-along.Y, along.X, 0);
                builder.Face(
                    from + left, to + left, to + 0.85f * along + left / 2, to + 0.85f * along - left / 2,
                    to - left, from - left, from - 0.85f * along - left / 2, from - 0.85f * along + left / 2);
            }
        }

        return builder.Build(text);
    }
}
