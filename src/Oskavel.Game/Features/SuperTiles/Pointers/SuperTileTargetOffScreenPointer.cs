/*
 * Shows itself only while the hand's tile fits the super tile, and tests that again when either of
 * them changes. Init subscribes to both, and both lead to Show, which decides the visibility and
 * picks the icon. A tap runs FocusOnSuperTile, which moves the view to a free hex.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.SuperTiles.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Pointers;

/// <summary>Points to a blueprint that is out of view, while the hand's current tile would fill one of its hexes. A tap goes there.</summary>
public sealed class SuperTileTargetOffScreenPointer() : TargetPointerBase(DisplayTypes.OffScreen)
{
    private SuperTile _superTile = null!;
    private Image _coverTypeImage = null!;

    public void Init(SuperTile superTile)
    {
        _superTile = superTile;
        TilesHand hand = Runtime.Current.World.Require<TilesHand>();
        hand.CurrentTile.Subscribe(Show).AddTo(_compositeDisposable);
        // The hand's tile can stay the same while the model changes, so the fit is tested again
        // with the tile's present value.
        superTile.OnModelUpdatedAsObservable().Subscribe(_ => Show(hand.CurrentTile.Value)).AddTo(_compositeDisposable);
    }

    /// <summary>
    /// Ends the handling of a pending tile first. If no hex is free, that still happens, but the
    /// view stays where it is.
    /// </summary>
    public void FocusOnSuperTile()
    {
        GameManager gameManager = Runtime.Current.World.Require<GameManager>();
        gameManager.CancelGameHexManipulation();
        if (_superTile.Model.GetFreeWorldPos(out var position))
            gameManager.SetFocusPosition(position);
    }

    protected override void Build(UiNode root)
    {
        Image face = AddPin(rim: BlueprintLooks.Blue);
        face.TakesHits = true;
        face.Node.Add<Button>().Clicked.Subscribe(_ => FocusOnSuperTile());
        _coverTypeImage = face.Node.AddIcon("cover_hidden", 46);
    }

    private void Show(HexCoverData? tile)
    {
        // Needs a value up front: without a tile, or with one that isn't Common, the test below
        // stops before it reaches the out argument.
        CoverTypes cover = CoverTypes.None;
        IsVisible = tile?.TileType == CoverRarityTypes.Common && _superTile.TryGetBestFittingCoverType([.. tile.GetCoverTypes()], out cover);
        if (IsVisible)
            _coverTypeImage.Sprite = ConfigAssets.Get<CoverTypesConfig>().GetSprite(_superTile.BiomeType, cover);
    }
}
