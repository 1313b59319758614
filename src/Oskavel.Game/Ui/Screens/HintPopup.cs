/*
 * Fills a card with a title, an explanation and, for the tiles counter, the number of tiles left.
 * SetData only stores the kind of hint, so it has to run before OnOpenStart, which reads it and
 * sets the texts on the nodes made by Build.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.Ui.Screens;

/// <summary>Explains a part of the interface.</summary>
public sealed class HintPopup : PopupWithData<HintPopupArgs>
{
    private Label _descr = null!;
    private Label _tilesCount = null!;
    private HintTypes _hintType;

    public HintPopup() => Prewarm = false;

    public override void SetData(HintPopupArgs data) => _hintType = data.HintType;

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, "", width: 520);
        _tilesCount = card.AddAmount("tile");
        _descr = card.AddText("");
    }

    /// <summary>
    /// The texts are set at each opening and not in Build, so they follow the current hint and
    /// session.
    /// </summary>
    protected override void OnOpenStart()
    {
        bool isAboutTiles = _hintType == HintTypes.TilesIndicator;
        // The parent is switched, so that the icon goes with the number.
        _tilesCount.Object.Parent!.SetActive(isAboutTiles);
        if (isAboutTiles)
        {
            Title!.Text = Localization.LocalizeCode("hint_tiles_title");
            _descr.Text = Localization.LocalizeCode("hint_tiles_descr");
            Session? session = Runtime.Current.World.Require<GameManager>().Session.Value;
            // Without a session the count is 0. It is read once and does not change while the
            // popup is open.
            _tilesCount.Text = $"{session?.GetResourceCount(SessionResourceTypes.Tiles) ?? 0}";
        }

        base.OnOpenStart();
    }
}
