/*
 * Shows the score that was reached against the target, and closes with the answer of the button
 * pressed. Build has to run before SetData, because it creates the label that SetData writes to.
 */
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Offers;

namespace Oskavel.Game.Ui.Screens;

/// <summary>A lost level in a small window. True means that the player tries again.</summary>
public sealed class ResultFailPopup : PopupWithDataAndResult<ResultFailPopupArgs, bool>
{
    private Label _scoreLabel = null!;
    private Button _backButton = null!;

    public ResultFailPopup() => (Prewarm, OpenStarts) = (false, SoundPlacements.UI_POPUP_RESULT_FAIL_OPEN_STARTS);

    /// <summary>
    /// The same button that closes with false, so leaving this way counts as declining another try.
    /// </summary>
    protected internal override Button? WayOut => _backButton;

    /// <summary>
    /// With a score of 12 and a target of 30 the label reads "12/30".
    /// </summary>
    public override void SetData(ResultFailPopupArgs data) => _scoreLabel.Text = $"{data.CurScore}/{data.TargetScore}";

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("level_lost"), width: 480, closes: false);
        _scoreLabel = card.AddAmount("star");
        card.AddButton(Localization.LocalizeCode("try_again"), () => CloseWithResult(true));
        _backButton = card.AddButton(Localization.LocalizeCode("back"), () => CloseWithResult(false), Theme.Current.QuietButton);
    }
}
