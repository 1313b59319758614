namespace Oskavel.Engine.Input;

public enum PointerPhase
{
    Moved,
    Pressed,
    Released,

    /// <summary>The system took the pointer away: a release that means no click.</summary>
    Cancelled,
    Scrolled,

    /// <summary>Two fingers on a touch pad moved apart or together, which zooms like a wheel but scrolls nothing.</summary>
    Pinched,
}
