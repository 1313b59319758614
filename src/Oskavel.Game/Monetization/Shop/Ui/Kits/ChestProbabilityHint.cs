/*
 * Builds a floating table of chest chances, with a column for each placement and a row for each
 * kind of content. Build makes the empty panel, Setup fills it, and PlaceBeside then measures and
 * positions it, so Setup has to come before PlaceBeside. Afterwards it destroys itself on the next
 * pointer press, or in OnLateFrame once the node it was placed beside has moved.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Rewards.Chests;
using Oskavel.Game.Rewards.Chests.Reveal;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Monetization.Shop.Ui.Kits;

/// <summary>
/// Lists what the next of a kit's chests can hold, how likely each kind is, and how many of it the player can still get. A chest of ten
/// tells how many it holds. The next press anywhere closes it, and so does scrolling.
/// </summary>
public sealed class ChestProbabilityHint : UIElementBase
{
    private const float Width = 520, HeadHeight = 24, RowHeight = 44, ColumnWidth = 80, Margin = 12;

    /// <summary>How far the anchor may move without having been scrolled away: a button grows and shrinks under the pointer.</summary>
    private const float Slack = 10;

    private UiNode _rows = null!;
    private UiNode? _anchor;
    /// <summary>
    /// The anchor's centre at the time of placing, against which OnLateFrame measures how far it
    /// has moved.
    /// </summary>
    private Vector2 _anchorPlace;

    /// <summary>
    /// Positions are worked out in the parent's space, so the hint must be a child of the node that
    /// spans the screen.
    /// </summary>
    private UiNode Screen => (UiNode)Object.Parent!;

    /// <summary>Adds a column for each placement, and a row for each kind of thing that any of them can give now.</summary>
    public void Setup(IReadOnlyList<ChestPlacement> placements)
    {
        World world = Runtime.Current.World;
        ChestManager chests = world.Require<ChestManager>();
        // One list for each placement, in the same order. The header, the amounts and Zip all
        // match columns by that order.
        List<IReadOnlyList<ChestChance>> chances = [.. placements.Select(chests.GetChances)];
        AddColumns(_rows.AddChild("Head"), HeadHeight, [.. placements.Select(OpeningOf)], Theme.Current.Small with { Size = 18 });
        foreach (ChestViewConfig.ChestHintItemData look in ConfigAssets.Get<ChestViewConfig>().ChestHintItems)
        {
            // Adds up, for each chest, the amounts of the chances that this row stands for. The
            // row is left out only if every chest gives 0; otherwise a chest with 0 gets a dash.
            float[] amounts = [.. chances.Select(chest => chest.Where(look.Shows).Sum(static chance => chance.Amount))];
            if (amounts.Any(static amount => amount > 0))
                AddRow(look, [.. placements.Zip(amounts, Describe)]);
        }

        // Without placements the amounts are empty and no row is added, so this text takes their
        // place.
        if (placements.Count == 0)
            _rows.AddText(Localization.LocalizeCode("shop_chest_sold_out"));
        world.Require<InputManager>().OnPointerDown.Subscribe(_ => Hide()).AddTo(_compositeDisposable);
    }

    /// <summary>Puts it below a node, or above it where the screen ends, and keeps it within the screen.</summary>
    public void PlaceBeside(UiNode anchor)
    {
        var node = (UiNode)Object;
        // The height comes from the content, so the layout must run before node.Size is read
        // below.
        node.LayOut();
        Rect around = Screen.RectOf(anchor);
        (_anchor, _anchorPlace) = (anchor, around.Center);
        // The furthest that the hint's centre may lie from the screen's centre. A hint of 520 by
        // 400 on a screen of 1080 by 1920 gets (268, 748).
        Vector2 reach = (Screen.Size - node.Size) / 2 - new Vector2(Margin);
        Vector2 center = around.Center - Screen.Rect.Center;
        float distance = (around.Size.Y + node.Size.Y) / 2 + Margin;
        // Y grows upwards. With that reach and a distance of 242, an anchor at 0 puts the hint
        // below, at -242. One at -600 would need -842, which is past -748, so the hint goes above,
        // at -358.
        center.Y += center.Y - distance >= -reach.Y ? -distance : distance;
        node.AnchoredPosition = Vector2.Clamp(center, -reach, reach);
        TooltipLooks.PopUp(node);
    }

    public void Hide() => Object.Destroy();

    protected override void Build(UiNode root)
    {
        root.Add<Image>(Theme.Current.Panel.WithRadius(24).ApplyTo);
        // The fitter replaces the height of 0 but leaves the width alone.
        root.SizeDelta = new Vector2(Width, 0);
        root.Add(new ColumnLayout { Spacing = 8, Padding = new Insets(22, 26, 22, 18), FillsAcross = true });
        root.Add<ContentFitter>(static fitter => fitter.FitsWidth = false);
        root.AddText(Localization.LocalizeCode("shop_chest_chances_title"), Theme.Current.Heading with { Size = 26 });
        _rows = root.AddChild("Rows");
        _rows.Add<ColumnLayout>(static column => (column.Spacing, column.FillsAcross) = (6, true));
        root.AddText(Localization.LocalizeCode("shop_chest_chances_note"), Theme.Current.Small);
    }

    protected override void OnLateFrame()
    {
        // Until PlaceBeside there is no anchor, and nothing closes the hint here.
        if (_anchor != null && Vector2.Distance(Screen.RectOf(_anchor).Center, _anchorPlace) > Slack)
            Hide();
    }

    private static bool IsSingle(ChestPlacement placement) => placement is ChestPlacement.CommonX1 or ChestPlacement.RareX1;

    private static string OpeningOf(ChestPlacement placement) =>
        Localization.LocalizeCode(IsSingle(placement) ? "shop_chest_open_x1" : "shop_chest_open_x10");

    /// <summary>
    /// A single chest shows its amount as a percentage, never below 1 when there is any chance:
    /// 0.004 would round to 0 and shows 1. A chest of ten shows the amount itself, such as 2.5.
    /// </summary>
    private static string Describe(ChestPlacement placement, float amount) =>
        amount <= 0 ? "–"
        : IsSingle(placement) ? Localization.LocalizeCode("hint_chest_percent", $"{Math.Max(1, MathF.Round(100 * amount))}")
        : FormattableString.Invariant($"{amount:0.#}");

    /// <summary>From the right end, with the last column outermost.</summary>
    private static void AddColumns(UiNode row, float height, IReadOnlyList<string> texts, TextStyle style)
    {
        row.Add<LayoutItem>(item => item.PreferredHeight = height);
        for (int column = 0; column < texts.Count; column++)
        {
            Label text = row.AddFittedText(style, Align.Right);
            // With two columns the first is placed at -92 and the last at -12. Each is 68 wide,
            // which leaves 12 between them.
            text.Node.At(Align.Right, new Vector2(ColumnWidth - Margin, height), new Vector2(-Margin - ColumnWidth * (texts.Count - 1 - column), 0));
            text.Text = texts[column];
        }
    }

    private void AddRow(ChestViewConfig.ChestHintItemData look, string[] chances)
    {
        UiNode row = _rows.AddBackground(Theme.Current.Card.WithRadius(14), look.Id);
        row.AddIcon(look.Icon, 0, Theme.Current.Ink).Node.At(Align.Left, new Vector2(32), new Vector2(10, 0));
        Label title = row.AddFittedText(Theme.Current.Body with { Size = 22 }, Align.Left);
        // The chances take this much from the right: 172 for two columns. The title stops one
        // column earlier, at 252, to leave room for the count.
        float end = Margin + ColumnWidth * chances.Length;
        title.Node.Fill(new Insets(52, 0, end + ColumnWidth, 0));
        title.Text = Localization.LocalizeCode(look.LocalizationKey);
        AddColumns(row, RowHeight, chances, Theme.Current.Heading with { Size = 24 });
        // A row without a content type has nothing to count, so the space for the count stays
        // empty.
        if (look.ContentType is not { } type)
            return;

        int left = Runtime.Current.World.Require<ChestManager>().DropGenerator.CountLeftInShop(type, look.RarityType);
        Label count = row.AddFittedText(Theme.Current.Small, Align.Right);
        count.Node.At(Align.Right, new Vector2(ColumnWidth - Margin, RowHeight), new Vector2(-end, 0));
        count.Text = Localization.LocalizeCode("hint_chest_left", $"{left}");
    }
}
