/*
 * Sculpts a bonus tile as a wrapped present on a round step, ringed by six lanterns. The kind of
 * bonus affects nothing but the paper's colour, which Sculpt uses for the box and, slightly
 * shaded, for the lid.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Features.SpecialTiles.BonusTiles;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Landmarks;

/// <summary>A large present on a small square with lanterns, under a turning star. Its paper says which kind of bonus tile it is.</summary>
internal sealed class BonusTileModel(BonusTileType kind) : LandmarkModel
{
    public override float Clearing => 0.52f;

    /// <summary>
    /// Kinds without a colour of their own fall back to Teal.
    /// </summary>
    private Color Paper => kind switch
    {
        BonusTileType.StarRewardCover => Red,
        BonusTileType.UniqueTileStars => Violet,
        BonusTileType.SuperTileTiles => Blue,
        _ => Teal,
    };

    protected override void Sculpt()
    {
        Floor(0.44f, Cream, Stone);
        Drum(0, 0.3f, 0.04f, White);
        Around(6, 0.37f, _ =>
        {
            Beam(Vector3.Zero, new(0, 0.14f, 0), 0.009f, Timber);
            Ball(0, 0.16f, 0, 0.032f, Lamp);
        }, turn: 30);
        using (At(0, 0.04f, 0, yaw: 25))
        {
            Box(0, 0, 0, 0.32f, 0.24f, 0.32f, Paper);
            Box(0, 0.24f, 0, 0.36f, 0.07f, 0.36f, Shade(Paper, 0.08f));
            // The ribbons are two boxes run right through the present. They show because they are
            // larger: 0.37 against the lid's 0.36, and 0.32 high against 0.24 + 0.07 = 0.31.
            Box(0, 0, 0, 0.07f, 0.32f, 0.37f, Gold);
            Box(0, 0, 0, 0.37f, 0.32f, 0.07f, Gold);
            BothSides(side => Ball(side * 0.075f, 0.355f, 0, new Vector3(0.075f, 0.045f, 0.045f), Gold));
        }

        Moving(0, 0.62f, 0, Motion.Spin(Vector3.UnitY, 5), () => Star(0.15f, Gold));
    }
}
