using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SuperTiles.Views;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.SuperTiles.Pointers;

/// <summary>The name of the building, over a blueprint that is being positioned; what to do about it while it doesn't fit there.</summary>
public sealed class SuperTileSpawnTargetPointerOnScreen() : TargetPointerBase(DisplayTypes.OnScreen)
{
    private Label _nameLabel = null!;

    public void Init(SuperTile superTile) => superTile.OnModelUpdatedAsObservable().Prepend(superTile.Model).Subscribe(model =>
    {
        bool fits = !SuperTilesManager.IsPlacingForbidden(model);
        _nameLabel.Text = Localization.LocalizeCode(fits ? superTile.Config.GetNameKey() : "super_tile_does_not_fit");
        _nameLabel.Node.Parent!.Require<Image>().Color = fits ? BlueprintLooks.Blue : BlueprintLooks.Red;
    }).AddTo(_compositeDisposable);

    protected override void Build(UiNode root) => _nameLabel = AddTag(BlueprintLooks.Blue, width: 280, lift: 100);
}
