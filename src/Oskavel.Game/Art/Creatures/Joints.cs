namespace Oskavel.Game.Art.Creatures;

/// <summary>The parts of a creature that move against each other.</summary>
internal enum Joints
{
    Body,
    Head,
    Tail,

    /// <summary>Swings against <see cref="OtherLeg"/>.</summary>
    Leg,
    OtherLeg,
    LeftWing,
    RightWing,
}
