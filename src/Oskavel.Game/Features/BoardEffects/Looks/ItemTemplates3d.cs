/*
 * Builds the templates of the effect items that stand in the board's 3D scene. Apart from Key,
 * which yields a bare renderer, each template runs a function that gets a root object, hangs
 * meshes beneath it and ends by adding the item component, handing it the renderers or callbacks
 * through which it shows its amount. Rewards, cover tiles and keys combine AddBouncing with
 * AddPlate, while locks and flags hang under AddTurning and use AddNumber directly. Initialiser
 * expressions run before the Add that receives them, so child objects and helper components exist
 * by the time the item joins the root.
 */
using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Looks;
using Oskavel.Game.Features.BoardEffects.Items;
using Oskavel.Game.Features.BoardEffects.Items.Locks;
using Oskavel.Game.Features.BoardEffects.Views;

namespace Oskavel.Game.Features.BoardEffects.Looks;

/// <summary>The items that stand on a cell: a model with a plate that shows its count.</summary>
public static class ItemTemplates3d
{
    private const float Lean = 40;

    /// <summary>
    /// One material serves the numbers on all plates, so a change to it shows on each of them.
    /// </summary>
    private static readonly Material Ink = new("Solid", "Effect number") { Color = Color.Parse("54412F") };
    private static readonly Mesh Plate = MakePlate();

    public static readonly ITemplate<HexViewItem> Tiles = Reward<TilesAddHexViewItem>(EffectMeshes.Tile);
    public static readonly ITemplate<HexViewItem> Soft = Reward<SoftAddHexViewItem>(EffectMeshes.Coins);
    public static readonly ITemplate<HexViewItem> Hard = Reward<HardAddHexViewItem>(EffectMeshes.Gem);
    public static readonly ITemplate<HexViewItem> Score = Reward<ScoreAddHexViewItem>(EffectMeshes.Star, Lean);
    public static readonly ITemplate<HexViewItem> Multiply = Reward<MultAllHexViewItem>(EffectMeshes.Rosette, Lean);
    public static readonly ITemplate<HexViewItem> Copy = Reward<TileCopyHexViewItem>(EffectMeshes.TwoTiles);

    public static readonly ITemplate<HexViewItem> Cover = new Template<CoverTypeAddHexViewItem>("Cover tiles", static root =>
    {
        SceneObject model = AddBouncing(root, Lean);
        // 80 canvas units at 0.008 make 0.64, and the model's scale of 1.3 brings the sign to
        // about 0.83 in the root's units. As a child of the model it hops along.
        UiNode sign = model.AddChild(new UiNode("Cover") { LocalScale = new Vector3(0.008f), SizeDelta = new Vector2(80) });
        sign.LocalPosition = new Vector3(0, 0.32f, 0);
        sign.Add<Canvas>();
        return root.Add(new CoverTypeAddHexViewItem { Icon = sign.AddIcon("tile", 80), AmountLabel = AddPlate(root) });
    });

    public static readonly ITemplate<HexViewItem> Keys = new Template<KeysForLocksHexViewItem3d>("Keys", static root =>
        root.Add(new KeysForLocksHexViewItem3d { KeyRoot = AddBouncing(root, Lean), AmountLabel = AddPlate(root) }));

    public static readonly ITemplate<HexViewItem> Block = new Template<BoundBlockHexViewItem>("Brambles", static root =>
    {
        root.AddMesh(EffectMeshes.Brambles, Surfaces.Solid);
        // The brambles stay fixed on the root and only the plate turns. Its height is this
        // object's 0.36 plus the plate's own 0.14, so 0.5 above the root.
        SceneObject turning = AddTurning(root);
        turning.LocalPosition = new Vector3(0, 0.36f, 0);
        return root.Add(new BoundBlockHexViewItem { AmountLabel = AddPlate(turning) });
    });

    public static readonly ITemplate<HexViewItem> KeyLock = Lock<LockWithKeysHexViewItem3d>(EffectMeshes.Padlock);
    public static readonly ITemplate<HexViewItem> TurnLock = Lock<LockWithTurnsHexViewItem3d>(EffectMeshes.Hourglass);
    public static readonly ITemplate<HexViewItem> KeyFlag = Flag<FlagForLocksHexViewItem3d>();
    public static readonly ITemplate<HexViewItem> TurnFlag = Flag<FlagForLocksTurnHexViewItem3d>();

    /// <summary>The model of a group's key.</summary>
    public static ITemplate<MeshRenderer> Key(int index, Color color)
    {
        // Bow shapes repeat once the index passes the last one: with 4 shapes, index 5 takes shape
        // 1. The index must not be negative, since % keeps the sign. The mesh is built outside the
        // lambda, so objects made from one template share it.
        Mesh mesh = EffectMeshes.MakeKey(EffectMeshes.KeyBows[index % EffectMeshes.KeyBows.Count], color);
        return new Template<MeshRenderer>("Key", root => root.Add<MeshRenderer>(key => (key.Mesh, key.Material) = (mesh, Surfaces.Solid)));
    }

    private static Template<T> Reward<T>(Mesh mesh, float lean = 0)
        where T : CountedHexViewItem, new() => new(mesh.Name, root =>
    {
        // The mesh goes under the hopping model but the plate under the root, so the count stays
        // still and readable.
        AddBouncing(root, lean).AddMesh(mesh, Surfaces.Solid);
        return root.Add(new T { AmountLabel = AddPlate(root) });
    });

