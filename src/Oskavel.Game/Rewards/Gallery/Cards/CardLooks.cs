using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Features.SpecialTiles;
using Oskavel.Game.Features.SpecialTiles.Rarity;
using Oskavel.Game.Features.SuperTiles;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Features.SuperTiles.Settings;
using Oskavel.Game.Rewards.Gallery.Rooms;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Rewards.Gallery.Cards;

/// <summary>Small parts that the gallery's cards and popups share.</summary>
public static class CardLooks
{
    /// <summary>Turns a picture with a clear background into a silhouette.</summary>
    public static readonly Material Locked = new("InterfaceLocked");

    private const float PictureRadius = 14;

    /// <summary>The grey of the common rarity would look locked.</summary>
    private static readonly Color CommonBackdrop = Color.Parse("FFF4C9");

    public static Color FaceColor => Theme.Current.Card.Color;

    /// <summary>Gives a node its size and the face of a card.</summary>
    public static void AddCardFace(this UiNode root, Vector2 size)
    {
        root.SizeDelta = size;
        root.Add<Image>(new PanelStyle(new PanelShape { Radius = 20, Shadow = 8, ShadowDrop = 3, ShadowOpacity = 0.2f }, FaceColor).ApplyTo);
    }

    /// <summary>Adds the rounded background of a picture that has none of its own.</summary>
    public static Image AddBackdrop(this UiNode card) => card.AddPanel(new PanelStyle(new PanelShape { Radius = PictureRadius }, FaceColor), "Backdrop");

    public static Color BackdropColor(RarityType rarity, bool isUnlocked) =>
        !isUnlocked ? PreviewLooks.LockedSky
        : rarity != RarityType.Common && ViewOf(rarity) is { } view ? Color.Lerp(view.Color, Color.White, 0.7f)
        : CommonBackdrop;

    /// <summary>Covers the corners of a picture in the colour of what lies behind it.</summary>
    public static void RoundCorners(this TextureImage picture, Color behind)
    {
        Image corners = picture.Node.AddPanel(new PanelStyle(new PanelShape { Radius = PictureRadius, IsHole = true }, behind), "Corners");
        corners.TakesHits = false;
        corners.Node.Fill(new Insets(-1));
    }

    /// <summary>Adds the icon of a rarity to the upper left corner of a picture.</summary>
    public static void AddRarityMark(this UiNode place, RarityType rarity)
    {
        if (ViewOf(rarity) is { } view)
            place.AddIcon(view.Icon, 0).Node.At(Align.TopLeft, new Vector2(30), new Vector2(6, -6));
    }

    /// <summary>Adds the stars and the tiles that a finished building pays to a row.</summary>
    /// <param name="sign">Stands before each amount.</param>
    public static void AddCompletionRewards(this UiNode row, SuperTileConfig blueprint, string sign, float side)
    {
        List<SuperTileReward> rewards =
            Runtime.Current.World.Require<SuperTilesManager>().CalculateSuperTileRewards(blueprint.UniqId, blueprint.HexScheme.Count);
        foreach ((SuperTileRewardType type, string icon) in (ReadOnlySpan<(SuperTileRewardType, string)>)
            [(SuperTileRewardType.Score, "star"), (SuperTileRewardType.Tile, "tile")])
        {
            UiNode item = row.AddRow($"{type}", spacing: side / 8);
            item.AddIcon(icon, side);
            int amount = rewards.Find(reward => reward.RewardType == type).Amount;
            item.AddText($"{sign}{amount}", Theme.Current.Heading with { Size = 0.75f * side }).Wraps = false;
        }
    }

    public static RarityViewConfig? ViewOf(RarityType rarity) => Runtime.Current.World.Require<RarityManager>().Config.GetViewByRarity(rarity);
}
