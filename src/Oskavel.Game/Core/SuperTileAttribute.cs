namespace Oskavel.Game.Core;

/// <summary>Marks a text that holds the id of a super tile. It has no effect at run time.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SuperTileAttribute(bool allowManualInput = true) : Attribute
{
    /// <summary>Whether an authoring tool also accepts an id that is typed by hand.</summary>
    public bool Manual { get; } = allowManualInput;
}
