/*
 * Offers two ways on from a win, each closing the popup with its own bool. Build makes the
 * buttons, and OnCreate then uses the remote settings to decide whether the one for building on is
 * shown, so the button must exist by then.
 */
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Ui.Screens;

/// <summary>A won level in a small window. True means that the player starts again, false that they build on.</summary>
public sealed class ResultPopup : PopupWithResult<bool>
{
    private Button _continueButton = null!;

    public ResultPopup() => (Prewarm, OpenStarts) = (false, SoundPlacements.UI_POPUP_RESULT_OPEN_STARTS);

    protected internal override Button? WayOut => _continueButton;

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, Localization.LocalizeCode("level_complete"), width: 480, closes: false);
        card.AddIcon("star", 120);
        card.AddButton(Localization.LocalizeCode("restart"), () => CloseWithResult(true));
        _continueButton = card.AddButton(Localization.LocalizeCode("build_on"), () => CloseWithResult(false), Theme.Current.QuietButton);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The settings are read here and nowhere else in the class, so a change to them does not
        // reach a popup that has already been created.
        QuendleGameConfig remote = QuendleExt.GetQuendleGameConfig();
        _continueButton.Object.SetActive(remote.game_levels_continue_mode >= 1 && remote.game_levels_continue_from_progress >= GameModel.Progress);
    }
}
