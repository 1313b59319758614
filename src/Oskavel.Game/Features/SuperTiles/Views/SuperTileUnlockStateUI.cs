/*
 * Fills the unlock screen's picture area with a blueprint's still picture, its name and a row of
 * required covers. BuildPicture creates the nodes and has to run before SetupImpl, which puts an
 * unlock's data into them, and before Hide, which shrinks the picture.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.SuperTiles.Blueprints;
using Oskavel.Game.Ui.Framework.Unlocks;
using Oskavel.Game.Ui.Framework.Widgets;
using Oskavel.Game.Ui.Screens.Results;

namespace Oskavel.Game.Features.SuperTiles.Views;

/// <summary>Presents a new blueprint by its building and the covers that it requires.</summary>
public sealed class SuperTileUnlockStateUI : BaseUnlockStateUI<SuperTileUnlock>
{
    private Image _picture = null!;
    private UiNode _covers = null!;

    public override Tween Hide() => _picture.Node.ScaleTo(0, 0.5f).Ease(Ease.InBack);

    protected override void BuildPicture(UiNode place)
    {
        place.AddRays(380);
        _picture = place.AddIcon("castle", 320);
        _picture.Node.AnchoredPosition = new Vector2(0, 24);
        _covers = place.AddRow("Covers", spacing: 6).AlongBottom(38);
    }

    protected override void SetupImpl(SuperTileUnlock unlock)
    {
        NameText.Text = Localization.LocalizeCode(unlock.Blueprint.GetNameKey());
        _picture.Sprite = new TextureSprite(SuperTilePictures.Of(unlock.Biome, unlock.Blueprint));
        // Hide leaves the scale at 0, so without this reset the next blueprint's picture would be
        // invisible.
        _picture.Node.LocalScale = Vector3.One;
        // Icons are appended, so those of an earlier unlock have to go first.
        _covers.DestroyAllChildren(isImmediate: false);
        _covers.AddRequiredCovers(unlock.Biome, unlock.Blueprint, side: 36);
    }
}
