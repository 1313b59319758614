namespace Oskavel.Engine.Input;

public enum PointerPhase
{
    Moved,
    Pressed,
    Released,

    /// <summary>The system took the pointer away: a release that means no click.</summary>
    Cancelled,
    Scrolled,
}
