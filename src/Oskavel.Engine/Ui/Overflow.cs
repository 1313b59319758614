namespace Oskavel.Engine.Ui;

/// <summary>What becomes of a text that is too long for its node.</summary>
public enum Overflow
{
    /// <summary>It goes on beyond the node.</summary>
    Show,

    /// <summary>It ends where the room ends, in dots.</summary>
    Dots,

    /// <summary>It ends where the room ends.</summary>
    Cut,
}
