/*
 * Renders a sample tile in a separate render room and shows that room's picture as an image,
 * beside medals for the new covers and a tag with the biome's name. BuildPicture lays out the
 * nodes, OnWake ties the image to the room's picture, and SetupImpl fills both for one unlock. The
 * room is switched on only in SetupImpl, and off again in Hide and OnDisable.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Generation;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.Unlocks;
using Oskavel.Game.Ui.Screens.StartLevel;

namespace Oskavel.Game.Ui.Screens.Results;

/// <summary>Presents the covers that are new in their country by a turning tile that has nothing else.</summary>
public sealed class CoverTypeUnlockStateUI : BaseUnlockStateUI<CoverTypeUnlock>
{
    private readonly CoverTypesConfig _coverTypesConfig = ConfigAssets.Get<CoverTypesConfig>();
    private readonly BiomesInfoConfig _biomesInfoConfig = ConfigAssets.Get<BiomesInfoConfig>();
    private StartLevelCoverTypesContainer _covers = null!;
    private Label _biomeText = null!;
    private Image _sampleHex = null!;
    [Peer] private TileGenerator _tileGenerator = null!;
    [Peer] private UnlockUniqueTileRenderRoom _renderRoom = null!;

    public override Tween Hide()
    {
        // The room is switched off at once, while the image still takes 0.3 seconds to shrink to
        // nothing.
        _renderRoom.Enable(false);
        return _sampleHex.Node.ScaleTo(0, 0.3f).Ease(Ease.InBack);
    }

    protected override void BuildPicture(UiNode place)
    {
        place.AddRays(380);
        _sampleHex = place.AddIcon("tile", 300);
        _biomeText = place.AddTag("", ContemporaryLooks.Earth, "Biome name");
        _biomeText.PlaceTag(Align.Top, Vector2.Zero);
        UiNode medals = place.AddChild("Covers").At(Align.BottomRight, new Vector2(StartLevelCoverTypeItem.Side, 0), new Vector2(-56, 8));
        medals.Add<ColumnLayout>();
        medals.Add<ContentFitter>(fitter => fitter.FitsWidth = false);
        _covers = medals.Add<StartLevelCoverTypesContainer>();
    }

    protected override void OnWake()
    {
        base.OnWake();
        // The image keeps this one texture. Later unlocks change what the room holds, not the
        // sprite.
        _sampleHex.Sprite = new TextureSprite(_renderRoom.Picture);
    }

    protected override void OnDisable() => _renderRoom.Enable(false);

    protected override void SetupImpl(CoverTypeUnlock unlock)
    {
        // Hide leaves the scale at zero, so without this a second unlock would stay invisible.
        _sampleHex.Node.LocalScale = Vector3.One;
        _renderRoom.SetHexCoverData(CreateTile(unlock));
        _renderRoom.Enable(true);
        _covers.Setup(unlock.CoverTypes.Select(cover => new StartLevelCoverTypeItem.InitData(unlock.Biome, cover, IsNew: false)), isHide: false);
        _biomeText.Text = Localization.LocalizeCode(_biomesInfoConfig.GetNameKey(unlock.Biome));
        // Names are joined from the left: A, B and C become the text for (A and B) with C. A
        // single cover keeps its plain name, while an empty list makes Aggregate throw.
        NameText.Text = unlock.CoverTypes
            .Select(cover => Localization.LocalizeCode(_coverTypesConfig.GetNameKey(unlock.Biome, cover)))
            .Aggregate((names, name) => Localization.LocalizeCode("unlock_covers", names, name));
    }

    /// <summary>Each cover lies on as many sides as the others. Null where the biome has no template for a piece.</summary>
    private HexCoverData? CreateTile(CoverTypeUnlock unlock)
    {
        // Integer division spreads the covers over the six sides in runs. Two covers give the
        // indices 0,0,0,1,1,1 and three give 0,0,1,1,2,2. The shares are equal only when the count
        // divides six: four covers give 0,0,1,2,2,3.
        var sides = new ByteRing();
        for (int side = 0; side < 6; side++)
            sides = sides.With(side, (byte)unlock.CoverTypes[side * unlock.CoverTypes.Count / 6]);
        // The first cover also fills the middle, so the list must not be empty.
        CoverTypes central = unlock.CoverTypes[0];
        return _tileGenerator.Generator.GenerateFromTileCoverScheme(unlock.Biome, new TileCoverScheme(sides, central), central);
    }
}
