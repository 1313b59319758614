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
/// Lists what a kit's chests can hold, how likely each is, and how many of its kind the player can still get. The next press anywhere
/// closes it.
/// </summary>
public sealed class ChestProbabilityHint : UIElementBase
{
    private const float Width = 440, RowHeight = 44, Margin = 12;

    private UiNode _rows = null!;

    /// <summary>An unknown id gives no rows; a row without a look is left out.</summary>
    public void Setup(string hintConfigId)
    {
        World world = Runtime.Current.World;
        var looks = ConfigAssets.Get<ChestViewConfig>();
        foreach (var row in world.Require<ShopManager>().Config.GetProbabilityHintItemsById(hintConfigId) ?? [])
        {
            if (looks.GetChestHintItem(row.HintDataId) is { } look)
                AddRow(look, row.Probability);
        }

        world.Require<InputManager>().OnPointerDown.Subscribe(_ => Hide()).AddTo(_compositeDisposable);
    }

    /// <summary>Puts it below a node, or above it where the screen ends, and keeps it within the screen.</summary>
    public void PlaceBeside(UiNode anchor)
    {
        var node = (UiNode)Object;
        var screen = (UiNode)node.Parent!;
        node.LayOut();
        Rect around = screen.RectOf(anchor);
        Vector2 reach = (screen.Size - node.Size) / 2 - new Vector2(Margin);
        Vector2 center = around.Center - screen.Rect.Center;
        float distance = (around.Size.Y + node.Size.Y) / 2 + Margin;
        center.Y += center.Y - distance >= -reach.Y ? -distance : distance;
        node.AnchoredPosition = Vector2.Clamp(center, -reach, reach);
        TooltipLooks.PopUp(node);
    }

    public void Hide() => Object.Destroy();

    protected override void Build(UiNode root)
    {
        root.Add<Image>(Theme.Current.Panel.WithRadius(24).ApplyTo);
        root.SizeDelta = new Vector2(Width, 0);
        root.Add(new ColumnLayout { Spacing = 8, Padding = new Insets(22, 26, 22, 18), FillsAcross = true });
        root.Add<ContentFitter>(static fitter => fitter.FitsWidth = false);
        root.AddText(Localization.LocalizeCode("shop_chest_chances_title"), Theme.Current.Heading with { Size = 26 });
        _rows = root.AddChild("Rows");
        _rows.Add<ColumnLayout>(static column => (column.Spacing, column.FillsAcross) = (6, true));
        root.AddText(Localization.LocalizeCode("shop_chest_chances_note"), Theme.Current.Small);
    }

    private void AddRow(ChestViewConfig.ChestHintItemData look, int probability)
    {
        UiNode row = _rows.AddBackground(Theme.Current.Card.WithRadius(14), look.Id);
        row.Add<LayoutItem>(static item => item.PreferredHeight = RowHeight);
        row.AddIcon(look.Icon, 0, Theme.Current.Ink).Node.At(Align.Left, new Vector2(32), new Vector2(10, 0));
        Label title = row.AddFittedText(Theme.Current.Body with { Size = 22 }, Align.Left);
        title.Node.Fill(new Insets(52, 0, 160, 0));
        title.Text = Localization.LocalizeCode(look.LocalizationKey);
        int left = Runtime.Current.World.Require<ChestManager>().DropGenerator.CountLeftInShop(look.ContentType, look.RarityType);
        Label count = row.AddFittedText(Theme.Current.Small, Align.Right);
        count.Node.At(Align.Right, new Vector2(68, RowHeight), new Vector2(-84, 0));
        count.Text = Localization.LocalizeCode("hint_chest_left", $"{left}");
        Label chance = row.AddFittedText(Theme.Current.Heading with { Size = 24 }, Align.Right);
        chance.Node.At(Align.Right, new Vector2(64, RowHeight), new Vector2(-12, 0));
        chance.Text = left == 0 ? "–" : Localization.LocalizeCode("hint_chest_percent", $"{probability}");
    }
}
