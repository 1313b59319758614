/*
 * Shows the main level at the player's current progress as a biome picture with the biome's name
 * and a row of covers. Build lays out the empty parts once, and Show overwrites all of their
 * content, so it can be called again for each win. Covers that the level before it unlocked are
 * marked as new.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.StartLevel;

namespace Oskavel.Game.Ui.Screens.Results;

/// <summary>A look at the main level that the player has to win next: its country and its covers.</summary>
public sealed class NextLevelPreview : UIElementBase
{
    public static readonly ITemplate<NextLevelPreview> Template = new UITemplate<NextLevelPreview>();

    private const float PictureHeight = 144, CoversScale = 0.85f;

    private readonly BiomesInfoConfig _biomesInfoConfig = ConfigAssets.Get<BiomesInfoConfig>();
    private Label _caption = null!;
    private Image _biomeImage = null!;
    private Label _biomeText = null!;
    private StartLevelCoverTypesContainer _covers = null!;

    public void Show()
    {
        World world = Runtime.Current.World;
        UnlocksManager unlocks = world.Require<UnlocksManager>();
        // The level comes from GameModel.Progress and not from the session just played, so a win
        // on a side level still previews the main road.
        Level level = world.Require<LevelsManager>().GetOrCreateLevel(LevelTypes.Main, GameModel.Progress)!;
        _caption.Text = Localization.LocalizeCode("result_next", LevelTitles.Of(level.LevelType, level.Id));
        _biomeImage.Sprite = _biomesInfoConfig.GetPreviewSprite(level.Biome);
        _biomeText.Text = Localization.LocalizeCode(_biomesInfoConfig.GetNameKey(level.Biome));

        // In a new biome every cover is new, and none is marked.
        List<CoverTypes> newCovers = unlocks.Config.UIUnlocksEnabled
            ? [.. unlocks.GetLevelUnlocks(LevelTypes.Main, level.Id - 1).OfType<CoverTypeUnlock>().SelectMany(unlock => unlock.CoverTypes)]
            : [];
        // Unlocks belong to the level whose win grants them, so the new covers of level 12 are
        // looked up under level 11. With the unlock UI off the list is empty and no cover is
        // marked.
        _covers.Setup(
            level.Data.GenRule.GetCoversList().Select(cover => new StartLevelCoverTypeItem.InitData(level.Biome, cover, newCovers.Contains(cover))),
            isHide: false);
    }

    protected override void Build(UiNode root)
    {
        root.Add<ColumnLayout>(column => (column.Spacing, column.Align) = (6, Align.Top));
        _caption = root.AddCaption("", lineWidth: 70);
        // The node is 144 + 26 = 170 high. The extra 26 lie below the picture and let the row of
        // covers, which is aligned to the bottom, hang over its edge.
        UiNode country = root.AddChild(new UiNode("Country") { SizeDelta = new Vector2(ResultLooks.InnerWidth, PictureHeight + 26) });
        _biomeImage = country.AddBiomeImage(new Vector2(ResultLooks.InnerWidth, PictureHeight));
        // The tag is added to the picture's parent, in a strip as high as the picture, and then
        // set 10 in from the left and 10 down from the top.
        _biomeText = ((UiNode)_biomeImage.Object.Parent!).AlongTop(PictureHeight).AddTag("", ContemporaryLooks.Earth, "Biome name");
        _biomeText.PlaceTag(Align.TopLeft, new Vector2(10, -10));

        UiNode covers = country.AddRow("Covers", spacing: 0).AlongBottom(StartLevelCoverTypeItem.Side, sides: -40);
        // Scaling the whole row shrinks the covers to 85 percent without touching the size they
        // have elsewhere.
        covers.LocalScale = new Vector3(CoversScale);
        _covers = covers.Add<StartLevelCoverTypesContainer>();
    }
}
