using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens;

namespace Oskavel.Game.Features.Bonuses.Views;

/// <summary>What the card of an offered bonus shows in both skins: picture, title, what it does and how long it lasts.</summary>
public sealed class BonusFace
{
    public const float Width = 264;

    /// <summary>The height of what it shows, from the top of the card.</summary>
    public const float Height = 340;

    /// <summary>The distance between the middles of two cards.</summary>
    public const float Pitch = Width + 20;

    /// <summary>Seconds until a picked card has its check mark.</summary>
    public const float ReceiveDuration = 0.35f;

    private const float PictureTop = 38;
    private const float DiscSide = 148;

    private static readonly Color BoosterTint = Color.Parse("E6D5F5");
    private static readonly Color GiftTint = Color.Parse("D3ECF2");

    private readonly UISetTypes _skin;
    private readonly Image _disc;
    private readonly UiNode _picture;
    private readonly UiNode _received;
    private readonly Label _duration;
    private readonly Label _title;
    private readonly Label _description;

    public BonusFace(UiNode card, UISetTypes skin)
    {
        Theme theme = Theme.Current;
        _skin = skin;
        _duration = AddLine(card, theme.Small, top: 8, height: 28);
        _disc = card.AddDisc("Disc", DiscSide, GiftTint);
        _disc.Node.At(Align.Top, new Vector2(DiscSide), new Vector2(0, -PictureTop));
        _picture = _disc.Node.AddChild(new UiNode("Picture") { SizeDelta = new Vector2(128) });
        _title = AddLine(card, theme.Heading with { Size = 28 }, top: 192, height: 38);
        _title.Wraps = false;
        _description = AddLine(card, theme.Body with { Size = 23 }, top: 232, height: 98);
        _description.Align = Align.Top;
        _received = _disc.Node.AddDisc("Received", 96, ContemporaryLooks.Leaf, shadow: 8).Node;
        _received.AddIcon("check", 56);
    }

    /// <summary>Where the middle of a card lies among so many, counted from the middle of them all.</summary>
    public static Vector2 Placement(int index, int count) => new((index - (count - 1) / 2f) * Pitch, 0);

    public void Show(IBonusInfo bonus, BiomeTypes biome)
    {
        _picture.ShowBonus(bonus, biome, _skin);
        _disc.Color = bonus is Booster ? BoosterTint : GiftTint;
        _duration.Text = Localization.LocalizeCode(bonus is Booster ? "bonus_lasts" : "bonus_at_once");
        _title.Text = bonus.GetTitleText(biome);
        _description.Text = bonus.GetDescriptionText(biome);
        _received.SetActive(false);
    }

    /// <summary>Lets a check mark grow over the picture.</summary>
    public Tween ShowReceived()
    {
        _received.SetActive(true);
        _received.LocalScale = Vector3.Zero;
        return _received.ScaleTo(1, ReceiveDuration).Ease(Ease.OutBack).OnRealTime();
    }

    private static Label AddLine(UiNode card, TextStyle style, float top, float height)
    {
        Label label = card.AddText("", style);
        label.Node.AlongTop(height, below: top, sides: 14);
        label.FitsRoom = true;
        return label;
    }
}
