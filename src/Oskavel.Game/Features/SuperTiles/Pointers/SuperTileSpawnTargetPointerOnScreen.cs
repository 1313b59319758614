using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SuperTiles.Views;
using Oskavel.Game.Ui.Framework.Targets;

namespace Oskavel.Game.Features.SuperTiles.Pointers;

/// <summary>The name of the building, over a blueprint that is being positioned.</summary>
public sealed class SuperTileSpawnTargetPointerOnScreen() : TargetPointerBase(DisplayTypes.OnScreen)
{
    private Label _nameLabel = null!;

    public void Init(SuperTile superTile) => _nameLabel.Text = Localization.LocalizeCode(superTile.Config.GetNameKey());

    protected override void Build(UiNode root) => _nameLabel = AddTag(BlueprintLooks.Blue, width: 220, lift: 100);
}
