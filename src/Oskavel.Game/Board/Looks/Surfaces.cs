using Oskavel.Engine.Graphics;

namespace Oskavel.Game.Board.Looks;

/// <summary>Materials that many things share: what has the same one is drawn together.</summary>
public static class Surfaces
{
    public static readonly Material Solid = new("Solid");

    public static readonly Material Particle = new("Particle");
}
