/*
 * Builds a chest from boxes, columns, balls and faces as three parts: a shadow, a body and a lid
 * that is a child of the body, so that moving the body takes the lid along while the shadow stays.
 * MakeBox works in the chest's own space with the ground at 0, while MakeLid works from the hinge.
 * The helpers draw with the Color and Place that the builder holds at that moment, so the order of
 * calls matters: AddLock and AddCoins replace Place and therefore come last. All sizes derive from
 * the constants below, and only the colors and the grand details come from the recipe.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Shapes;
using Oskavel.Game.Board.Looks;

namespace Oskavel.Game.Art.Chests;

/// <summary>A chest of planks and bands, full of coins, whose round lid turns about its hinge. Its front faces -z.</summary>
public static class ChestModel
{
    /// <summary>The names of the parts that a clip can move.</summary>
    public const string Body = "Body", Lid = "Lid", Shadow = "Shadow";

    /// <summary>
    /// Floor is the height of the feet, on which the body stands, so its upper edge lies at 0.06 +
    /// 0.56 = 0.62.
    /// </summary>
    private const float Width = 1.3f, Depth = 0.84f, Height = 0.56f, Floor = 0.06f;
    private const float Rim = 0.08f, BandX = 0.37f, BandWidth = 0.13f;
    /// <summary>
    /// With an odd number the first and last planks are alike and the jewels on planks 1, 3 and 5
    /// lie evenly from front to back.
    /// </summary>
    private const int LidPlanks = 7;

    private static readonly Color Gold = Color.Parse("FFCB45");
    private static readonly Material ShadowMaterial = new("Flat", "Shadow of a chest");

    /// <summary>
    /// Each call builds new meshes, and only the shadow's material is shared between chests.
    /// </summary>
    public static void AddTo(SceneObject root, ChestRecipe recipe)
    {
        root.AddChild(Shadow).Add(new MeshRenderer { Mesh = MakeShadow(), Material = ShadowMaterial, CastsShadow = false, ReceivesShadow = false });
        SceneObject body = root.AddChild(Body);
        body.AddMesh(MakeBox(recipe), Surfaces.Solid);
        SceneObject lid = body.AddChild(Lid);
        // The upper back edge, as the front faces -z. A turn of the lid about its own origin is
        // then a turn about the hinge.
        lid.LocalPosition = new Vector3(0, Floor + Height, Depth / 2);
        lid.AddMesh(MakeLid(recipe), Surfaces.Solid);
    }

    private static Mesh MakeBox(ChestRecipe recipe)
    {
        const int Planks = 3;
        // A dark core, 0.015 smaller on each side than the planks, shows through the grooves
        // between them.
        var builder = new MeshBuilder { Color = Sculptor.Shade(recipe.Wood, -0.5f) };
        builder.Box(new Vector3(0, Floor, 0), new Vector3(Width - 0.03f, Height - 0.03f, Depth - 0.03f));
        const float PlankHeight = (Height - 2 * Rim) / Planks;
        for (int i = 0; i < Planks; i++)
        {
            builder.Color = PlankColor(recipe, i);
            // A third of the 0.4 between the rims is about 0.133. Each plank gives up 0.006 below
            // and above, which leaves grooves of 0.012.
            builder.Box(new Vector3(0, Floor + Rim + i * PlankHeight + 0.006f, 0), new Vector3(Width, PlankHeight - 0.012f, Depth));
        }

        builder.Color = recipe.Metal;
        AddFrame(builder, Floor);
        AddFrame(builder, Floor + Height - Rim);
        foreach (int x in (int[])[-1, 1])
        {
            // Set again on each pass, because the studs at the end of the first one leave a
            // lighter shade behind.
            builder.Color = recipe.Metal;
            // One box runs through the whole chest and stands out by 0.02 at the front and the
            // back.
            builder.Box(new Vector3(x * BandX, Floor + Rim, 0), new Vector3(BandWidth, Height - 2 * Rim, Depth + 0.04f));
            builder.Box(new Vector3(x * (Width / 2 + 0.03f), Floor + 0.27f, 0), new Vector3(0.06f, 0.05f, 0.3f));
            foreach (int z in (int[])[-1, 1])
            {
                var corner = new Vector3(x * (Width / 2 - 0.03f), 0, z * (Depth / 2 - 0.03f));
                builder.Box(corner with { Y = Floor + Rim }, new Vector3(0.1f, Height - 2 * Rim, 0.1f));
                if (!recipe.IsGrand)
                    builder.Box(corner, new Vector3(0.12f, Floor, 0.12f));
                else
                    builder.Ball(corner with { Y = 0.1f }, new Vector3(0.12f, 0.1f, 0.12f));
            }

            builder.Color = Sculptor.Shade(recipe.Metal, 0.4f);
            foreach (float y in (float[])[0.18f, 0.38f])
                builder.Ball(new Vector3(x * BandX, Floor + y, -Depth / 2 - 0.02f), new Vector3(0.028f), detail: 0);
        }

        AddCoins(builder);
        return builder.Build("Chest");
    }

    /// <summary>Its origin is the hinge.</summary>
    private static Mesh MakeLid(ChestRecipe recipe)
    {
        // Moves the lid's middle half a depth in front of the hinge, so that it lies over the box
        // when closed. The 0.004 keeps its frame off the box's upper one, as their faces would
        // otherwise coincide.
        var builder = new MeshBuilder { Place = Matrix4x4.CreateTranslation(0, 0.004f, -Depth / 2), Color = recipe.Metal };
        AddFrame(builder, 0);
        builder.Color = Sculptor.Shade(recipe.Wood, -0.25f);
        builder.Box(new Vector3(0, Rim / 2, 0), new Vector3(Width - 0.02f, Rim / 2, Depth - 0.02f));
        AddVault(builder, 0, Width, 0, plank => PlankColor(recipe, plank));
        foreach (int x in (int[])[-1, 1])
        {
            // Raised by 0.025, the metal lies above the planks instead of in the same surface.
            AddVault(builder, x * BandX, BandWidth, 0.025f, _ => recipe.Metal);
            AddVault(builder, x * (Width / 2 - 0.045f), 0.08f, 0.025f, _ => recipe.Metal);
            for (int plank = 0; plank < LidPlanks; plank++)
            {
                bool isSet = recipe.IsGrand && plank % 2 == 1;
                builder.Color = isSet ? recipe.Jewel : Sculptor.Shade(recipe.Metal, 0.4f);
                // The band is flat between the edges of a plank, so its middle lies about 0.01
                // below the true arch. Raising the studs by 0.015 instead of 0.025 puts their
                // centers on the metal.
                builder.Ball(OnVault(x * BandX, plank + 0.5f, 0.015f), new Vector3(isSet ? 0.055f : 0.028f), detail: 0);
            }
        }

        AddLock(builder, recipe);
        return builder.Build("Lid of a chest");
    }

    /// <summary>A hexagonal plate that hangs from the lid.</summary>
    private static void AddLock(MeshBuilder builder, ChestRecipe recipe)
    {
        // Replaces the lid's Place. The turn makes the builder's +y point to the front and its +z
        // up, so the columns below stack outwards from the chest. The plate begins 0.005 inside
        // the front of the lid's frame, which leaves no gap.
        builder.Place = Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0, -0.01f, -Depth - 0.03f);
        builder.Color = Sculptor.Shade(recipe.Metal, -0.2f);
        builder.Column(Vector3.Zero, 0.03f, 0.19f, 0.19f, 6);
        builder.Color = Sculptor.Shade(recipe.Metal, 0.2f);
        builder.Column(new Vector3(0, 0.03f, 0), 0.03f, 0.17f, 0.135f, 6);
        // The jewel is clear in a plain recipe, so its color may be used only for the grand model.
        // The plain one gets a dark round hole with a slot below it.
        builder.Color = recipe.IsGrand ? recipe.Jewel : Sculptor.Shade(recipe.Wood, -0.75f);
        if (recipe.IsGrand)
        {
            builder.Column(new Vector3(0, 0.06f, 0), 0.05f, 0.105f, 0.055f, 6);
            return;
        }

        builder.Column(new Vector3(0, 0.06f, 0.025f), 0.005f, 0.042f, 0.042f, 10);
        builder.Box(new Vector3(0, 0.06f, -0.035f), new Vector3(0.036f, 0.005f, 0.09f));
    }

    private static void AddFrame(MeshBuilder builder, float y)
    {
        const float Bar = 0.09f;
        foreach (int side in (int[])[-1, 1])
        {
            // The front and back bars reach around the corners, and the side bars, 0.73 long, fit
            // exactly between their inner faces at -0.365 and 0.365.
            builder.Box(new Vector3(0, y, side * (Depth / 2 - 0.01f)), new Vector3(Width + Bar - 0.02f, Rim, Bar));
            builder.Box(new Vector3(side * (Width / 2 - 0.01f), y, 0), new Vector3(Bar, Rim, Depth - Bar - 0.02f));
        }
    }

    /// <summary>A slice of the lid's arch, closed at both ends.</summary>
    private static void AddVault(MeshBuilder builder, float x, float width, float raised, Func<int, Color> colorOfPlank)
    {
        float left = x - width / 2, right = x + width / 2;
        for (int i = 0; i < LidPlanks; i++)
        {
            builder.Color = colorOfPlank(i);
            builder.Face(OnVault(left, i, raised), OnVault(left, i + 1, raised), OnVault(right, i + 1, raised), OnVault(right, i, raised));
        }

        // The loop leaves the last plank's color set; both ends take that of the first.
        builder.Color = colorOfPlank(0);
        builder.Face([.. Enumerable.Range(0, LidPlanks + 1).Select(i => OnVault(right, i, raised))]);
        // Runs through the arch backwards, so that this end faces away from the other one.
        builder.Face([.. Enumerable.Range(0, LidPlanks + 1).Select(i => OnVault(left, LidPlanks - i, raised))]);
    }

    /// <param name="planks">Counted from the front.</param>
    private static Vector3 OnVault(float x, float planks, float raised)
    {
        (float sin, float cos) = MathF.SinCos(MathF.PI * planks / LidPlanks);
        // Half an ellipse from front to back: 0 planks gives the front edge at z = -0.42 and the
        // height of the rim, 3.5 the top at 0.08 + 0.32 = 0.4, and 7 the back edge. Fractions are
        // allowed, and raised widens the arch in both directions.
        return new Vector3(x, Rim + sin * (0.32f + raised), -cos * (Depth / 2 + raised));
    }

    private static Color PlankColor(ChestRecipe recipe, int plank) => Sculptor.Shade(recipe.Wood, plank % 2 == 0 ? 0.04f : -0.09f);

    private static void AddCoins(MeshBuilder builder)
    {
        const int Coins = 46;
        const float GoldenAngle = 2.4f, Top = Floor + Height - 0.025f;
        builder.Color = Sculptor.Shade(Gold, -0.15f);
        // Closes the box 0.025 below its edge, so that no gap shows between the coins. It must be
        // drawn before the loop changes Place.
        builder.Box(new Vector3(0, Top - 0.05f, 0), new Vector3(Width - 0.1f, 0.05f, Depth - 0.1f));
        for (int i = 0; i < Coins; i++)
        {
            // The root spreads the coins evenly over the area instead of crowding them in the
            // middle: the first lies at about 0.10 of the way out, the last at 0.99. The heap
            // sinks from almost 0.16 above the slab to nearly nothing at its edge.
            float outwards = MathF.Sqrt((i + 0.5f) / Coins);
            (float sin, float cos) = MathF.SinCos(i * GoldenAngle);
            // The turn and tilt follow from the index, not from chance, so every chest holds the
            // same heap. The tilt stays between 0.1 and 0.5 radians.
            builder.Place = Matrix4x4.CreateFromYawPitchRoll(i, 0.3f + 0.2f * sin, 0)
                * Matrix4x4.CreateTranslation(0.52f * outwards * cos, Top + 0.16f * (1 - outwards * outwards), 0.29f * outwards * sin);
            builder.Color = Sculptor.Shade(Gold, 0.12f * (i % 4));
            builder.Column(Vector3.Zero, 0.025f, 0.085f, 0.085f, 10);
        }
    }

    private static Mesh MakeShadow()
    {
        const int Sides = 24;
        var builder = new MeshBuilder { Color = Color.Black.WithAlpha(0.7f) };
        // Takes the dark color that is set now. The rim's vertices come after the change to clear,
        // and the blend between them makes the soft edge.
        int middle = builder.Vertex(Vector3.Zero, Vector3.UnitY);
        builder.Color = Color.Black.WithAlpha(0);
        for (int i = 0; i < Sides; i++)
            builder.Triangle(middle, Edge(i + 1), Edge(i));
        return builder.Build("Shadow of a chest");

        int Edge(int i)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / Sides);
            return builder.Vertex(new Vector3(1.25f * cos, 0, sin), Vector3.UnitY);
        }
    }
}
