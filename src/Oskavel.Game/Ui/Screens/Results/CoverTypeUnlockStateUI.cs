using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.UniqueTiles.Views;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.Unlocks;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Ui.Screens.Results;

/// <summary>Presents a cover that is new in its country by a turning tile that has it on all sides.</summary>
public sealed class CoverTypeUnlockStateUI : BaseUnlockStateUI<CoverTypeUnlock>
{
    private readonly CoverTypesConfig _coverTypesConfig = ConfigAssets.Get<CoverTypesConfig>();
    private readonly BiomesInfoConfig _biomesInfoConfig = ConfigAssets.Get<BiomesInfoConfig>();
    private CoverTypeIcon _coverTypeIcon = null!;
    private Label _biomeText = null!;
    private Image _sampleHex = null!;
    [Peer] private CoversManager _coversManager = null!;
    [Peer] private UnlockUniqueTileRenderRoom _renderRoom = null!;

    public override Tween Hide()
    {
        _renderRoom.Enable(false);
        return _sampleHex.Node.ScaleTo(0, 0.5f).Ease(Ease.InBack);
    }

    protected override void BuildPicture(UiNode place)
    {
        place.AddRays(380);
        _sampleHex = place.AddIcon("tile", 300);
        UiNode medal = place.AddMedal(76, ContemporaryLooks.Ivory).Node.At(Align.BottomRight, new Vector2(76), new Vector2(-56, 8));
        _biomeText = place.AddTag("", ContemporaryLooks.Earth, "Biome name");
        _biomeText.PlaceTag(Align.Top, Vector2.Zero);
        _coverTypeIcon = medal.Add(new CoverTypeIcon { Image = medal.AddIcon("cover_hidden", 46) });
    }

    protected override void OnWake()
    {
        base.OnWake();
        _sampleHex.Sprite = new TextureSprite(_renderRoom.Picture);
    }

    protected override void OnDisable() => _renderRoom.Enable(false);

    protected override void SetupImpl(CoverTypeUnlock unlock)
    {
        _sampleHex.Node.LocalScale = Vector3.One;
        _renderRoom.SetHexCoverData(CreateTile(unlock.Biome, unlock.CoverType));
        _renderRoom.Enable(true);
        _coverTypeIcon.SetCoverType(unlock.Biome, unlock.CoverType, hide: false, isGrayscale: false);
        _biomeText.Text = Localization.LocalizeCode(_biomesInfoConfig.GetNameKey(unlock.Biome));
        NameText.Text = Localization.LocalizeCode(_coverTypesConfig.GetNameKey(unlock.Biome, unlock.CoverType));
    }

    /// <summary>Null where the biome has no template that covers a whole tile.</summary>
    private HexCoverData? CreateTile(BiomeTypes biome, CoverTypes coverType)
    {
        ITemplate<Cover>? template = _coversManager.GetCoverByPattern(
            biome, coverType, CoverRarityTypes.Common, HexExt.FullPattern, 0, 0, CoverShapeTypes.Solid, isBaseShape: true);
        return template?.Prototype is { } cover ? HexCoverData.OfSolid(cover, biome, CoverRarityTypes.Common) : null;
    }
}
