using Oskavel.Engine.Numerics;

namespace Oskavel.Game.Art.Recipes;

/// <summary>The colours of a biome. Few, so that they go together.</summary>
internal sealed class Palette
{
    /// <summary>A glaring colour, so that a missing one is noticed.</summary>
    public static readonly Color Missing = new(1, 0, 1);

    /// <summary>The ground that all covers share, and that shows between them.</summary>
    public Color Ground { get; init; }

    /// <summary>The side of a tile, below the ground.</summary>
    public Color Earth { get; init; }

    public Color Meadow { get; init; }
    public Color Tuft { get; init; }
    public Color Flower { get; init; }
    public Color SecondFlower { get; init; }

    public Color ForestFloor { get; init; }
    public Color Trunk { get; init; }
    public Color Leaf { get; init; }
    public Color LightLeaf { get; init; }
    public Color Needle { get; init; }

    public Color Soil { get; init; }
    public Color Crop { get; init; }
    public Color RipeCrop { get; init; }
    public Color Orchard { get; init; }
    public Color OrchardLeaf { get; init; }
    public Color Fruit { get; init; }

    public Color Paving { get; init; }
    public Color Street { get; init; }
    public Color Wall { get; init; }
    public Color Roof { get; init; }
    public Color SecondRoof { get; init; }
    public Color Wood { get; init; }
    public Color Glass { get; init; }

    public Color Water { get; init; }
    public Color DeepWater { get; init; }
    public Color Foam { get; init; }

    public Color Scree { get; init; }
    public Color Rock { get; init; }
    public Color Summit { get; init; }

    public Color Sand { get; init; }
    public Color DuneCrest { get; init; }

    public Color Mud { get; init; }
    public Color Bog { get; init; }
    public Color Reed { get; init; }

    public Color CrystalGround { get; init; }
    public Color Crystal { get; init; }
    public Color LightCrystal { get; init; }
}
