/*
 * Builds the templates of the effect items and their containers as trees of UI nodes. Rewards,
 * cover tiles, keys and locks are medallions from AddMedallion, and the two flags are signs from
 * AddSign that their own templates complete with icons. An item shows its amount through a label
 * from AddCount, which it gets either directly or wrapped in a callback. The flags share one
 * animation graph whose clips address nodes by name, so "Sign", "Lock" and "Hook" must stay the
 * same in the clips and in the trees. CellRoot and Rewards leave their container nodes empty for
 * items to be placed in later.
 */
using System.Numerics;
using Oskavel.Engine.Animation;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Features.BoardEffects.Items;
using Oskavel.Game.Features.BoardEffects.Items.Locks;
using Oskavel.Game.Features.BoardEffects.Views;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Features.BoardEffects.Looks;

/// <summary>The items on the screen: medallions for rewards, signs for locked areas, and the containers that hold them.</summary>
public static class ItemTemplatesUi
{
    private const float Medallion = 68;

    /// <summary>
    /// ItemTemplates3d uses the same two hex values for its plate and number, so change them
    /// together to keep the screen and the board alike.
    /// </summary>
    private static readonly Color Cream = Color.Parse("FFF9EE");
    private static readonly Color Ink = Color.Parse("54412F");

    /// <summary>
    /// TryUnlock rattles the lock and has a way back to Idle. Unlock has none: it raises the throw
    /// event at 0.3 seconds, just as the hook starts to lift, then shrinks the sign to 0.05 and
    /// holds it there from 1.3 seconds to the end.
    /// </summary>
    private static readonly AnimationGraph FlagAnimations = new AnimationGraph()
        .State(FlagHexViewItem.Idle)
        .State(FlagHexViewItem.TryUnlock, new Clip("Rattle", 0.6f)
            .Turn("Lock", Vector3.UnitZ, Curve.Smooth((0, 0), (0.1f, 16), (0.25f, -14), (0.4f, 8), (0.6f, 0)))
            .Scale("Sign", Curve.Smooth((0, 1), (0.15f, 1.15f), (0.6f, 1))), FlagHexViewItem.Speed)
        .State(FlagHexViewItem.Unlock, new Clip("Open", 1.5f)
            .Scale("Sign", Curve.Smooth((0, 1), (0.25f, 1.35f), (1, 1.3f), (1.3f, 0.05f), (1.5f, 0.05f)))
            .Turn("Lock", Vector3.UnitZ, Curve.Smooth((0, 0), (0.1f, 14), (0.25f, -14), (0.4f, 0)))
            .Move("Hook", Vector3.UnitY, Curve.Smooth((0, 0), (0.3f, 0), (0.45f, 14)))
            .Turn("Hook", Vector3.UnitZ, Curve.Smooth((0, 0), (0.4f, 0), (0.6f, 28)))
            .Call(0.3f, FlagHexViewItem.ThrowEvent), FlagHexViewItem.Speed)
        .Way(FlagHexViewItem.TryUnlock, FlagHexViewItem.Idle);

    public static readonly ITemplate<HexViewItem> Tiles = Reward<TilesAddHexViewItem>("tile", "6FAE46");
    public static readonly ITemplate<HexViewItem> Soft = Reward<SoftAddHexViewItem>("coin", "C9822B");
    public static readonly ITemplate<HexViewItem> Hard = Reward<HardAddHexViewItem>("gem", "2F9C96");
    public static readonly ITemplate<HexViewItem> Score = Reward<ScoreAddHexViewItem>("star", "F0A81E");
    public static readonly ITemplate<HexViewItem> Multiply = Reward<MultAllHexViewItem>("effects/multiply", "C2388A");
    public static readonly ITemplate<HexViewItem> Copy = Reward<TileCopyHexViewItem>("effects/copy", "4C9FD0");
    /// <summary>
    /// A lock that counts turns is a CountedHexViewItem too, so the plain reward medallion serves
    /// for it.
    /// </summary>
    public static readonly ITemplate<HexViewItem> TurnLock = Reward<LockWithTurnsHexViewItem>("effects/hourglass", "8D98A3");

    public static readonly ITemplate<HexViewItem> Cover = NodeTemplate.Of("Cover tiles", static root =>
    {
        (_, Image icon, Label label) = AddMedallion(root, "tile", "8F5F3B");
        return root.Add(new CoverTypeAddHexViewItem { Icon = icon, AmountLabel = text => label.Text = text });
    });

