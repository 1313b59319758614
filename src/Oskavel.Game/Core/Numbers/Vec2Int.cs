namespace Oskavel.Game.Core.Numbers;

/// <summary>A pair of whole numbers that records hold: a range from X to Y, or a hex position with X as q and Y as r.</summary>
public readonly record struct Vec2Int(int X, int Y);
