/*
 * Sculpts the walking figure from two swinging legs and an upper body that bobs as one group, with
 * the arms, pack and hat inside it. The style picks the shoes and the hat, while the recipe
 * colours the clothes. Being under way changes the motions and leaves the shapes alone. Limb
 * serves arms and legs alike, so its signs keep the gait in step.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Art.Landmarks;
using Oskavel.Game.Art.Productions;
using Oskavel.Game.Art.Recipes;
using static Oskavel.Game.Art.Landmarks.Paints;

namespace Oskavel.Game.Art.Journeys;

/// <summary>A walker with a pack and a staff, as tall as the trees so that the woods don't hide him. He heads towards +z.</summary>
internal sealed class HikerModel(ArchitectureStyles style, JourneyRecipe look, bool isUnderWay) : LandmarkModel
{
    private const float StrideSeconds = 0.6f;

    private static readonly Color Skin = Color.Parse("F2BE94");

    protected override void Sculpt()
    {
        // The leg turns about the hip at height 0.16 and is drawn downwards from there, so a shoe
        // that starts at -0.16 rests on the ground.
        BothSides(side => Limb(side * 0.034f, 0.16f, side, () =>
        {
            Beam(Vector3.Zero, new(0, -0.14f, 0), 0.027f, Window, 6);
            Box(0, -0.16f, 0.012f, 0.052f, 0.04f, 0.08f, style == ArchitectureStyles.City ? White : Timber);
            if (style == ArchitectureStyles.Nordic)
                Ball(0, -0.155f, 0.02f, new Vector3(0.034f, 0.008f, 0.1f), Plank); // A snowshoe.
        }));
        // Half a stride per bob gives one rise for each step: 0.3 while walking, against a slow
        // 2.4 at rest.
        Moving(0, 0, 0, Motion.Bob(new(0, 0.007f, 0), isUnderWay ? StrideSeconds / 2 : 2.4f), () =>
        {
            Lathe(8, look.Coat, (0, 0.14f), (0.076f, 0.14f), (0.068f, 0.28f), (0.04f, 0.325f), (0, 0.325f));
            Box(0, 0.17f, -0.095f, 0.125f, 0.15f, 0.08f, look.Trim);
            Beam(new(-0.085f, 0.345f, -0.095f), new(0.085f, 0.345f, -0.095f), 0.032f, Cream, 8);
            Ball(0, 0.375f, 0, 0.062f, Skin);
            BothSides(side => Ball(side * 0.023f, 0.382f, 0.055f, 0.009f, Iron));
            // The negated side sets an arm against the leg below it: on side 1 the leg gets 30 and
            // the arm -30.
            BothSides(side => Limb(side * 0.075f, 0.29f, -side, () => AddArm(side)));
            AddHat();
        });
    }

    /// <summary>
    /// The lead is 1 or -1 and turns the swing round. At rest the angle is 0, so the limb hangs
    /// still.
    /// </summary>
    private void Limb(float x, float y, int lead, Action sculpt) =>
        Moving(x, y, 0, Motion.Swing(new(isUnderWay ? 30 * lead : 0, 0, 0), StrideSeconds), sculpt);

    private void AddArm(int side)
    {
        Beam(Vector3.Zero, new(side * 0.025f, -0.09f, 0.04f), 0.022f, look.Coat, 6);
        Ball(side * 0.028f, -0.1f, 0.048f, 0.022f, Skin);
        // One hand carries the staff, which swings with the arm. Its foot is at 0.29 - 0.28 =
        // 0.01, just off the ground.
        if (side > 0)
            Beam(new(0.03f, -0.28f, 0.07f), new(0.03f, 0.08f, 0.04f), 0.009f, Plank);
    }

    private void AddHat()
    {
        if (style == ArchitectureStyles.Desert)
        {
            Ball(0, 0.43f, -0.005f, new Vector3(0.078f, 0.048f, 0.078f), White);
            Ball(0, 0.44f, 0.07f, 0.018f, look.Trim);
            return;
        }

        if (style == ArchitectureStyles.Japanese)
        {
            Striped(12, Gold, look.Coat, (0, 0.405f), (0.125f, 0.405f), (0, 0.48f));
            return;
        }

        if (style == ArchitectureStyles.Nordic)
        {
            AddBobbleHatAndScarf();
            return;
        }

        if (style == ArchitectureStyles.City)
        {
            AddCapAndSunglasses();
            return;
        }

        (float brim, Color felt) = style == ArchitectureStyles.Frontier ? (0.12f, White) : (0.09f, Cream);
        Lathe(10, felt, (0, 0.405f), (brim, 0.42f), (0.055f, 0.42f), (0.042f, 0.485f), (0, 0.485f));
        // The band is slightly wider than the crown (0.058 against 0.055 at its foot), or the felt
        // would hide it.
        Lathe(10, look.Coat, (0.058f, 0.42f), (0.053f, 0.442f));
    }

    private void AddBobbleHatAndScarf()
    {
        Drum(0.398f, 0.066f, 0.026f, White, 10);
        Dome(0.42f, 0.061f, 0.065f, look.Trim, 10);
        // Reaches down to 0.472, into the dome that ends at 0.485, so no gap shows.
        Ball(0, 0.5f, 0, 0.028f, Gold);
        Drum(0.305f, 0.064f, 0.032f, Gold, 8);
        Box(0.025f, 0.22f, 0.07f, 0.034f, 0.1f, 0.014f, Gold);
    }

    private void AddCapAndSunglasses()
    {
        Dome(0.403f, 0.063f, 0.055f, Gold, 10);
        Ball(0, 0.408f, 0.065f, new Vector3(0.052f, 0.008f, 0.06f), look.Trim);
        // Covers the eyes: it spans heights 0.37 to 0.394 and comes forward to 0.065, where they
        // reach 0.391 and 0.064.
        Box(0, 0.37f, 0.056f, 0.088f, 0.024f, 0.018f, Iron);
    }
}
