/*
 * Holds four ints as an immutable value, equal when all four match.
 */
namespace Oskavel.Game.Core;

public readonly record struct Vector4Int(int X, int Y, int Z, int W);
