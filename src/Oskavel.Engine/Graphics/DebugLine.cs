using System.Numerics;
using Oskavel.Engine.Numerics;

namespace Oskavel.Engine.Graphics;

/// <summary>A line in the world that only developers see, until a moment of game time.</summary>
public readonly record struct DebugLine(Vector3 From, Vector3 To, Color Color, double Until);
