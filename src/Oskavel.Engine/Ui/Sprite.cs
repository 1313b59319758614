using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui.Drawing;

namespace Oskavel.Engine.Ui;

/// <summary>A picture for images and texts.</summary>
public abstract class Sprite(string name)
{
    public string Name { get; } = name;

    /// <summary>Its own size in units.</summary>
    public abstract Vector2 Size { get; }

    /// <summary>White all over, so that it takes any colour: within a text it takes that of the letters.</summary>
    public virtual bool IsPlain => false;

    /// <summary>The picture for a place of this size, at so many pixels to a unit.</summary>
    public abstract Picture At(Vector2 size, float density);

    /// <summary>Draws it over a place of the node.</summary>
    public virtual void Paint(Painter painter, Rect place, Color color) =>
        painter.Rectangle(place, At(place.Size, painter.Density), color);

    public override string ToString() => Name;
}