    public static readonly ITemplate<HexViewItem> Keys = NodeTemplate.Of("Keys", static root =>
    {
        (Image rim, Image icon, Label label) = AddMedallion(root, "key", "8D98A3");
        return root.Add(new KeysForLocksHexViewItem { KeyImage = icon, BorderImage = rim, AmountLabel = text => label.Text = text });
    });

    public static readonly ITemplate<HexViewItem> KeyLock = NodeTemplate.Of("Key lock", static root =>
    {
        (Image rim, Image icon, Label label) = AddMedallion(root, "key", "8D98A3");
        // AddCount outlines in Ink, so the cream outline has to be set afterwards.
        label.OutlineColor = Cream;
        return root.Add(new LockWithKeysHexViewItem { KeyImage = icon, BorderImage = rim, AmountLabel = label });
    });

    public static readonly ITemplate<FlagForLocksRewardView> RewardRow = NodeTemplate.Of("Reward", static root =>
    {
        root.Add<RowLayout>(row => (row.Align, row.Spacing) = (Align.Center, 2));
        return root.Add(new FlagForLocksRewardView { Image = root.AddIcon("gift", 30), Text = AddCount(root, 24, Ink, outline: 0) });
    });

    public static readonly ITemplate<FlagForLocksAmountView> AmountPopUp = NodeTemplate.Of("Drop", static root =>
        root.Add(new FlagForLocksAmountView { AmountLabel = AddCount(root, 40, Color.White, outline: 4), Group = root.Add<Group>() }));

    public static readonly ITemplate<HexViewItem> KeyFlag = NodeTemplate.Of("Key flag", static root =>
    {
        // AddSign has already added the flag to the root when it returns, so the images below are
        // assigned only after that. Code that runs as the component is added can't count on them.
        FlagForLocksHexViewItem flag = AddSign<FlagForLocksHexViewItem>(root, out Image border, out UiNode padlock);
        flag.BorderImage = border;
        // The hook is added before the body, so the body is drawn over its lower end. It needs the
        // name "Hook" for the Unlock clip to lift and turn it.
        flag.LockHook = padlock.AddIcon("effects/lock-hook", 46);
        (flag.LockHook.Node.Name, flag.LockHook.Node.AnchoredPosition) = ("Hook", new Vector2(0, 27));
        flag.LockBody = padlock.AddIcon("lock", 60);
        // As a child of the border, added after the face, the key is drawn on top of the face.
        flag.KeyImage = border.Node.AddIcon("key", 38);
        flag.KeyImage.Node.AnchoredPosition = new Vector2(48, 0);
        // Moves the count left from the 24 that AddSign gave it, to make room for the key at 48.
        flag.AmountLabel.Node.AnchoredPosition = new Vector2(12, 0);
        return flag;
    });

    public static readonly ITemplate<HexViewItem> TurnFlag = NodeTemplate.Of("Turn flag", static root =>
    {
        FlagForLocksTurnHexViewItem flag = AddSign<FlagForLocksTurnHexViewItem>(root, out _, out UiNode padlock);
        // The hourglass takes the name "Hook" so that the Unlock clip, written for a padlock,
        // moves it as well.
        padlock.AddIcon("effects/hourglass", 66).Node.Name = "Hook";
        return flag;
    });

    /// <summary>
    /// The scale is interpolated in straight lines between the points: zoom 12 lies halfway between
    /// 8 and 16 and gives 1.2. It falls more slowly than the zoom grows, since from 16 to 60 the
    /// zoom rises 3.75 times and the scale drops only about 2.6 times.
    /// </summary>
    public static readonly ITemplate<BoardEffectsHexUi> CellRoot = NodeTemplate.Of("Effect cell", static root => root.Add(new BoardEffectsHexUi
    {
        Container = root.AddChild("Container"),
        ScaleFromZoom = Curve.Straight((8, 1.4f), (16, 1), (25, 0.74f), (40, 0.52f), (60, 0.38f)),
    }));

    public static readonly ITemplate<BoardEffectsRewardsUi> Single = Rewards("Reward", scale: 1);
    public static readonly ITemplate<BoardEffectsRewardsUi> Multiple = Rewards("Rewards", scale: 0.76f);

    private static Template<BoardEffectsRewardsUi> Rewards(string name, float scale) => NodeTemplate.Of(name, root =>
    {
        UiNode row = root.AddChild("Items");
        // Eight medallions fit side by side without spacing: 8 * 68 = 544 units, before the scale.
        row.SizeDelta = new Vector2(8 * Medallion, Medallion);
        row.AnchoredPosition = new Vector2(0, 26 * scale);
        row.LocalScale = new Vector3(scale);
        row.Add<RowLayout>(layout => (layout.Align, layout.Spacing) = (Align.Center, 0));
        // The pulse scales the root while the fixed scale sits on the row, so the two multiply
        // instead of overwriting each other: a row at 0.76 peaks at 0.95.
        return root.Add(new BoardEffectsRewardsUi
        {
            Container = row,
            ScaleAnimation = root.Add(new AuthoredTween("Pulse", static node => node.ScaleTo(1.25f, 0.4f).Ease(Ease.InOutSine).LoopForever(LoopKind.BackAndForth))),
        });
    });

