/*
 * Shows a message with one or two buttons and closes with a bool. Build creates two buttons of
 * fixed looks, quiet and main, and SetData then decides which of them means "yes" and which "no".
 * Answer compares the pressed button with the current "yes", so the handlers stay right when the
 * roles swap.
 */
using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Ui.Screens;

/// <summary>Asks the player something, or only tells it. Every way out but the "yes" button of a question gives false.</summary>
public sealed class ConfirmPopup : PopupWithDataAndResult<ConfirmPopupArgs, bool>
{
    /// <summary>
    /// These two keep their look for good, while the "yes" and "no" fields below point at one or
    /// the other.
    /// </summary>
    private Button _quietButton = null!;
    private Button _mainButton = null!;
    private Button _yesButton = null!;
    private Button _noButton = null!;
    private Image _iconImage = null!;
    private Label _messageLabel = null!;
    private Label _aditionalMessageLabel = null!;

    /// <summary>What only tells something has no "no" button.</summary>
    protected internal override Button? WayOut => _noButton.Object.ActiveSelf ? _noButton : _yesButton;

    /// <summary>
    /// Sets each part anew, hidden ones included, so that nothing of an earlier question remains.
    /// </summary>
    public override void SetData(ConfirmPopupArgs data)
    {
        Title!.Text = data.TittleText;
        _messageLabel.Text = data.MessageText;
        _aditionalMessageLabel.Text = data.AdditionalMessageText;
        _aditionalMessageLabel.Object.SetActive(!string.IsNullOrWhiteSpace(data.AdditionalMessageText));
        _iconImage.Sprite = data.IconSprite;
        // A plain sprite takes the theme's accent; white leaves other sprites in their own
        // colours.
        _iconImage.Color = data.IconSprite is { IsPlain: true } ? Theme.Current.BrightAccent : Color.White;
        _iconImage.Object.SetActive(data.IconSprite != null);

        (_yesButton, _noButton) = data.GivesUpLand ? (_quietButton, _mainButton) : (_mainButton, _quietButton);
        // Roles must be assigned before the Show calls below. When land is given up, "yes" is the
        // quiet button, and it carries the price.
        _quietButton.Price = data.GivesUpLand ? "The land" : null;
        Show(_yesButton, "Yes", data.OkButtonText, isShown: true);
        Show(_noButton, "No", data.CancelButtonText, data.IsCancelable);
    }

    protected override void Build(UiNode root)
    {
        UiNode card = AddCard(root, "", closes: false);
        card.AnchoredPosition = new Vector2(0, 12); // So that "yes" doesn't lie over the pause's "Restart".
        _iconImage = card.AddIcon("question", 110);
        _messageLabel = card.AddText("");
        _aditionalMessageLabel = card.AddText("", Theme.Current.Small);

        UiNode buttons = card.AddRow("Buttons", spacing: 20);
        // The handler reads the field when pressed, since the field is still unset while the
        // button is being created.
        _noButton = _quietButton = buttons.AddButton("-", () => Answer(_quietButton), Theme.Current.QuietButton);
        _yesButton = _mainButton = buttons.AddButton("-", () => Answer(_mainButton));
        buttons.Add(new TextAutoSize { Labels = [LabelOf(_quietButton), LabelOf(_mainButton)], Size = new Vec2(18, Theme.Current.Button.Text.Size) });
    }

    /// <summary>
    /// Inactive children count too, because the text of a hidden "no" button is also set.
    /// </summary>
    private static Label LabelOf(Button button) => button.Object.RequireInChildren<Label>(includeInactive: true);

    private static void Show(Button button, string name, string text, bool isShown)
    {
        (button.Object.Name, LabelOf(button).Text) = (name, text);
        button.Object.SetActive(isShown);
    }

    /// <summary>
    /// "No" takes the same path as going back.
    /// </summary>
    private void Answer(Button pressed)
    {
        if (pressed == _yesButton)
            CloseWithResult(true);
        else
            BackPressed();
    }
}
