namespace Oskavel.Game.Art.Creatures;

/// <summary>How a creature moves. Angles are in degrees, and lengths in the units of its model.</summary>
internal sealed record Gait
{
    public static readonly Gait Swimming = new() { IsOnWater = true, Speed = 0.13f, HeadDip = 35, BodyDip = 62, RestingHeadTurn = 150 };
    public static readonly Gait Flying = new() { Altitude = 0.9f, Speed = 0.25f, Circle = 1.5f };

    /// <summary>In world units a second.</summary>
    public float Speed { get; init; } = 0.12f;

    public bool IsOnWater { get; init; }

    /// <summary>In world units above the ground; 0 for what does not fly.</summary>
    public float Altitude { get; init; }

    /// <summary>The radius of the circles in which it soars.</summary>
    public float Circle { get; init; }

    /// <summary>Strides or wing beats in a second.</summary>
    public float Beats { get; init; } = 1.5f;

    /// <summary>How far it lowers its head to feed.</summary>
    public float HeadDip { get; init; } = 70;

    /// <summary>How far it tips forward to feed.</summary>
    public float BodyDip { get; init; }

    /// <summary>How far it sinks when it lies down.</summary>
    public float Crouch { get; init; }

    public float RestingHeadTurn { get; init; } = 35;
}
