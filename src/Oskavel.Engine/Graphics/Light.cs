using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;

namespace Oskavel.Engine.Graphics;

/// <summary>
/// A sun that shines along its object's forward axis, with ambient light from the sky and the ground. A camera uses one light:
/// of those that shine on a layer that it shows, the nearest.
/// </summary>
public sealed class Light : Component
{
    /// <summary>The layers on which it shines.</summary>
    public ulong Layers { get; set; } = Scenes.Layers.All;

    public Color Color { get; set; } = new(1f, 0.92f, 0.77f);
    public float Strength { get; set; } = 1.1f;

    /// <summary>The ambient light from above, which also reaches the shadows.</summary>
    public Color Sky { get; set; } = new(0.66f, 0.71f, 0.77f);

    /// <summary>The ambient light from below.</summary>
    public Color Ground { get; set; } = new(0.62f, 0.55f, 0.48f);

    /// <summary>How much of the sun a shadow takes away, 0 to 1; 0 casts none.</summary>
    public float Shadow { get; set; } = 1f;

    protected override void OnEnable() => DrawList.Current.Lights.Add(this);
    protected override void OnDisable() => DrawList.Current.Lights.Remove(this);
}
