/*
 * Lays out a title, a message and two answer buttons once, then fills them from the record when
 * shown. Either button completes the task that the base class's Show awaits.
 */
using Oskavel.Engine.Ui;

namespace Oskavel.Game.DevTools.Menu.Popups;

/// <summary>A message box. OK answers true, Cancel false.</summary>
public sealed class DevCommonPopup : DevPopupBase
{
    private Label _titleLabel = null!;
    private Label _messageLabel = null!;
    /// <summary>
    /// Kept in a field because each showing decides whether it is visible; OK always is.
    /// </summary>
    private Button _cancelButton = null!;

    protected override void Build(UiNode card)
    {
        _titleLabel = card.AddParagraph("", DevLooks.Heading);
        _messageLabel = card.AddParagraph("");
        UiNode buttons = card.AddChild("Buttons").AsRow();
        _cancelButton = AddAnswer(buttons, "Cancel", false);
        AddAnswer(buttons, "OK", true);
    }

    protected override void OnPopupShow(DevPopupArgs args)
    {
        if (args is not DevCommonPopupArgs box)
            return;
        _cancelButton.Node.SetActive(box.WithCloseButton);
        (_titleLabel.Text, _messageLabel.Text) = (box.Title, box.Message);
    }
}
