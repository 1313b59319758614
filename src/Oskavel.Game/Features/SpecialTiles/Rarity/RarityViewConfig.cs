using System.Numerics;
using Newtonsoft.Json;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Features.SpecialTiles.Rarity;

/// <summary>How the interface shows one rarity.</summary>
public sealed class RarityViewConfig
{
    public RarityType RarityType { get; set; }

    /// <summary>The text code of its name.</summary>
    public string NameKey { get; set; } = "";

    public Color Color { get; set; } = Color.White;

    /// <summary>The name of its icon in content/icons.</summary>
    public string Icon { get; set; } = "";

    /// <summary>The number of rays of its <see cref="Background"/>.</summary>
    public int Rays { get; set; } = 8;

    [JsonIgnore]
    public Sprite UIIcon => Sprites.Get(Icon);

    /// <summary>Shown behind a preview: rays in its colour that fade out at a radius of 1. It faces -z.</summary>
    [JsonIgnore]
    public Mesh Background => field ??= MakeBackground();

    private Mesh MakeBackground()
    {
        var builder = new MeshBuilder();
        for (int i = 0; i < 2 * Rays; i++)
        {
            builder.Color = Color.WithAlpha(i % 2 == 0 ? 1 : 0.55f);
            int middle = builder.Vertex(Vector3.Zero, -Vector3.UnitZ);
            builder.Color = Color.WithAlpha(0);
            builder.Triangle(middle, Rim(i + 1), Rim(i));
        }

        return builder.Build($"{RarityType} rays");

        int Rim(int i)
        {
            (float sin, float cos) = MathF.SinCos(MathF.PI * i / Rays);
            return builder.Vertex(new Vector3(cos, sin, 0), -Vector3.UnitZ);
        }
    }
}
