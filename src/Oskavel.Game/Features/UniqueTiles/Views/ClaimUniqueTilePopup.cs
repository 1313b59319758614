/*
 * Shows one unique tile by name and picture, and closes through a single button. Build makes the
 * stage and the button; SetData then fills the title and the stage, so it needs what Build has
 * made. Closing removes the stage's tooltip before the base class goes on.
 */
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Features.UniqueTiles.Views;

/// <summary>Presents a unique tile that the player has just unlocked in the gallery.</summary>
public sealed class ClaimUniqueTilePopup : PopupWithData<ClaimUniqueTilePopupArgs>
{
    private UniqueTileStage _stage = null!;
    private Button _getButton = null!;

    public ClaimUniqueTilePopup() => Prewarm = false;

    /// <summary>The player already owns the tile.</summary>
    protected internal override Button? WayOut => _getButton;

    public override void SetData(ClaimUniqueTilePopupArgs data)
    {
        Title!.Text = data.Title;
        _stage.Show(data.BiomeType, data.CoverType);
    }

    protected override void Build(UiNode root)
    {
        // The card's title is empty here because SetData writes it for each tile.
        UiNode card = AddCard(root, "", width: 560, closes: false);
        _stage = new UniqueTileStage(card);
        _getButton = card.AddButton(Localization.LocalizeCode("get"), Close);
    }

    protected override void OnCloseStart()
    {
        _stage.KillTooltip();
        base.OnCloseStart();
    }
}
