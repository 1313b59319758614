/*
 * Builds the tokens of the Classic map. Item makes a LevelItem with a collider and an empty visual
 * root; the item then finds the entry of Configs for its level's type and state, and rents that
 * visual under the root. MakeVisual joins the mesh from MakeToken, the shared soft disc and the
 * labels, and picks the component that fills the labels later. Meshes are made on first use and
 * shared by the visuals of a template.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Physics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Looks;

namespace Oskavel.Game.Levels.LevelMap;

/// <summary>The tokens that stand for levels: a shape for each type, a colour for each state. They face the camera of the map.</summary>
internal static class LevelTokens
{
    private const float Radius = 1.15f;

    /// <summary>Their faces lie in the half shadow, and should still be the brightest things on the map.</summary>
    private static readonly Material Surface = new("Solid", "Token") { Color = new Color(1.45f, 1.42f, 1.38f) };

    /// <summary>Turns what was built upwards towards the viewer.</summary>
    private static readonly Matrix4x4 FaceViewer = new(1, 0, 0, 0, 0, 0, -1, 0, 0, 1, 0, 0, 0, 0, 0, 1);

    private static readonly Material Shade = new("Area", "Shade of a token") { Color = Color.Parse("2B3A1E80") };
    private static readonly Material Light = new("Glow", "Light of the next level") { Color = Color.Parse("FFE9A0") };
    private static readonly Lazy<Mesh> SoftDisc = new(MakeSoftDisc);

    private static readonly (LevelItem.States State, TokenColors Colors)[] States =
    [
        (LevelItem.States.Locked, new TokenColors("A39A8C", "CFC7B8", "7C7466")),
        (LevelItem.States.Unlocked, new TokenColors("E8782B", "FFF4DC", "C4581A")),
        (LevelItem.States.Started, new TokenColors("3F95C4", "F1FAFF", "2B73A0")),
        (LevelItem.States.Completed, new TokenColors("5F9E3C", "F0F8DF", "4C8430")),
    ];

    /// <summary>
    /// An empty icon makes the token show the level's number instead.
    /// </summary>
    private static readonly (LevelTypes Type, int Corners, string Icon)[] Types =
    [
        (LevelTypes.Main, 6, ""), (LevelTypes.Extra, 4, "crown"), (LevelTypes.Bonus, 24, "gift"), (LevelTypes.Predefined, 8, "map"),
    ];

    /// <summary>
    /// Four types times four states give 16 entries. Types and States must stay above this field,
    /// because static fields are set in textual order and this one reads both at once.
    /// </summary>
    public static readonly IReadOnlyList<LevelItem.StateConfig> Configs =
    [
        .. Types.SelectMany(type => States.Select(state => new LevelItem.StateConfig(
            type.Type, state.State, MakeVisual(type.Type, type.Corners, type.Icon, state.State, state.Colors)))),
    ];

    public static readonly ITemplate<LevelItemBase> Item = new Template<LevelItemBase>("Level", root =>
    {
        root.Layer = Layers.Named("Interactable");
        // Reaches 1.495, beyond the token's 1.15, so a tap just beside it still counts. It sits on
        // the root and therefore doesn't bob with the token.
        root.Add<SphereCollider>(shape => shape.Radius = Radius * 1.3f);
        return root.Add(new LevelItem { VisualRoot = root.AddChild("Visual"), StateConfigs = Configs });
    });

    private static ITemplate<LevelItemVisualBase> MakeVisual(LevelTypes type, int corners, string icon, LevelItem.States state, TokenColors colors)
    {
        // Each type and state has its own mesh, made when the first such token is built and then
        // reused.
        var mesh = new Lazy<Mesh>(() => MakeToken(corners, colors));
        return new Template<LevelItemVisualBase>($"{type} {state}", root =>
        {
            bool isNext = state == LevelItem.States.Unlocked;
            SceneObject token = root.AddChild("Token");
            token.LocalEuler = new Vector3(42, 0, 0);
            token.LocalScale = new Vector3(isNext ? 1.25f : state == LevelItem.States.Locked ? 0.85f : 1);
            token.AddMesh(mesh.Value, Surface, castsShadow: false);
            // The face looks along negative Z, so a positive Z puts the shade behind the token.
            token.AddMesh(SoftDisc.Value, Shade, castsShadow: false).LocalPosition = new Vector3(0.08f, -0.22f, 0.4f);
            if (isNext && type == LevelTypes.Main)
            {
                // Floating overwrites the local position of its object, so it belongs on this
                // child and not on the root.
                token.Add<Floating>();
                token.AddMesh(SoftDisc.Value, Light, castsShadow: false).LocalScale = new Vector3(1.35f);
            }

            TextStyle ink = Theme.Current.Title with { Font = Font.Bold, Color = Color.Parse(colors.Ink) };
            Label number = token.AddWorldText(icon.Length > 0 ? $"<sprite name=\"{icon}\">" : "", 0.95f, ink);
            // The face ends 0.38 + 0.05 = 0.43 in front of the origin, so the text at 0.5 just
            // clears it.
            number.Object.LocalPosition = new Vector3(0, 0, -0.5f);
            (number.Node.Size, number.FitsRoom) = (new Vector2(1.35f * ink.Size), true); // Room for two digits: longer numbers get smaller.
            // Init writes the level's name into this label, which is empty for types other than
            // Main and would wipe out the icon. Null keeps the label out of its reach.
            Label? levelNumber = icon.Length > 0 ? null : number;
            if (state == LevelItem.States.Started)
            {
                Label progress = token.AddWorldText("", 0.5f, ink with { Color = Color.White, Outline = 5, OutlineColor = Color.Parse(colors.Ink) });
                progress.Object.LocalPosition = new Vector3(0, -1.05f, -0.6f);
                return root.Add(new LevelItemInProgressVisual { LevelNumLabel = levelNumber, ProgressLabel = progress });
            }

            // Without an unlock animation the visual also skips its sound and effect when rented,
            // so locked and completed tokens appear silently.
            return root.Add(new LevelItemSimpleVisual
            {
                LevelNumLabel = levelNumber,
                UnlockTweenAnim = isNext
                    ? token.Add(new AuthoredTween("Opens", static thing => thing.PunchScale(new Vector3(0.5f), 0.7f, vibrato: 5, elasticity: 0.5f)))
                    : null,
                UnlockEffect = isNext ? TileEffects.Activate : null,
            });
        });
    }

    /// <summary>A disc with its face towards the viewer.</summary>
    private static Mesh MakeToken(int corners, TokenColors colors)
    {
        // Turns six and eight corners by half the angle between two of them, 30 and 22.5 degrees.
        // The turn comes first, while the disc still stands upright, and FaceViewer then tips it
        // towards the viewer.
        var builder = new MeshBuilder
        {
            Place = Matrix4x4.CreateRotationY(corners == 6 ? MathF.PI / 6 : corners == 8 ? MathF.PI / 8 : 0) * FaceViewer,
            Color = Color.Parse(colors.Rim),
        };
        // The columns stack: a straight rim up to 0.3, a bevel that narrows to 0.9 of the radius
        // at 0.38, and the smaller face on top. Each one starts at the height where the one below
        // ends.
        builder.Column(Vector3.Zero, 0.3f, Radius, Radius, corners);
        builder.Column(new Vector3(0, 0.3f, 0), 0.08f, Radius, Radius * 0.9f, corners);
        builder.Color = Color.Parse(colors.Face);
        builder.Column(new Vector3(0, 0.38f, 0), 0.05f, Radius * 0.78f, Radius * 0.74f, corners);
        return builder.Build("Token");
    }

    private static Mesh MakeSoftDisc()
    {
        var builder = new MeshBuilder { Place = FaceViewer };
        // Full strength out to about 0.98, then a fade to nothing at about 1.67. The token covers
        // the first 1.15, so mostly the fading edge shows around it.
        TileShape.AddRings(builder, 0, (0.01f, 1), (Radius * 0.85f, 1), (Radius * 1.45f, 0));
        return builder.Build("Soft disc");
    }

    private sealed record TokenColors(string Rim, string Face, string Ink);
}
