namespace Oskavel.Game.Features.BoardEffects.Views;

/// <summary>The names of the two icons that a group's padlock is made of.</summary>
public sealed record LockIconData(string Body, string Hook);