    private static Template<T> Reward<T>(string icon, string rim)
        where T : CountedHexViewItem, new() => NodeTemplate.Of(typeof(T).Name, root =>
    {
        Label label = AddMedallion(root, icon, rim).Label;
        return root.Add(new T { AmountLabel = text => label.Text = text });
    });

    /// <summary>
    /// Stacks rim, face, icon and count in that order, since later nodes are drawn over earlier
    /// ones. The parts are returned so that a template can hand the item those it changes.
    /// </summary>
    private static (Image Rim, Image Icon, Label Label) AddMedallion(UiNode root, string icon, string rimColor)
    {
        root.SizeDelta = new Vector2(Medallion);
        Image rim = root.AddDisc("Rim", Medallion, Color.Parse(rimColor), shadow: 8);
        // Ten units less in diameter leave a ring of 5 units of the rim visible.
        root.AddDisc("Face", Medallion - 10, Cream);
        Image image = root.AddIcon(icon, 48);
        Label label = AddCount(root, 28, Color.White, outline: 4);
        label.Node.AnchoredPosition = new Vector2(20, -25);
        return (rim, image, label);
    }

    /// <summary>The sign hangs below the area's centre, so that the flag on the board shows above it.</summary>
    private static T AddSign<T>(UiNode root, out Image border, out UiNode padlock)
        where T : FlagHexViewItem, new()
    {
        UiNode sign = root.AddChild("Sign");
        sign.AnchoredPosition = new Vector2(0, -34);
        // Added before the border so that the border covers its upper edge: the pill's top is at
        // -48 + 20 = -28 and the border's bottom at -31, an overlap of 3 units.
        UiNode rewards = AddPill(sign, "Rewards", new Vector2(100, 40), Cream).Node;
        rewards.AnchoredPosition = new Vector2(0, -48);
        rewards.Add(new RowLayout { Align = Align.Center, Spacing = 8, Padding = new Insets(12, 5) });
        // Fits the pill to its rewards, so the width of 100 is only a start. The corner radius
        // stays at 20, which suits a 30-unit icon with 5 above and below.
        rewards.Add<ContentFitter>();
        border = AddPill(sign, "Border", new Vector2(156, 62), Color.Parse("E89A2B"));
        AddPill(border.Node, "Face", new Vector2(146, 52), Cream, shadow: 0);
        // Returned with nothing in it; the calling template adds the icons, which then rattle with
        // this node.
        padlock = sign.AddChild("Lock");
        padlock.AnchoredPosition = new Vector2(-46, 2);
        Label label = AddCount(sign, 36, Ink, outline: 0);
        label.Node.AnchoredPosition = new Vector2(24, 0);
        // The drops hang under the root rather than the sign, so they keep their size when the
        // Unlock clip shrinks the sign.
        UiNode drops = root.AddChild("Drops");
        drops.AnchoredPosition = new Vector2(20, 10);
        return root.Add(new T
        {
            AmountLabel = label,
            PopUpRoot = drops,
            Animator = root.Add(new Animator(FlagAnimations)),
            LockedAreaRewardView = root.Add(new LockedAreaRewardView { RewardLayout = rewards }),
        });
    }

    private static Image AddPill(UiNode parent, string name, Vector2 size, Color color, float shadow = 8)
    {
        // A radius of half the height makes the ends full half circles, for example 31 for the
        // border's height of 62.
        Image pill = parent.AddPanel(new PanelStyle(new PanelShape { Radius = size.Y / 2, Shadow = shadow }, color), name);
        (pill.TakesHits, pill.Node.SizeDelta) = (false, size);
        return pill;
    }

    /// <summary>
    /// The label starts empty and stays on one line however long the count gets. With an outline of
    /// 0 the Ink outline colour has no effect.
    /// </summary>
    private static Label AddCount(UiNode parent, float size, Color color, float outline)
    {
        Label label = parent.AddText("", new TextStyle(Font.Bold, size, color) { Outline = outline, OutlineColor = Ink });
        label.Align = Align.Center;
        label.Wraps = false;
        label.TakesHits = false;
        return label;
    }
}
