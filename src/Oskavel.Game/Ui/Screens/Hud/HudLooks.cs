using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Monetization;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.MovingPoints;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Hud.Controls;
using Oskavel.Game.Ui.Screens.Hud.Counters;

namespace Oskavel.Game.Ui.Screens.Hud;

/// <summary>The parts that counters are made of, so that all of them look alike.</summary>
internal static class HudLooks
{
    public const float PillHeight = 64;

    private const float WalletEdge = 20;
    private const float WalletBelow = 24;
    private const float CounterSpacing = 12;

    private const float IconSize = 40;

    /// <summary>Touches go through it to the board, unless something on it takes them.</summary>
    public static UiNode AddPill(this UiNode parent, string name = "Pill") => parent.AddBackground(Theme.Current.Pill.WithRadius(PillHeight / 2), name);

    /// <summary>A panel that is only looked at.</summary>
    public static UiNode AddBackground(this UiNode parent, PanelStyle style, string name)
    {
        Image image = parent.AddPanel(style, name);
        image.TakesHits = false;
        return image.Node;
    }

    /// <summary>A large number that shrinks to fit its place.</summary>
    public static Label AddNumber(this UiNode parent, float left, float right, Align align = Align.Center)
    {
        Label label = parent.AddText("", Theme.Current.Heading);
        label.Node.Fill(new Insets(left, 4, right, 4));
        label.FitsRoom = true;
        label.Wraps = false;
        label.Align = align;
        return label;
    }

    /// <summary>A pill that fills the node while it has a message to show, such as the warning that nothing can be saved.</summary>
    public static void AddMessageLine(this UiNode place)
    {
        UiNode pill = place.AddPill().Fill();
        Label text = pill.AddFittedText(Theme.Current.Heading, wraps: true);
        text.Node.Fill(new Insets(24, 9)); // So low that only what is too long for one line takes two.
        var message = place.Add(new OnScreenTextDisplayManager { VisualRoot = pill, TextLabel = text });
        place.Add(new NotStoredWarning { Message = message });
    }

    /// <summary>An icon at the left end of a pill.</summary>
    public static Image AddPillIcon(this UiNode pill, string icon)
    {
        Image image = pill.AddIcon(icon, IconSize);
        image.Node.At(Align.Left, new Vector2(IconSize), new Vector2(12, 0));
        return image;
    }

    /// <summary>A pill with an icon and the number that belongs to it.</summary>
    public static (UiNode Pill, Image Icon, Label Number) AddCounter(this UiNode parent, string icon, string name = "Counter")
    {
        UiNode pill = parent.AddPill(name);
        return (pill, pill.AddPillIcon(icon), pill.AddNumber(left: 58, right: 18));
    }

    /// <summary>A tween that grows the node briefly, for when its amount increases.</summary>
    public static AuthoredTween AddPulse(this UiNode node, float strength = 0.14f, string name = "Pulse") =>
        node.Add(new AuthoredTween(name, thing => thing.PunchScale(new Vector3(strength), 0.3f, vibrato: 4, elasticity: 0.4f)));

    /// <summary>A tween that shrinks the node to nothing, and brings it back when it is played backwards.</summary>
    public static AuthoredTween AddHide(this UiNode node) =>
        node.Add(new AuthoredTween("Hide", static thing => thing.ScaleTo(0, 0.25f).Ease(Ease.InBack)));

    /// <summary>A small text on a pill of its own, at the edge of what it belongs to.</summary>
    public static Label AddBadge(this UiNode parent, Align place, Vector2 size, Vector2 offset = default)
    {
        PanelStyle style = Theme.Current.Pill with { Shape = Theme.Current.Pill.Shape with { Radius = size.Y / 2, Shadow = 8, ShadowDrop = 3, Lip = 0 } };
        UiNode badge = parent.AddBackground(style, "Badge").At(place, size, offset);
        Label label = badge.AddText("", Theme.Current.Small with { Font = Font.Bold, Color = Theme.Current.Ink });
        label.Node.Fill(new Insets(10, 2));
        (label.FitsRoom, label.Wraps) = (true, false);
        return label;
    }

    /// <summary>The coins that can be had for an advertisement now and then.</summary>
    public static void AddSoftBag(this UiNode parent)
    {
        ButtonStyle style = Theme.Current.QuietButton with { Size = new Vector2(240, 96), IconSize = 44 };
        UiNode place = parent.AddChild(new UiNode("Bag of coins") { SizeDelta = style.Size + new Vector2(0, 20) });
        UiNode shown = place.AddChild("Bag").Fill();
        (Button take, Label amount) = shown.AddBagButton(style.Size);
        UiNode empty = shown.AddPanel(Theme.Current.Card with { Shape = style.Face.Shape }, "Empty").Node.At(Align.Top, style.Size);
        empty.AddIcon("gift", style.IconSize).Alpha = 0.35f;
        place.Add(new SoftRewardButton
        {
            VisualRoot = shown,
            ActiveRoot = take.Object,
            InActiveRoot = empty,
            RewardButton = take,
            RewardText = amount,
            RewardChargesCountText = shown.AddBadge(Align.Bottom, new Vector2(84, 34)),
        });
    }