    private static Template<T> Lock<T>(Mesh mesh)
        where T : LockHexViewItem3d, new() => new(mesh.Name, root =>
    {
        SceneObject body = AddTurning(root).AddChild("Body");
        // The material is created inside the lambda, so tinting one lock's icon leaves the other
        // locks as they are.
        SceneObject icon = body.AddMesh(mesh, new Material("Solid") { Color = Color.Parse("F5B335") });
        return root.Add(new T { AnimationsRoot = body, IconRenderer = icon.Require<MeshRenderer>(), AmountLabel = AddNumber(body, new Vector3(0, 0.75f, 0)) });
    });

    private static Template<T> Flag<T>()
        where T : FlagHexViewItem3d, new() => new("Flag", static root =>
    {
        SceneObject pole = AddTurning(root);
        pole.AddMesh(EffectMeshes.Pole, Surfaces.Solid);
        SceneObject cloth = pole.AddChild("Cloth");
        (cloth.LocalPosition, cloth.LocalEuler) = (new Vector3(0.03f, 1.6f, 0), new Vector3(55, 0, 0));
        SceneObject banner = cloth.AddMesh(EffectMeshes.Banner, new Material("Solid") { Color = Color.Parse("E89A2B") });
        // The area hangs under the root, not the pole, so it keeps its heading while the flag
        // turns. Only its material is set here, not a mesh.
        return root.Add(new T
        {
            AnimationsRoot = cloth,
            IconRenderer = banner.Require<MeshRenderer>(),
            AmountLabel = AddNumber(cloth, new Vector3(0.36f, 0, -0.02f)),
            AreaRenderer = root.AddChild("Area").Add<MeshRenderer>(area => (area.Material, area.CastsShadow) = (new Material("LockedArea"), false)),
        });
    });

    /// <summary>
    /// TurnsToCamera replaces the whole LocalEuler of this child, so a tilt or a turning animation
    /// belongs on an object below it. Its position is free to set.
    /// </summary>
    private static SceneObject AddTurning(SceneObject root) => root.AddChild("Turning").Add<TurnsToCamera>().Object;

    /// <summary>Returns the parent of the model, which rises above a pending tile and hops there.</summary>
    private static SceneObject AddBouncing(SceneObject root, float lean)
    {
        SceneObject model = root.AddChild("Model");
        (model.LocalEuler, model.LocalScale) = (new Vector3(lean, 0, 0), new Vector3(1.3f));
        // The tween assigns the whole LocalPosition, so an offset given to the model itself would
        // be lost; shift a child instead.
        root.Add(new BoardEffectsItemAnimations
        {
            BounceAnimation = root.Add(new AuthoredTween("Bounce", _ => Tween
                .Between(0, 1, 0.35f, rise => model.LocalPosition = new Vector3(0, 0.35f * rise, 0)).Ease(Ease.OutQuad).LoopForever(LoopKind.BackAndForth))),
            CollectFx = TileEffects.Collect,
        });
        return model;
    }

    /// <summary>
    /// The returned callback takes only digits, "x" and "-", because NumberMeshes looks up a glyph
    /// for each character and throws if there is none.
    /// </summary>
    private static Action<string> AddPlate(SceneObject parent)
    {
        SceneObject plate = parent.AddMesh(Plate, Surfaces.Solid, castsShadow: false);
        (plate.LocalPosition, plate.LocalEuler) = (new Vector3(0, 0.14f, -0.38f), new Vector3(60, 0, 0));
        MeshRenderer number = AddNumber(plate, new Vector3(0, 0, -0.01f));
        number.Material = Ink;
        return text =>
        {
            number.Mesh = NumberMeshes.Of(text);
            // Replaces the scale from AddNumber. One or two characters show at 0.28; longer texts
            // shrink to keep their width, so 4 characters give 0.14. An empty text divides by a
            // float zero, and Min then picks 0.28 over infinity.
            number.Object.LocalScale = new Vector3(MathF.Min(0.28f, 0.56f / text.Length));
        };
    }

    /// <summary>
    /// Sets no mesh, so nothing shows until the holder of the renderer assigns one.
    /// </summary>
    private static MeshRenderer AddNumber(SceneObject parent, Vector3 position)
    {
        SceneObject number = parent.AddChild("Number");
        (number.LocalPosition, number.LocalScale) = (position, new Vector3(0.38f));
        return number.Add<MeshRenderer>(shown => (shown.Material, shown.CastsShadow) = (new Material("Solid") { Color = Color.Parse("FFF3CF") }, false));
    }

    private static Mesh MakePlate()
    {
        // The quarter turn carries the Y axis onto Z, the axis that the digits face along. The
        // stretch along X is untouched by a turn about X.
        var builder = new MeshBuilder { Color = Color.Parse("FFF9EE"), Place = Matrix4x4.CreateScale(1.25f, 1, 1) * Matrix4x4.CreateRotationX(MathF.PI / 2) };
        builder.Column(Vector3.Zero, 0.02f, 0.21f, 0.21f, 14);
        return builder.Build("Plate");
    }
}
