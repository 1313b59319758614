namespace Oskavel.Engine.Scenes;

/// <summary>Puts every hook of a component before (below 0) or after (above 0) those of the others.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OrderAttribute(int number) : Attribute
{
    public int Number { get; } = number;
}
