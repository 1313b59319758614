namespace Oskavel.Engine.Walking;

public enum WalkPathStatus
{
    /// <summary>The start or the target lies on no surface for this kind of walker.</summary>
    Invalid,

    /// <summary>It ends at the reachable point that is nearest to the target.</summary>
    Partial,

    Complete,
}
