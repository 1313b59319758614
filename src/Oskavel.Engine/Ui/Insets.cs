namespace Oskavel.Engine.Ui;

/// <summary>Distances from the four sides of a rectangle, inwards.</summary>
public readonly record struct Insets(float Left, float Bottom, float Right, float Top)
{
    public Insets(float all) : this(all, all, all, all)
    {
    }

    public Insets(float sideways, float upright) : this(sideways, upright, sideways, upright)
    {
    }

    /// <summary>What both sides of an axis take together.</summary>
    internal float Along(int axis) => axis == 0 ? Left + Right : Top + Bottom;

    /// <summary>The side that a layout begins at: left, or top.</summary>
    internal float Before(int axis) => axis == 0 ? Left : Top;
}
