using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.Features.Regions;

/// <summary>Asks whether a part of the board is to be opened for this many keys.</summary>
public sealed class RegionUnlockConfirmPopup : PopupWithDataAndResult<int, bool>
{
    private Label _countLabel = null!;

    public RegionUnlockConfirmPopup() => Prewarm = false;

    public override void SetData(int data) => _countLabel.Text = $"{data}";

    /// <summary>A tutorial may want the player to go through with it.</summary>
    public void SetCancelButtonState(bool isUsable) => CloseButton!.IsInteractable = isUsable;

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("region_unlock_title"), width: 460);
        _countLabel = card.AddAmount("key");
        card.AddButton(Localization.LocalizeCode("open"), () => CloseWithResult(true));
    }

    protected override void OnOpenStart() => SetCancelButtonState(true);
}
