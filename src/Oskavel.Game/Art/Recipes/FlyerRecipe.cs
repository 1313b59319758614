using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Backdrops;

namespace Oskavel.Game.Art.Recipes;

/// <summary>The look of something that flies. It heads along z.</summary>
public sealed class FlyerRecipe
{
    private static readonly Material Material = new("Flyer");

    private Mesh? _mesh;

    public FlyerKinds Kind { get; init; }

    /// <summary>A bird's body or a balloon's first stripe.</summary>
    public Color Color { get; init; } = Color.White;

    /// <summary>A bird's wing tips or a balloon's second stripe.</summary>
    public Color SecondColor { get; init; } = Color.White;

    /// <summary>A bird's span or a balloon's width.</summary>
    public float Size { get; init; } = 0.5f;

    /// <summary>How many birds fly together.</summary>
    public int Flock { get; init; } = 1;

    public SceneObject AddTo(SceneObject parent) => parent.AddDistant(_mesh ??= Flyers.Build(this), Material);
}