    /// <summary>A button at the upper edge that says how many coins a bag holds, and below that what it takes.</summary>
    public static (Button Take, Label Amount) AddBagButton(this UiNode parent, Vector2 size)
    {
        float unit = size.Y / 10;
        ButtonStyle style = Theme.Current.QuietButton;
        style = style with { Size = size, IconSize = 2.2f * unit, Text = style.Text with { Size = 2.1f * unit }, Padding = new Insets(4, 1.6f * unit, 4, 4.8f * unit) };
        Button take = parent.AddRewardedButton(SoftRewardButton.Place, onClick: null, style: style);
        take.Object.Name = "Take the bag";
        take.Node.At(Align.Top, size);
        UiNode content = take.Node.AddRow("Content", spacing: unit / 2).AlongTop(4 * unit, below: 0.8f * unit);
        content.AddIcon("coin", 3.8f * unit);
        Label amount = content.AddText("", style.Text with { Size = 2.9f * unit });
        amount.Wraps = false;
        return (take, amount);
    }

    /// <summary>A slim bar that fills from the left. Returns the filling.</summary>
    public static Image AddFill(this UiNode parent, float width = 320, float height = 12)
    {
        PanelStyle track = Theme.Current.Track with { Shape = new PanelShape { Radius = height / 2 } };
        UiNode node = parent.AddBackground(track, "Bar");
        node.SizeDelta = new Vector2(width, height);
        Image filling = node.AddBackground(track with { Color = Theme.Current.BrightAccent }, "Filling").Require<Image>();
        filling.Node.Fill();
        filling.FillKind = FillKind.Rightwards;
        return filling;
    }

    /// <summary>The wallet's counters, from a corner inwards.</summary>
    public static UiNode AddWallet(this UiNode parent, Align corner)
    {
        bool isLeft = corner == Align.TopLeft;
        UiNode wallet = parent.AddChild("Wallet").At(corner, new Vector2(412, PillHeight), new Vector2(isLeft ? WalletEdge : -WalletEdge, -WalletBelow));
        wallet.Add<RowLayout>(row => (row.Spacing, row.Align) = (CounterSpacing, isLeft ? Align.Left : Align.Right));
        // Coins stand in the corner, also as long as the player has nothing else.
        wallet.AddWalletCounter(GameResourceTypes.Soft, MovingPointTypes.Soft);
        wallet.AddWalletCounter(GameResourceTypes.HardCurrency, MovingPointTypes.Hard);
        if (!isLeft)
            wallet.Children[0].MoveToFront();
        return wallet;
    }

    /// <summary>Appends the tickets to a wallet that begins on the left. Their counter is narrow, so that three fit an upright window.</summary>
    public static UiNode WithTickets(this UiNode wallet)
    {
        const float Width = 168;
        wallet.AddWalletCounter(GameResourceTypes.SkipTicket, MovingPointTypes.Skip, Width);
        wallet.At(Align.TopLeft, wallet.SizeDelta + new Vector2(CounterSpacing + Width, 0), new Vector2(WalletEdge, -WalletBelow));
        return wallet;
    }

    private static void AddWalletCounter(this UiNode parent, GameResourceTypes type, MovingPointTypes points, float width = 200)
    {
        UiNode place = parent.AddChild(new UiNode(type.ToString()) { SizeDelta = new Vector2(width, PillHeight) });
        UiNode pill = place.AddPill("Counter").Fill();
        Image icon = pill.AddPillIcon("coin");
        Label number = pill.AddNumber(left: 56, right: 58); // Clear of the plus.
        icon.Node.Add(new MovingPointsTarget { MovingPointType = points });
        ButtonStyle plus = Theme.Current.Button with { Size = new Vector2(44), IconSize = 24, Face = Theme.Current.Button.Face with { Shape = new PanelShape { Radius = 22 } } };
        Button shop = pill.AddIconButton("plus", style: plus);
        shop.Node.At(Align.Right, new Vector2(44), new Vector2(-10, 0));
        place.Add(new GameResourceIndicator
        {
            DataSource = place.Add(new DirectGameResourceDataSource { GameResourceType = type }),
            GameResourceType = type,
            VisualRoot = pill,
            IconImage = icon,
            CountLabel = number,
            BaseColor = number.Color,
            ShopButton = shop,
            ShopRoot = shop.Object,
            MovingPointsTarget = icon.Node,
            IndicatorRectTransform = pill,
            AnimConfigs =
            [
                new(GameResourceIndicator.AnimTypes.Added, pill.AddPulse(name: "Added")),
                new(GameResourceIndicator.AnimTypes.Removed, pill.AddPulse(-0.08f, "Removed")),
                new(GameResourceIndicator.AnimTypes.NotEnough, pill.Add(new AuthoredTween("Not enough", static thing => thing.ShakeRotation(0.4f, new Vector3(0, 0, 6))))),
            ],
        });
    }
}
