/*
 * Groups four whole numbers into an immutable value that compares by its components.
 */
namespace Oskavel.Game.Core.Numbers;

public readonly record struct Vector4Int(int X, int Y, int Z, int W);
